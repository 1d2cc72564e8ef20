using Server.Events;

namespace Server.Challenge;

/// <summary>A week with stages of its own.</summary>
/// <param name="Index">The row of the schedule.</param>
internal sealed record Season(long Begin, long End, short Index)
{
    public static Season At(Call call, long moment)
    {
        (long begin, long end) = Calendar.WeekOf(moment);
        int rows = Math.Max(1, call.Tables.Rows<ChallengeSchedule>().Count());
        return new Season(begin, end, (short)(begin / (end - begin) % rows + 1));
    }
}
