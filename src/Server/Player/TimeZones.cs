using Server.Store;

namespace Server.Player;

/// <summary>Days begin at the player's midnight.</summary>
public static class TimeZones
{
    extension(Call call)
    {
        /// <summary>The number of the player's present day, counted from 1970.</summary>
        public long Today => call.PresentDay.number;

        /// <summary>The player's day that a moment belongs to.</summary>
        public long DayOf(long moment) => (moment + call.Citizen.Get<Profile>().timeGap) / TimeSpan.SecondsPerDay;

        /// <summary>When the player's next day begins, in server seconds.</summary>
        public long Midnight => call.PresentDay.end;

        private PlayersDay PresentDay
        {
            get
            {
                PlayersDay day = call.Citizen.Get<PlayersDay>();
                day.Pass(call.Now, call.Citizen.Get<Profile>().timeGap);
                return day;
            }
        }
    }

    /// <summary>Seconds from the server's time to a zone's; 0 for an unknown one.</summary>
    public static long GapOf(string zone, long now) => TimeZoneInfo.TryFindSystemTimeZoneById(zone, out TimeZoneInfo? found)
        ? (long)found.GetUtcOffset(DateTimeOffset.FromUnixTimeSeconds(now)).TotalSeconds
        : 0;
}
