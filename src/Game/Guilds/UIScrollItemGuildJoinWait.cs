namespace Game.Guilds;

/// <summary>The guild that the player waits for.</summary>
public sealed class UIScrollItemGuildJoinWait : Component
{
    public UIGuildCard mCard = null!;

    public void OnClickCancel() => WebManager.Instance.GuildCancelWebService(mCard.Guild.id, callback: null);
}
