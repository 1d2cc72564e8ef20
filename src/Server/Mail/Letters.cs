using Server.Account;
using Server.Player;
using Server.Store;
using Server.Town;

namespace Server.Mail;

/// <summary>What the town writes to its players by itself.</summary>
[Section("letters")]
public sealed class Letters
{
    private const string FIRST_DAY = "first day";
    private const string SECOND_DAY = "second day";
    private const string ALL_STAGES = "stage 100 done";
    private const string SUNDAY = "Sunday";

    /// <summary>The town was mended, and lost some hours by that.</summary>
    private const string MAINTENANCE = "maintenance";

    /// <summary>The days after which somebody is missed, the longest first.</summary>
    private static readonly int[] Absences = [30, 7, 3];

    /// <summary>Those that come only once and have come.</summary>
    public List<string> sent = [];

    /// <summary>The last Sunday that was written to.</summary>
    public long sunday;

    /// <summary>All that letters are sent for.</summary>
    /// <param name="floors">Those of a whole tower.</param>
    public static IEnumerable<string> Moments(int floors) =>
        [FIRST_DAY, SECOND_DAY, .. FloorsDone(floors), ALL_STAGES, .. Absences.Reverse().Select(AwayFor), SUNDAY, MAINTENANCE];

    /// <summary>Sends the letters for an event that a player sees only once.</summary>
    /// <param name="time">Tells events of one kind apart.</param>
    internal static void SendOnce(Call call, string when, long? time = null)
    {
        Letters own = call.Citizen.Get<Letters>();
        string known = when + time;
        if (own.sent.Contains(known))
            return;
        own.sent.Add(known);
        Send(call, when);
    }

    [Tells]
    internal static void Tell(Call call, RSLoginPacketBody login)
    {
        SendDue(call);
        if (call.Database.QueryFirst<long>("SELECT value FROM world WHERE name = @MENDED", new { Database.MENDED }) is > 0 and var mended
            && mended > call.Citizen.Get<Papers>().joined)
            SendOnce(call, MAINTENANCE, mended);
        int away = Absences.FirstOrDefault(days => call.Now - call.Citizen.Visit >= days * TimeSpan.SecondsPerDay);
        if (away == 0 || Send(call, AwayFor(away)) is not { } gift)
            return;
        login.rtGiftItem = gift.itemId;
        login.rtGiftQty = gift.quantity;
    }

    [Tells]
    internal static void Tell(Call call, RSUserLobbyPacketBody _) => SendDue(call);

    /// <summary>Sends what the player has earned since the last time, and what belongs to the day.</summary>
    internal static void SendDue(Call call)
    {
        long gap = call.Citizen.Get<Profile>().timeGap;
        long joined = (call.Citizen.Get<Papers>().joined + gap) / TimeSpan.SecondsPerDay;
        SendOnce(call, FIRST_DAY);
        if (call.Today == joined + 1)
            SendOnce(call, SECOND_DAY);
        foreach (string done in FloorsDone(call.Citizen.Get<Tower>().CountWhole(call.Repairs)))
            SendOnce(call, done);
        if (call.Citizen.FinalStage >= call.Tables.GetNormalMaxStage())
            SendOnce(call, ALL_STAGES);
        Letters own = call.Citizen.Get<Letters>();
        if (DateTime.UnixEpoch.AddDays(call.Today).DayOfWeek != DayOfWeek.Sunday || own.sunday == call.Today || call.Today == joined)
            return;
        own.sunday = call.Today;
        Send(call, SUNDAY);
    }

    // The lowest floor was whole before the player came.
    private static IEnumerable<string> FloorsDone(int whole) => Enumerable.Range(2, Math.Max(0, whole - 1)).Select(floor => $"floor {floor} done");

    private static string AwayFor(int days) => $"away for {days} days";

    private static RewardItem? Send(Call call, string when)
    {
        RewardItem? last = null;
        foreach (LetterPlan letter in call.Tables.Own<LetterPlan>().Where(letter => letter.when == when))
            last = call.Mail(letter.item, letter.count, letter.title, letter.days);
        return last;
    }
}
