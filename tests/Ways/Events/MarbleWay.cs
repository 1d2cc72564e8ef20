/*
 * Throws the free dice, earns more in a stage, throws those as well and takes the gifts. Throw is
 * used for both rounds and leaves the event window open.
 */
using Game.Events.Marble;

namespace Ways.Events;

public static class MarbleWay
{
    /// <summary>A dice is there each day, and rainbows in stages bring more.</summary>
    [Way]
    public static void MarbleGarden(Walk walk)
    {
        const int RAINBOW = 1107;

        Throw(walk.BeginWith(LimitedEvent.MARBLE).Come(won: 24)
            .SeeNews(LimitedEvent.MARBLE, isThere: true)
            .Press<UIWindowLobby>("events/marble"))
            .Press<UIEventMarblePopup>("more_dice")
            .Press<UIEventMarbleDiceTicketPopup>("play");
        // The "play" button has led straight to the next stage, so this goes on from its ready
        // window.
        Throw(walk.Press<UIWindowStageReady>("starts")
            .Burst(RAINBOW, 2)
            .Win()
            .Press<UIWindowGameResult>("home")
            .SeeNews(LimitedEvent.MARBLE, isThere: true)
            .Press<UIWindowLobby>("events/marble")
            .Press<UIEventMarblePopup>("more_dice")
            .Press<UIEventMarbleDiceTicketPopup>("1/ready")
            .Press<UIEventMarbleDiceTicketPopup>("frame/close"))
            .TakeGifts<UIEventMarblePopup>()
            .Press<UIEventMarblePopup>("scene/close")
            .SeeNews(LimitedEvent.MARBLE, isThere: false);
    }

    /// <summary>Throws as long as there are dice. A field may give more.</summary>
    private static Walk Throw(Walk walk)
    {
        while (true)
        {
            // The first wait is for the lock that a throw sets. Without it the second could pass
            // before the dice has begun to roll. The reward window has to be gone too before the
            // dice are looked at.
            walk.Press<UIEventMarblePopup>("roll")
                .Await(() => App.Current.Input.Locks.Any, "a rolling dice")
                .Await(() => !App.Current.Input.Locks.Any && Visit.Open<UIEventRewardPopup>() == null, "the end of the throw");
            if (!Visit.Open<UIEventMarblePopup>()!.mDIceCast.Active)
                return walk;
        }
    }
}
