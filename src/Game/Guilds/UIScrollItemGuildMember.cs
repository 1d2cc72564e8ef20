/*
 * Fills a row with one member or applicant and sends the leader's answer about him.
 * UIGuildMemberList calls SetInfo and then SetRefreshCallback whenever it updates a row, so the
 * buttons act on whomever the row was last given. The callback tells the page around the list that
 * something has changed.
 */
namespace Game.Guilds;

/// <summary>A member of a guild, or somebody who would like to be one.</summary>
public sealed class UIScrollItemGuildMember : Component
{
    public UIPlayerFace mAvatar = null!;
    public Label mName = null!;
    public Label mStage = null!;
    public Label mLastLogin = null!;
    public Label? mScore;
    public Node? mLeaderIcon;

    /// <summary>Seen while the member is marked, and while he isn't.</summary>
    public UICustomToggleObject? mCheckMark;

    private GuildMemberData mGuildMemberData = new();
    private Action? mRefreshCallback;

    public void SetInfo(GuildMemberData guildMemberData, bool isLeader)
    {
        mGuildMemberData = guildMemberData;
        mAvatar.Show(guildMemberData.charId, level: 0);
        mName.Text = guildMemberData.name;
        mStage.Text = $"{UIUtils.GetStageNumber(guildMemberData.finalStage)}";
        mLastLogin.Text = UIUtils.GetLastSeen(guildMemberData.userKey, guildMemberData.time);
        mScore.SetText(UIUtils.GetCountComma(guildMemberData.point));
        mLeaderIcon.SetActiveSelf(isLeader);
        mCheckMark?.SetToggleActive(guildMemberData.isMark);
    }

    /// <param name="callback">Comes whenever the player has marked this one or answered him.</param>
    public void SetRefreshCallback(Action? callback) => mRefreshCallback = callback;

    public void OnClickCheckBox()
    {
        // The manager gets the opposite of the present mark. The toggle then reads isMark back, so
        // it shows a change only if the manager has written it to the object held here.
        GuildManager.Instance.SetMyGuildMemberMarking(mGuildMemberData.userKey, !mGuildMemberData.isMark);
        mCheckMark?.SetToggleActive(mGuildMemberData.isMark);
        mRefreshCallback?.Invoke();
    }

    public void OnClickDetail() => UIUserInfoPopup.Open(mGuildMemberData.userKey, mGuildMemberData.name, mGuildMemberData.charId);

    /// <summary>
    /// The reply isn't looked at: the callback runs after a failure too, and the page of applicants
    /// then reads its list again in either case.
    /// </summary>
    public void OnClickApprove() =>
        WebManager.Instance.RequestGuildApprove(GuildManager.Instance.MyGuildID, mGuildMemberData.userKey, _ => mRefreshCallback?.Invoke());

    public void OnClickRefuse() =>
        WebManager.Instance.RequestGuildRefuse(GuildManager.Instance.MyGuildID, mGuildMemberData.userKey, _ => mRefreshCallback?.Invoke());
}
