namespace Game.Guilds;

/// <summary>The player's guild and its members.</summary>
public sealed class UIWindowGuild_MyGuild : UIGuildPageBase
{
    public UIGuildCard mCard = null!;
    public UIGuildMemberList mMembers = null!;

    public override bool HasNews => GuildManager.Instance.IsExistMyGuildJoinWaitMember() || GuildManager.Instance.IsNewGuildChat();

    public override void ShowPage(bool IsShow)
    {
        Node.Active = IsShow;
        if (!IsShow)
            return;
        GuildData guild = GuildManager.Instance.GetMyGuildData();
        mCard.SetInfo(guild);
        mMembers.Show(GuildManager.Instance.GetMyGuildMemberDatas(), guild.leader);
    }
}
