using Game.Events.Season;

namespace Ways.Events;

public static class SeasonWay
{
    /// <summary>A quest brings pieces, and these lay the first piece of the picture.</summary>
    [Way]
    public static void SeasonPicture(Walk walk)
    {
        const int HAMMERS = 5, OWN = 3;
        walk.BeginWith(LimitedEvent.SEASON).Come(won: 24)
            .SeeNews(LimitedEvent.SEASON, isThere: false)
            .Press<UIWindowLobby>("play")
            .Press<UIWindowStageReady>("starts");
        for (int i = 0; i < HAMMERS; i++)
        {
            if (i == OWN)
                walk.Press<UIWindowStageScreen>("item").Press<UISkillItemBuyPopup>("buy");
            walk.Press<UIWindowStageScreen>("item").See<UIStageInputLock>().TapPiece().Press<UIStageInputLock>("use");
        }
        walk.Win()
            .Press<UIWindowGameResult>("home")
            .SeeNews(LimitedEvent.SEASON, isThere: true)
            .Press<UIWindowLobby>("events/season")
            .Press<UIEventSeasonPopup>("done/claim")
            .Press<UIEventSeasonPopup>("picture_tab")
            .Press<UIEventSeasonPopup>("lay")
            .Press<UIEventSeasonPopup>("camera")
            .Press<UIEventSeasonPopup>("scene/close")
            .SeeNews(LimitedEvent.SEASON, isThere: false);
    }
}
