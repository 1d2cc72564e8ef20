namespace Game.Town;

/// <summary>Tells that building goes on by itself, and stops it.</summary>
[Window(30045)]
public sealed class UIWindowMapDecoAuto : UIBaseWindow
{
    private const int TEXT_NEXT = 4800909;

    public Label mNext = null!;

    /// <summary>The repairs that were bought when the next was told.</summary>
    private int told;

    /// <summary>Makes room for the notice as long as it is there.</summary>
    private UIWindowLobby? mLobby;

    /// <summary>The open notice, or null.</summary>
    public static UIWindowMapDecoAuto? Inst => UIManager.Instance.FindUIWindow<UIWindowMapDecoAuto>(active: true);

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        mLobby = UIManager.Instance.FindUIWindow<UIWindowLobby>(active: true);
        mLobby?.GroupActive(false);
        TellNext();
    }

    public void OnClickActionBtn() => LobbyBGManager.Instance.EndAutoBuy();

    public override void InActive()
    {
        UIWindowLobby? lobby = mLobby.Live;
        mLobby = null;
        lobby?.GroupActive(true);
        lobby?.SetInfo(null);
        base.InActive();
    }

    /// <summary>Nothing is left by mistake while it builds.</summary>
    public override bool OnKeyEscapeExcute() => true;
    public override bool IsKeyEscapeExcute() => true;

    /// <summary>The last repair may have been done while a page covered the town.</summary>
    protected override void OnFrame()
    {
        if (!mIsClose && LobbyBGManager.Instance.AutoBuyCnt == 0)
            Close();
        if (told != LobbyBGManager.Instance.mStep)
            TellNext();
    }

    private void TellNext()
    {
        told = LobbyBGManager.Instance.mStep;
        mNext.Text = LobbyBGManager.Instance.GetCurStepTable(out FloorStepTable? next)
            ? UIUtils.StringFormat(TEXT_NEXT, GameTableManager.GetText(next!.Value.name))
            : "";
    }
}
