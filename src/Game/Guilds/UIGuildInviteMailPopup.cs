namespace Game.Guilds;

/// <summary>A guild invites the player.</summary>
[Window(30080)]
public sealed class UIGuildInviteMailPopup : UIClosableWindow
{
    private const int TEXT_INVITES_YOU = 1021038;
    private const int TEXT_WAITING = 4802913;

    public UIGuildCard mCard = null!;
    public Label mInvitation = null!;

    /// <summary>What can be done about it by somebody without a guild.</summary>
    public Node mRequest = null!;

    /// <summary>Opens an invitation, which is gone from the mailbox then.</summary>
    /// <param name="opened">Comes after the answer, whatever it is.</param>
    public static void Open(long mailId, Action opened) => WebManager.Instance.RequestGuildInviteInfo(mailId, reply =>
    {
        opened();
        if (reply is { success: true, body: RSGuildInviteInfoPacketBody { departmentData: { } guild } info })
            UIManager.Instance.OpenModalWindow<UIGuildInviteMailPopup>()?.SetInfo(guild, info.name);
    });

    public void SetInfo(GuildData guildData, string senderName)
    {
        mCard.SetInfo(guildData);
        mRequest.Active = !GuildManager.Instance.IsGuildJoined();
        mInvitation.Text = UIUtils.StringFormat(TEXT_INVITES_YOU, senderName);
    }

    public void OnClickRequest()
    {
        if (UIGuildInfoPopup.CheckStage(mCard.Guild))
            WebManager.Instance.RequestGuildRequest(mCard.Guild.id, reply =>
            {
                if (!reply.success)
                    return;
                Close();
                if (mCard.Guild.joinType > 0)
                    UIWindowToast.Open(GameTableManager.GetText(TEXT_WAITING), 1);
            });
    }

    public override bool IsKeyEscapeExcute() => true;
}
