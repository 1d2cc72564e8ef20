namespace Game.Account;

/// <summary>Shows a town that was found, and asks whether to load it here. It may also only tell that there is one.</summary>
[Window(10003)]
public sealed class UIAccountLoadPopup : UIClosableWindow
{
    private const int TEXT_STAGE = 1290001;

    // Seen when there is a choice, and when there is none.
    public Node? mBtnLoad;
    public Node? mLblDesc;
    public Node? mBtnOk;
    public Node? mLblDesc_ok;

    public Label? mName;
    public Label? mLevel;

    /// <summary>How much further this device is.</summary>
    public Label? mLevelPlus;
    public Table? mLevelLine;

    private Action<DialogButtonClickType>? mCallBack;

    /// <param name="level">Stages won.</param>
    public static void Open(string name, int level, Action<DialogButtonClickType>? callback = null, bool isOnlyNotice = false)
    {
        if (UIManager.Instance.OpenModelessWindow<UIAccountLoadPopup>() is not { } popup)
            return;
        popup.SetLabel(name, level);
        popup.mBtnLoad.SetActiveSelf(!isOnlyNotice);
        popup.mLblDesc.SetActiveSelf(!isOnlyNotice);
        popup.mBtnOk.SetActiveSelf(isOnlyNotice);
        popup.mLblDesc_ok.SetActiveSelf(isOnlyNotice);
        popup.mCallBack = isOnlyNotice ? null : callback;
    }

    public void SetLabel(string name, int level)
    {
        mName.SetText(name);
        mLevel.SetText(UIUtils.StringFormat(TEXT_STAGE, level));
        LocalModeManager local = LocalModeManager.Instance;
        int ahead = local.IsExistFirstLocalInfo ? UserManager.Instance.ConvertStageNum(local.NormalBestStage) - level : 0;
        mLevelPlus.SetText(ahead > 0 ? $"(+{ahead})" : "");
        mLevelLine?.Reposition();
    }

    public void OnConfirmClick() => Answer(DialogButtonClickType.Confirm);
    public override void OnClose() => Answer(DialogButtonClickType.Cancel);

    public override bool IsKeyEscapeExcute() => true;

    private void Answer(DialogButtonClickType answer)
    {
        Once.Call(ref mCallBack, answer);
        Close();
    }
}
