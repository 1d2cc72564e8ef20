namespace Game.Guilds.Raids;

/// <summary>A guild in the ranking of raids. A tap tells more about it.</summary>
public sealed class UIScrollItemGuildRankGuild : Component
{
    public UIRankHelper mRankHelper = null!;
    public UIGuildCard mCard = null!;

    public void SetInfo(GuildRankData place)
    {
        mRankHelper.SetRank(place.rank);
        mCard.SetInfo(new GuildData
        {
            id = place.id, name = place.name, memberCnt = (short)place.memberCnt, point = place.point, badge = place.badge,
            joinType = place.joinType, language = place.language,
        });
    }

    public void OnButtonDetail() => UIGuildInfoPopup.Open(mCard.Guild.id);
}
