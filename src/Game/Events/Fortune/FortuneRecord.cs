using static Shared.Packets.FortuneCells;

namespace Game.Events.Fortune;

/// <summary>How many cookies the player has cracked today, and how he gets the next.</summary>
public static class FortuneRecord
{
    extension(EventData? own)
    {
        /// <summary>The number of the last cookie that was cracked today; 0 for none.</summary>
        internal int CookieLevel => Math.Max(0, (own?.last ?? 0) - BEFORE_FIRST);

        /// <summary>When the next cookie is there, in server seconds.</summary>
        internal long CookieTime => own.GetEventValue(DELIVERY, 0);
    }

    extension(UserManager user)
    {
        /// <summary>Whether a cookie waits to be cracked.</summary>
        public bool ShowFortuneBadge(EventData own) =>
            own.CookieLevel < GameTableManager.Instance.Rows<EventFortuneTable>().Count() && own.CookieTime < ServerClock.Seconds;
    }

    extension(WebManager web)
    {
        /// <param name="level">Which cookie of the day it is, from 1.</param>
        public void RequestEventFortune(short level, Action<RSCallBackData>? callback) => web.SendEvent<RSEventFortunePacketBody>(
            LimitedEvent.FORTUNE, "fortune/gacha", new RQEventFortunePacketBody { cookie = level }, callback);
    }
}
