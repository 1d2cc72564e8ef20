using System.Globalization;
using Server.Player;
using Server.Store;

namespace Server.Account;

/// <summary>Keeps letters for whoever runs the town, in a file beside it, and knows how many a player wrote today.</summary>
[Section("inquiries")]
public sealed class Inquiries
{
    private const string FILE = "letters.txt";
    private const int MOST_A_DAY = 20;

    /// <summary>What letters can be about, as the game counts it from 1.</summary>
    private static readonly string[] Kinds = ["something broke", "a purchase", "an idea", "something else"];

    public long day;
    public int written;

    [Operation("api/user/cs/request")]
    internal static void Keep(Call call, RQCustomerSatisfactionBody asked)
    {
        // A town that lives in memory keeps nothing.
        if (Path.GetDirectoryName(call.Options.File) is not { } folder)
            return;
        Inquiries own = call.Citizen.Get<Inquiries>();
        (own.day, own.written) = (call.Today, own.day == call.Today ? own.written + 1 : 1);
        if (own.written > MOST_A_DAY)
            throw new Refusal(ResponseError.NOT_ALLOWED_ACCESS);
        string time = DateTimeOffset.FromUnixTimeSeconds(call.Now).ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture);
        string about = Kinds.ElementAtOrDefault(asked.type - 1) ?? "nothing in particular";
        string who = $"{call.CallingOf(call.Citizen).OneLine()} (player {call.Citizen.Key})";
        File.AppendAllText(Path.Combine(folder, FILE),
            $"{time} UTC, {who}, about {about}, answer to {asked.email.OneLine()}\n{asked.request.OneLine()}\n\n");
    }
}
