using Server.Store;

namespace Server.Player;

/// <summary>
/// The day that a player was told. It lasts until its midnight, whatever happens to his zone meanwhile: nobody gets a second
/// day by travelling, and nothing begins anew when clocks change in summer.
/// </summary>
[Section("day")]
public sealed class PlayersDay
{
    private const long DAY = 24 * 60 * 60;

    /// <summary>Counted from 1970.</summary>
    public long number;

    /// <summary>In server seconds.</summary>
    public long end;

    /// <param name="gap">Seconds from the server's time to the player's.</param>
    internal void Pass(long now, long gap)
    {
        // No day lies so far ahead, unless the clock was set back.
        bool isLost = end > now + 2 * DAY;
        if (now < end && !isLost)
            return;
        long today = (now + gap) / DAY;
        // Who has travelled west lives through the same date once more.
        number = isLost ? today : Math.Max(today, number);
        end = (today + 1) * DAY - gap;
    }
}
