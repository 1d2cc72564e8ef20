namespace Game.Guilds.Raids;

/// <summary>A guild in the ranking of raids. A tap tells more about it.</summary>
public sealed class UIScrollItemGuildRankGuild : Component
{
    public UIRankHelper mRankHelper = null!;
    public UIGuildCard mCard = null!;

    /// <param name="guild">Null for whoever has none.</param>
    public void SetInfo(GuildRankData? guild)
    {
        GuildRankData place = guild ?? new GuildRankData();
        mRankHelper.SetRank(place.rank);
        mCard.SetInfo(new GuildData
        {
            id = place.id, name = place.name, memberCnt = (short)place.memberCnt, point = place.point, badge = place.badge,
            joinType = place.joinType, language = place.language,
        });
        Node.Get<UICustomButton>()?.Enabled = guild != null;
    }

    public void OnButtonDetail() => UIGuildInfoPopup.Open(mCard.Guild.id);
}
