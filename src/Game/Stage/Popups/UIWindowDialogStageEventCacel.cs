/*
 * Asks for a yes or no before an event's gift is lost. Open fills the window and keeps the
 * callback; OnConfirmClick and OnClose both end in Answer, which hands the callback Confirm or
 * Cancel and then closes the window. The shorter Open passes a count of 0, which hides the badge.
 */
namespace Game.Stage.Popups;

/// <summary>Warns a player who is about to lose what an event gave him.</summary>
[Window(30040)]
public sealed class UIWindowDialogStageEventCacel : UIBaseDialogWindow
{
    public Label? mName;
    public Label? mDescription;
    public Label? mCount;

    /// <summary>Holds the count.</summary>
    public Node? mBadge;
    public Sprite? mIcon;

    private Action<DialogButtonClickType>? mCallBack;

    /// <param name="count">How many would be lost; below 1 it isn't told.</param>
    public static UIWindowDialogStageEventCacel? Open(
        string name, string description, string spriteName, int count, Action<DialogButtonClickType>? callback)
    {
        // When no window can be opened the result is null and the callback isn't called, so a
        // caller that waits for an answer has to look at the result.
        var dialog = UIManager.Instance.OpenModelessWindow<UIWindowDialogStageEventCacel>();
        dialog?.SetCanceInfo(name, description, spriteName, callback);
        dialog?.SetCount(count);
        return dialog;
    }

    public static UIWindowDialogStageEventCacel? Open(
        string name, string description, string spriteName, Action<DialogButtonClickType>? callback) =>
        Open(name, description, spriteName, 0, callback);

    public override void OnConfirmClick() => Answer(DialogButtonClickType.Confirm);
    public override void OnClose() => Answer(DialogButtonClickType.Cancel);

    public override bool OnKeyEscapeExcute()
    {
        OnCloseAndPlaySound();
        return true;
    }

    public override bool IsKeyEscapeExcute() => true;

    private void SetCanceInfo(string name, string description, string spriteName, Action<DialogButtonClickType>? callback)
    {
        mCallBack = callback;
        mName.SetText(name);
        mDescription.SetText(description);
        mIcon?.Image = spriteName;
    }

    private void SetCount(int count)
    {
        // The text is set even for 0, but it lies in the badge and is hidden with it.
        mBadge.SetActiveSelf(count > 0);
        mCount.SetText($"x{UIUtils.GetCountComma(count)}");
    }

    private void Answer(DialogButtonClickType answer)
    {
        Once.Call(ref mCallBack, answer);
        Close();
    }
}
