namespace Game.Lobby;

// Red dots on the doors behind which something waits.
public sealed partial class UIWindowLobby
{
    public Node? mQuestBadge;
    public Node? mInventoryBadge;
    public Node? mMailBadge;
    public Label? mMailCount;
    public Node? mLobbyOptionBadge;
    public Node? mFriendBadge;
    public Node? mAttendBadge;
    public Node? mSettingBadge;
    public Node? mOvaBadge;
    public Node? mGuildBadge;

    /// <summary>Seen until the player has come far enough for guilds.</summary>
    public Node? mGuildClosed;

    /// <summary>There is a film that the player hasn't seen.</summary>
    public void SetOvaBadgeView(bool isShow)
    {
        mOvaBadge.SetActiveSelf(isShow);
        OnOptionBadge();
    }

    private void ListenToBadges()
    {
        On<EventAttendBadge>(OnAttendBadge);
        On<EventQuestBadge>(OnQuestBadge);
        On<EventInventoryBadge>(OnInventoryBadge);
        On<EventMailBadge>(OnMailBadge);
        On<EventFriendBadge>(OnFriendBadge);
        On<EventConnectedPlatform>(OnSettingBadge);
        On<EventGuildBadgeRefresh>(OnGuildBadge);
    }

    private void On<T>(Action listener) where T : UIEventObjectBase, new() => Own(UIEvent.AddEvent<T>(_ => listener()), forLife: true);

    private void AllBadgeCheck()
    {
        SetOvaBadgeView(MoviePlayerManager.IsExistNewOva(0));
        OnFriendBadge();
        OnGuildBadge();
        UIEvent.QuestBadge = QuestManager.Instance.HasDoneQuest;
        OnQuestBadge();
        OnAttendBadge();
        OnMailBadge();
        OnInventoryBadge();
        OnSettingBadge();
    }

    private void OnQuestBadge() => mQuestBadge.SetActiveSelf(UIEvent.QuestBadge);
    private void OnFriendBadge() => mFriendBadge.SetActiveSelf(FriendManager.Instance.IsExistNew());
    private void OnInventoryBadge() => mInventoryBadge.SetActiveSelf(UIEvent.InventoryBadge);

    private void OnGuildBadge()
    {
        mGuildBadge.SetActiveSelf(GuildManager.Instance.IsAnythingWaiting());
        mGuildClosed.SetActiveSelf(!GuildManager.Instance.IsGuildContentOpen());
    }

    private void OnAttendBadge() => mAttendBadge.SetActiveSelf(UIUtils.AttendBadgeCheck());

    private void OnMailBadge()
    {
        mMailBadge.SetActiveSelf(User.GetIsHaveUnreadMail() && !LocalModeManager.IsLocal);
        mMailCount.SetText($"{User.GetMailTotalCount()}");
        mMailCount?.Node.Active = mMailBadge is { Active: true };
        OnOptionBadge();
    }

    private void OnSettingBadge()
    {
        AuthenticationManager accounts = AuthenticationManager.Instance;
        mSettingBadge.SetActiveSelf(
            User.IsNickNameChangeFree() || (accounts.IsCheckedLinks && !accounts.IsConnectedPlatform()));
        OnOptionBadge();
    }

    /// <summary>The closed menu shows that one of its doors has a dot.</summary>
    private void OnOptionBadge() => mLobbyOptionBadge.SetActiveSelf(
        IsWaiting(mMailBadge) || IsWaiting(mSettingBadge) || IsWaiting(mOvaBadge));

    private static bool IsWaiting(Node? badge) => badge is { Active: true, Parent.Active: true };
}
