/*
 * Fills the magic pot from a task and an advert, looks at the chances, then spends the coins on a
 * reward.
 */
using Game.Events.MagicPot;

namespace Ways.Events;

public static class MagicPotWay
{
    /// <summary>
    /// The advert is left to end by itself, and the next button is pressed only once its window is
    /// gone.
    /// </summary>
    [Way]
    public static void MagicPot(Walk walk) => walk.Come(won: 24).BeginWith(LimitedEvent.MAGICPOT).Come()
        .PlayFor(LimitedEvent.MAGICPOT)
        .Press<UIWindowLobby>("events/magicpot")
        .Press<UIEventMagicpotPopup>("task/get")
        .Press<UIEventMagicpotPopup>("advert/get")
        .See<UIAdLoadingPopup>()
        .Await(() => Visit.Open<UIAdLoadingPopup>() == null, "the end of the advert")
        .Press<UIEventMagicpotPopup>("chances")
        .Press<UIEventMagicpotGachaWindow>("frame/close")
        .Press<UIEventMagicpotPopup>("coins")
        .Press<UIWindowDialogCommon>("confirm")
        .Press<UIEventRewardPopup>("thanks")
        .Press<UIEventMagicpotPopup>("scene/close")
        .SeeNews(LimitedEvent.MAGICPOT, isThere: false);
}
