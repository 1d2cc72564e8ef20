/*
 * Takes the season event from its first quests to the finished picture. Hammers are used in a
 * stage played by hand, the bulk of the progress comes from 90 wins in passing that Tell fills in,
 * and then quests are claimed, pieces laid and the picture opened.
 */
using Game.Events.Season;

namespace Ways.Events;

public static class SeasonWay
{
    /// <summary>Quests bring pieces, these uncover the picture, and it swings open.</summary>
    [Way]
    public static void SeasonPicture(Walk walk)
    {
        const int HAMMERS = 5, OWN_HAMMERS = 3, QUESTS = 10, PIECES = 12;

        walk.BeginWith(LimitedEvent.SEASON).Come(won: 24)
            .SeeNews(LimitedEvent.SEASON, isThere: false)
            .PlayNext();
        for (int i = 0; i < HAMMERS; i++)
        {
            // The first three hammers are the player's own. At i = 3 the item button opens the
            // shop instead, and that one purchase covers the last two uses.
            if (i == OWN_HAMMERS)
                walk.Press<UIWindowStageScreen>("item").Press<UISkillItemBuyPopup>("buy");
            walk.Press<UIWindowStageScreen>("item").See<UIStageInputLock>().TapPiece().Press<UIStageInputLock>("use");
        }
        walk.Win()
            .Press<UIWindowGameResult>("home")
            .SeeNews(LimitedEvent.SEASON, isThere: true)
            .WinInPassing(90, Tell)
            .Come()
            .Press<UIWindowLobby>("events/season");
        // The button has the same name each time, so a claimed quest has to make way for the next
        // one.
        for (int i = 0; i < QUESTS; i++)
            walk.Press<UIEventSeasonPopup>("done/claim");
        walk.Press<UIEventSeasonPopup>("picture_tab");
        for (int i = 0; i < PIECES; i++)
            walk.Press<UIEventSeasonPopup>("puzzle/lay");
        walk.Press<UIEventSeasonPopup>("camera")
            .Press<UIEventSeasonPopup>("puzzle/open")
            .Press<UIEventSeasonRewardPopup>("tap")
            .Press<UIRewardTallPopUp>("thanks")
            .Press<UIEventSeasonPopup>("scene/close")
            .SeeNews(LimitedEvent.SEASON, isThere: false);
    }

    /// <summary>Much is destroyed of all that the season's quests ask for, and helpers help.</summary>
    private static void Tell(RQStageEndPacketBody won)
    {
        // The counts go by position: seasonCnt gets one 50 for each entry of season, in the same
        // order.
        won.season = QuestManager.Instance.GetEventDestoryQuest().Blocks;
        won.seasonCnt = [.. won.season.Select(_ => 50)];
        won.skillUsedCnt = 2;
    }
}
