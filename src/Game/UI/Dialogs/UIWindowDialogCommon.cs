namespace Game.UI.Dialogs;

public class UIWindowDialogCommonData : IUIInfoData
{
    public DialogButtonOptionType mButtonOption;
    public string mDescriptionString = "";
    public Action<DialogButtonClickType>? mCallBack;
    public bool mCloseDestory;
}

/// <summary>The common message with a question. Several can be open at once.</summary>
[Window(10001)]
public class UIWindowDialogCommon : UIBaseDialogWindow
{
    /// <summary>The same question where a won stage can also be told later.</summary>
    internal const int TEXT_WIN_KEPT = 1290031;

    private const int TEXT_RESEND = 100000094;

    [Required]
    public Label? mDescription;

    private bool mDontCloseConfirm;
    private bool mDontCloseCancel;
    private bool isAnsweredByButtons;
    private Action<DialogButtonClickType>? mCallBack;

    /// <summary>Whether the dialog offers to send a failed request again.</summary>
    public bool IsResendPopup => mDescription?.Text is { } text
        && (text == GameTableManager.GetText(TEXT_RESEND) || text == GameTableManager.GetText(TEXT_WIN_KEPT));

    public static UIWindowDialogCommon? Open(
        DialogButtonOptionType buttonOption, [TextId] int description, Action<DialogButtonClickType>? callback = null,
        SortingLayerType LayerType = SortingLayerType.None, LayerInOrderType orderType = LayerInOrderType.None) =>
        Open(buttonOption, GameTableManager.GetText(description), callback, LayerType, orderType);

    public static UIWindowDialogCommon? Open(
        DialogButtonOptionType buttonOption, string description, Action<DialogButtonClickType>? callback = null,
        SortingLayerType LayerType = SortingLayerType.None, LayerInOrderType orderType = LayerInOrderType.None) =>
        Open<UIWindowDialogCommon>(buttonOption, description, callback, LayerType, orderType);

    /// <summary>Opens a dialog with looks of its own.</summary>
    protected static T? Open<T>(
        DialogButtonOptionType buttonOption, string description, Action<DialogButtonClickType>? callback,
        SortingLayerType LayerType = SortingLayerType.None, LayerInOrderType orderType = LayerInOrderType.None) where T : UIWindowDialogCommon
    {
        // Under a dark screen, a curtain or a film nobody could answer.
        if (LayerType == SortingLayerType.None && IsScreenCovered)
            (LayerType, orderType) = (SortingLayerType.Top, LayerInOrderType.Front);
        var data = new UIWindowDialogCommonData
        {
            mButtonOption = buttonOption,
            mDescriptionString = description,
            mCallBack = callback,
            mCloseDestory = LayerType == SortingLayerType.Top,
        };
        var dialog = UIManager.Instance.OpenModelessWindow<T>(data, LayerType, orderType);
        dialog?.RestoreButtonLabels();
        return dialog;
    }

    /// <summary>Above everything else.</summary>
    public static UIWindowDialogCommon? SystemMessageOpen(
        DialogButtonOptionType buttonOption, [TextId] int description, Action<DialogButtonClickType>? callback = null) =>
        SystemMessageOpen(buttonOption, GameTableManager.GetText(description), callback);

    public static UIWindowDialogCommon? SystemMessageOpen(
        DialogButtonOptionType buttonOption, string description, Action<DialogButtonClickType>? callback = null) =>
        Open(buttonOption, description, callback, SortingLayerType.Top, LayerInOrderType.Front);

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        SetUseStagePause();
        if (data is not UIWindowDialogCommonData info)
        {
            Close();
            return;
        }
        mCloseDestory = info.mCloseDestory;
        mCallBack = info.mCallBack;
        mDescription.SetText(info.mDescriptionString);
        SetDontClose(isDontCloseConfirm: false, isDontCloseCancel: false);
        isAnsweredByButtons = false;
        ButtonOption(info.mButtonOption);
        // Whoever is still clicking at what lay here before hasn't read the question.
        foreach (Node? button in mButtons)
            button?.Get<TouchArea>()?.Dear = mCallBack != null;
    }

    /// <summary>Keeps the dialog open after an answer; the callback still runs.</summary>
    public void SetDontClose(bool isDontCloseConfirm, bool isDontCloseCancel)
    {
        mDontCloseConfirm = isDontCloseConfirm;
        mDontCloseCancel = isDontCloseCancel;
    }

    /// <summary>A click beside the window and the back key are no answer, where a slip would cost the player something.</summary>
    public void SetAnsweredByButtons() => isAnsweredByButtons = true;

    /// <summary>The confirm button takes no press for some seconds.</summary>
    public void SetComfirmBtnEventFreezeTime(float seconds) => Confirm?.Rest(seconds);

    public override void OnConfirmClick()
    {
        if (Confirm is not { IsResting: true })
            Answer(DialogButtonClickType.Confirm, mDontCloseConfirm);
    }

    public override void OnClose() => Answer(DialogButtonClickType.Cancel, mDontCloseCancel);

    public override void OnCloseAndPlaySound()
    {
        if (!isAnsweredByButtons)
            base.OnCloseAndPlaySound();
    }

    public override bool OnKeyEscapeExcute()
    {
        if (!isAnsweredByButtons)
            OnClose();
        return true;
    }

    public override bool IsKeyEscapeExcute() => true;

    private TouchArea? Confirm => mButtons.FirstOrDefault()?.Get<TouchArea>();

    private static bool IsScreenCovered => UIFade.IsFadeStateEnd(Fade.Out) || UIUtils.IsLoadingShown || MoviePlayerManager.Instance.IsPlaying();

    private void Answer(DialogButtonClickType answer, bool staysOpen)
    {
        Action<DialogButtonClickType>? callback = mCallBack;
        if (!staysOpen)
            mCallBack = null;
        callback?.Invoke(answer);
        if (!staysOpen)
            Close();
    }
}
