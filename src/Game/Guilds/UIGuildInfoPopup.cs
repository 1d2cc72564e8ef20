/*
 * Shows a guild's card, rules and members, and sends the player's request to join. Open fetches
 * the guild and hands the reply to SetInfo, with the request button meant for players who have no
 * guild. OnClickRequest runs its checks in order; one that fails goes through Refuse, which shows
 * the reason and returns false, so the player hears of the first obstacle and nothing is sent.
 */
namespace Game.Guilds;

/// <summary>A guild with its rules and its members. Who has none can join it.</summary>
[Window(30091)]
public sealed class UIGuildInfoPopup : UIClosableWindow
{
    private const int TEXT_WAITING = 11011006;
    private const int TEXT_STAGE_TOO_LOW = 1021123;
    private const int TEXT_FULL = 1021015;
    private const int TEXT_FROM_STAGE = 4802931;

    public UIGuildCard mCard = null!;
    public Label mJoinType = null!;
    public Label mJoinLv = null!;
    public UIGuildMemberList mMembers = null!;
    public Node mRequestButton = null!;

    /// <summary>The guild that is being asked; 0 for none.</summary>
    private long mJoinRequestId;

    /// <summary>Asks the server about a guild and shows it.</summary>
    public static void Open(long guild) => WebManager.Instance.RequestGuildGetInfo(guild, reply =>
    {
        if (reply is { success: true, body: RSGuildGetInfoPacketBody info })
            UIManager.Instance.OpenModalWindow<UIGuildInfoPopup>()?.SetInfo(info, activeButton: !GuildManager.Instance.IsGuildJoined());
    });

    /// <summary>Whether the player has come far enough for a guild; else he is told.</summary>
    internal static bool CheckStage(GuildData guild) =>
        UserManager.Instance.GetBestStageNormalNum() >= guild.joinLv || Refuse(TEXT_STAGE_TOO_LOW, guild.joinLv);

    /// <param name="activeButton">Whether the player can ask to join.</param>
    public void SetInfo(RSGuildGetInfoPacketBody guildData, bool activeButton)
    {
        mJoinRequestId = 0;
        GuildData guild = guildData.departmentData ?? new GuildData();
        mCard.SetInfo(guild);
        mJoinType.Text = UIGuildForm.NameOfJoinType(guild.joinType);
        // A guild without a lower limit, at 0, reads as open from stage 1.
        mJoinLv.Text = UIUtils.StringFormat(TEXT_FROM_STAGE, Math.Max(1, guild.joinLv));
        // Whoever is in any state but JOINED is left out, and the highest points come first.
        mMembers.Show(
            [.. guildData.members.Where(member => member.state == (short)GuildManager.GuildJoinState.JOINED).OrderByDescending(member => member.point)],
            guild.leader);
        mRequestButton.Active = activeButton;
    }

    public void OnClickRequest()
    {
        GuildData guild = mCard.Guild;
        // The last test drops a second tap while this guild is still being asked. The reply resets
        // the id whatever it says, so the player can try again after a failure.
        if (!CheckFree() || !CheckStage(guild) || !CheckRoom(guild) || mJoinRequestId == guild.id)
            return;
        mJoinRequestId = guild.id;
        WebManager.Instance.RequestGuildRequest(guild.id, reply =>
        {
            mJoinRequestId = 0;
            if (reply.success)
                Close();
        });
    }

    public override bool IsKeyEscapeExcute() => true;

    /// <summary>
    /// Refuses when both hold: a guild id above 0 and the state JOINWAIT, so a player who awaits
    /// one guild's answer can't ask another.
    /// </summary>
    private static bool CheckFree() =>
        GuildManager.Instance is not { MyGuildID: > 0, mGuildJoinState: GuildManager.GuildJoinState.JOINWAIT } || Refuse(TEXT_WAITING);

    /// <summary>
    /// With a limit of 30, a guild of 29 passes and one of 30 is full. If the settings are missing,
    /// the comparison with null is false and the player is refused too.
    /// </summary>
    private static bool CheckRoom(GuildData guild) =>
        guild.memberCnt < GameTableManager.Instance.ContentsConf?.teamMemberLimit || Refuse(TEXT_FULL);

    private static bool Refuse([TextId] int why, params object[] told)
    {
        UIWindowToast.Open(UIUtils.StringFormat(why, told), 1);
        return false;
    }
}
