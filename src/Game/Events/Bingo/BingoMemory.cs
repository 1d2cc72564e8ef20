namespace Game.Events.Bingo;

/// <summary>Knows which stamps the player has seen on his card, so that new ones can come down before his eyes.</summary>
internal static class BingoMemory
{
    private const string KEY = "BINGO_SEEN";

    /// <summary>Notes the present stamps, and gives those that were noted the last time.</summary>
    public static IEnumerable<long> Swap(EventData own)
    {
        string card = $"{own.id}.{own.BingoCard}:";
        string before = LocalPrefs.GetStringFromKey(KEY);
        LocalPrefs.SetStringFromKey(KEY, card + string.Join(',', own.TasksDone));
        return before.StartsWith(card, StringComparison.Ordinal)
            ? before[card.Length..].Split(',', StringSplitOptions.RemoveEmptyEntries).Select(long.Parse)
            : [];
    }
}
