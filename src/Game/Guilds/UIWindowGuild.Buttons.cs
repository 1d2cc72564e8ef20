namespace Game.Guilds;

// The buttons beside the pages, and the menu of the player's own guild.
public sealed partial class UIWindowGuild
{
    private const int TEXT_LEAVE = 1021035;
    private const int TEXT_DISBAND = 1021033;
    private const int TEXT_OTHERS_ARE_LEFT = 1021115;

    public Node mButtonCreateGuild = null!;
    public Node mButtonGuildChat = null!;
    public Node mChatAlarmBadge = null!;
    public Node mSettingButton = null!;
    public Node[] mSettingAlarmBadge = [];

    /// <summary>The menu, with the lines for a leader or those for everybody else.</summary>
    public Node mManagement = null!;
    public Node mLeaderManagement = null!;
    public Node mMemberManagement = null!;

    public void OnClickChat() => UIGuildChatPopup.Open();
    public void OnClickCreate() => UIManager.Instance.OpenModalWindow<UIGuildCreatePopup>();
    public void OnClickSetting() => UIManager.Instance.OpenModalWindow<UIGuildSettingPopup>();

    /// <summary>Somebody may have come or gone since the page was opened.</summary>
    public void OnClickMemberManagement() => WebManager.Instance.RequestMyGuild(reply =>
    {
        if (reply.success && Guilds.IsMyGuildLeader())
            UIManager.Instance.OpenModalWindow<UIGuildManagementPopup>();
    });

    /// <summary>Friends may have joined a guild or left one since they were last asked after.</summary>
    public void OnClickInvite() => WebManager.Instance.RequestFriendAll(_ => UIManager.Instance.OpenModalWindow<UIGuildInvitePopup>());

    public void OnClickManagement() => ShowManagement(true);
    public void OnClickManagementClose() => ShowManagement(false);

    public void OnClickWithdraw() => UIWindowGuildDialogCommon.Ask(TEXT_LEAVE, () => WebManager.Instance.RequestGuildWithdraw(OnLeft));

    public void OnClickDefuse()
    {
        if (Guilds.GetMyGuildData().memberCnt > 1)
            UIWindowToast.Open(GameTableManager.GetText(TEXT_OTHERS_ARE_LEFT), 1);
        else
            UIWindowGuildDialogCommon.Ask(TEXT_DISBAND, () => WebManager.Instance.RequestGuildDefuse(Guilds.MyGuildID, OnLeft));
    }

    private void ShowManagement(bool isOpen)
    {
        mManagement.Active = isOpen;
        mLeaderManagement.Active = Guilds.IsMyGuildLeader();
        mMemberManagement.Active = !Guilds.IsMyGuildLeader();
    }

    private void OnLeft(RSCallBackData left)
    {
        if (!left.success)
            return;
        ShowManagement(false);
        WebManager.Instance.RequestGuildRecommend(found =>
        {
            if (!found.success)
                return;
            Guilds.ShuffleRecommendGuildData();
            ShowTab();
        });
    }
}
