using System.Globalization;

namespace Dev;

/// <summary>What --do and --put list: words in turn with what each is about, or only the latter.</summary>
internal static class Deeds
{
    /// <summary>Reads "tap 3,3 wait 500". All of it is looked at before a stage opens, which takes its time.</summary>
    /// <param name="known">The words, each with how many numbers it needs; 0 where none are read.</param>
    public static List<(string Word, string What, int[] Numbers)> Read(string? text, Dictionary<string, int> known)
    {
        string[] parts = (text ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return [.. parts.Chunk(2).Select(deed => !known.TryGetValue(deed[0], out int least)
            ? throw new UsageException($"Nobody knows how to {deed[0]}, but how to {string.Join(", ", known.Keys)}.")
            : deed.Length < 2 ? throw new UsageException($"What is there to {deed[0]}?")
            : (deed[0], deed[1], least == 0 ? [] : Numbers(deed[1], least)))];
    }

    public static int[] Numbers(string text, int least)
    {
        int?[] numbers = [.. text.Split(',').Select(part => int.TryParse(part, NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : (int?)null)];
        return numbers.Length >= least && !numbers.Contains(null)
            ? [.. numbers.Select(number => number!.Value)]
            : throw new UsageException($"\"{text}\" should be {least} whole numbers with commas between.");
    }
}
