/*
 * Wires, shows and labels the buttons of a dialog, which are addressed by their place in one
 * array. On creation each button gets a default handler: the first confirms, the others close.
 * Whoever opens the dialog then picks the visible buttons with an option and may replace handlers
 * and labels. Since a window can be kept and opened again, the text keys of the labels are
 * remembered before the first change and can be put back.
 */
namespace Game.UI.Windows;

/// <summary>A window with a question and up to three buttons. The first confirms, all else cancels.</summary>
public abstract class UIBaseDialogWindow : UIClosableWindow
{
    public Node? mEdagButton;
    public Node? mBGButton;
    public Node?[] mButtons = [];
    public Table? mButtonTable;

    /// <summary>
    /// Null until the labels are first needed. It then runs parallel to the buttons, as do the
    /// keys.
    /// </summary>
    private Label?[]? mButtonsLabel;
    private int[] mButtonStringKeys = [];

    public void ButtonClickEvent(int index, Action callback)
    {
        // A dialog may have fewer buttons than its caller names; a place past the end is passed
        // over.
        if (index < mButtons.Length)
            mButtons[index].SetOnClickEvent(callback);
    }

    public void ButtonOption(DialogButtonOptionType option)
    {
        int count = option switch
        {
            DialogButtonOptionType.ButtonOne or DialogButtonOptionType.EdgeAndButtonOne => 1,
            DialogButtonOptionType.ButtonTwo or DialogButtonOptionType.EdgeAndButtonTwo => 2,
            DialogButtonOptionType.ButtonThree or DialogButtonOptionType.EdgeAndButtonThree => 3,
            _ => 0,
        };
        // Relies on the order of the enum: all values from EdgeAndButtonOne on include the edge
        // button. EdgeAndButtonTwo thus shows the edge and places 0 and 1, while Edge alone leaves
        // a count of 0.
        mEdagButton.SetActiveSelf(option is DialogButtonOptionType.Edge or >= DialogButtonOptionType.EdgeAndButtonOne);
        for (int i = 0; i < mButtons.Length; i++)
            ButtonSetActiveSelf(i, i < count);
        // Three buttons may need more room than there is.
        mButtonTable?.Node.Get<UIAdjustSize>()?.Refresh();
    }

    public void ButtonsSetActiveSelf(int count, bool active)
    {
        for (int i = 0; i < count; i++)
            ButtonSetActiveSelf(i, active);
    }

    public void ButtonSetActiveSelf(int index, bool active)
    {
        if (index < mButtons.Length)
            mButtons[index].SetActiveSelf(active);
    }

    public void SetButtonPos(int index, float x)
    {
        if (index < mButtons.Length && mButtons[index] is { } button)
            button.Position = new Vector2(x, button.Position.Y);
    }

    public void SetButtonLabel(int index, [TextId] int textId) => SetButtonLabel(index, GameTableManager.GetText(textId));

    public void SetButtonLabel(int index, string text)
    {
        // Has to come before the first text is written, or the template's keys would not be the
        // ones remembered.
        if (mButtonsLabel == null)
            InitButtonLabels();
        if (index < mButtonsLabel?.Length)
            mButtonsLabel[index].SetText(text);
    }

    /// <summary>Remembers what the template wrote on the buttons.</summary>
    public void InitButtonLabels()
    {
        // A missing button or label leaves a null in its place, so that an index means the same
        // button in all three arrays.
        mButtonsLabel = [.. mButtons.Select(button => button?.Get<Label>(Search.BelowWithHidden))];
        // -1 marks a label without a key. It is never written back, because restoring checks for
        // the same type.
        mButtonStringKeys = [.. mButtonsLabel.Select(label => label is UICustomLabel custom ? custom.StringKey : -1)];
    }

    /// <summary>Takes back what an earlier opening wrote on the buttons.</summary>
    public void RestoreButtonLabels()
    {
        // If no label was ever looked up, the length is null, the comparison is false and nothing
        // is done.
        for (int i = 0; i < mButtonsLabel?.Length; i++)
        {
            if (mButtonsLabel[i] is UICustomLabel label)
                label.mStringKey = mButtonStringKeys[i];
        }
    }

    public virtual void OnConfirmClick() => Close();

    /// <summary>Presses the first button, with whatever handler it was given.</summary>
    public override bool OnKeyConfirmExcute()
    {
        // A first button that is hidden, or a window already closing, gets no click, so Enter
        // can't confirm twice. The key counts as handled all the same.
        if (!mIsClose && mButtons is [{ ActiveInTree: true } first, ..])
            first.Get<TouchArea>()?.Click();
        return true;
    }

    public virtual void OnCloseAndPlaySound()
    {
        SoundManager.Instance.PlaySound(SoundManager.mButtonClickSound);
        OnClose();
    }

    // Before anybody can give the buttons other handlers.
    protected override void OnCreated()
    {
        mEdagButton.SetOnClickEvent(OnClose);
        mBGButton.SetOnClickEvent(OnCloseAndPlaySound);
        // OnConfirmClick is virtual, so the first button runs the override of a derived dialog
        // without being wired again.
        for (int i = 0; i < mButtons.Length; i++)
            ButtonClickEvent(i, i == 0 ? OnConfirmClick : OnClose);
    }
}
