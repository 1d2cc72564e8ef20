namespace Game.Lobby;

/// <summary>The fold-out menu with the lobby's smaller doors.</summary>
public sealed class UILobbyOptionSticker : Component
{
    private const int ATTENDANCE = 2;
    private const float mBaseHeight = 95;
    private const float mAddHeight = 115;
    private const float RIM = 70;

    public Sprite mBaseSpr = null!;

    /// <summary>From the bottom up.</summary>
    public Node[] mButtons = [];
    public Animator mAni = null!;

    /// <summary>The notice board, which opens with the first events, and on which nothing may hang.</summary>
    public Node? mBoard;

    /// <summary>Leads to a page of the web, which there may not be.</summary>
    public Node? mNews;

    public bool IsActive => mBaseSpr.Node.ActiveInTree;

    /// <summary>Whether there is anything in the menu.</summary>
    public bool HasButtons => mButtons.Where(IsOffered).Any();

    public void Open()
    {
        ButtonShowAndSetting();
        mAni.Set("show", true);
    }

    public void Close() => mAni.Set("show", false);

    /// <summary>Puts the buttons that there are above each other, and the sheet behind them.</summary>
    public void ButtonShowAndSetting()
    {
        int count = 0;
        foreach (Node button in mButtons)
        {
            button.Active = IsOffered(button);
            if (!button.Active)
                continue;
            button.Find("rule").SetActiveSelf(count > 0);
            button.Position = new Vector2(0, mBaseHeight + mAddHeight * count++);
        }
        mBaseSpr.Height = RIM + mAddHeight * count;
    }

    // Whoever comes back from a door wants to see the lobby.
    protected override void OnCreated()
    {
        foreach (Node button in mButtons)
            Own(button.Get<Button>()!.Clicked.Add(Close), forLife: true);
    }

    private bool IsOffered(Node button) => button.Get<UIWindowDoor>()?.IsOpen != false
        && (button != mBoard || (UserManager.Instance.IsShowEventNotice() && UIBoardWindow.HasNews))
        && (button != mNews || GameTableManager.Instance.ContentsConf is { noticeLink.Length: > 0 })
        && (Array.IndexOf(mButtons, button) != ATTENDANCE || UserManager.Instance.IsOpenAttendance());
}
