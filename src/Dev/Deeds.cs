using System.Globalization;

namespace Dev;

/// <summary>What --do lists: words in turn with what each is about.</summary>
internal static class Deeds
{
    /// <summary>Reads "tap 3,3 wait 500". All of it is looked at before a stage opens, which takes its time.</summary>
    /// <param name="known">The words, each with how many numbers it needs; 0 where none are read.</param>
    public static List<(string Word, string What, int[] Numbers)> Read(string? text, Dictionary<string, int> known)
    {
        List<(string Word, string What, int[] Numbers)> deeds = [];
        foreach (string[] deed in (text ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries).Chunk(2))
        {
            if (!known.TryGetValue(deed[0], out int least))
                throw new UsageException($"Nobody knows how to {deed[0]}, but how to {string.Join(", ", known.Keys)}.");
            if (deed.Length < 2)
                throw new UsageException($"What is there to {deed[0]}?");
            deeds.Add((deed[0], deed[1], least == 0 ? [] : Numbers(deed[1], least)));
        }
        return deeds;
    }

    public static int[] Numbers(string text, int least)
    {
        int?[] numbers = [.. text.Split(',').Select(part => int.TryParse(part, NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : (int?)null)];
        return numbers.Length >= least && !numbers.Contains(null)
            ? [.. numbers.Select(number => number!.Value)]
            : throw new UsageException($"\"{text}\" should be {least} whole numbers with commas between.");
    }
}
