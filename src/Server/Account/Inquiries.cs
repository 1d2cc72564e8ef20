using System.Globalization;
using Server.Player;
using Server.Requests;

namespace Server.Account;

/// <summary>Keeps letters for whoever runs the town, in a file beside it.</summary>
internal static class Inquiries
{
    private const string FILE = "letters.txt";

    /// <summary>What letters can be about, as the game counts it from 1.</summary>
    private static readonly string[] Kinds = ["something broke", "a purchase", "an idea", "something else"];

    [Operation("api/user/cs/request")]
    public static void Keep(Call call, RQCustomerSatisfactionBody asked)
    {
        // A town that lives in memory keeps nothing.
        if (Path.GetDirectoryName(call.Options.File) is not { } folder)
            return;
        string time = DateTimeOffset.FromUnixTimeSeconds(call.Now).ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture);
        string about = Kinds.ElementAtOrDefault(asked.type - 1) ?? "nothing in particular";
        File.AppendAllText(Path.Combine(folder, FILE),
            $"{time} UTC, player {call.Citizen.Key}, about {about}, answer to {asked.email.OneLine()}\n{asked.request.OneLine()}\n\n");
    }
}
