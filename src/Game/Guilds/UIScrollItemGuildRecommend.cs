namespace Game.Guilds;

/// <summary>A guild that the player could join.</summary>
public sealed class UIScrollItemGuildRecommend : Component
{
    public UIGuildCard mCard = null!;

    public void OnClickJoin() => UIGuildInfoPopup.Open(mCard.Guild.id);
}
