using System.Globalization;
using System.Text.RegularExpressions;

namespace Game.Tools;

/// <summary>
/// What a command line says as --key value. The help text that people read also tells what is known: "--auto" stands
/// alone there, "--seed 7" wants a value.
/// </summary>
public sealed partial class Options
{
    private const int LARGEST = 8192;
    private const string SIZE = "1080x1920";

    private readonly Dictionary<string, string?> given = [];

    /// <exception cref="UsageException">An option isn't in the help text, or its value is missing.</exception>
    public Options(IReadOnlyList<string> arguments, string help)
    {
        Dictionary<string, bool> known = [];
        foreach (Match option in InHelp().Matches(help))
            known[option.Groups["name"].Value] = option.Groups["value"].Success;
        for (int i = 0; i < arguments.Count; i++)
        {
            string name = arguments[i].StartsWith("--", StringComparison.Ordinal) ? arguments[i][2..] : "";
            if (!known.TryGetValue(name, out bool wantsValue))
                throw new UsageException($"Nobody knows what to do with \"{arguments[i]}\". What is possible:\n  {help}");
            string value = wantsValue && i + 1 < arguments.Count ? arguments[i + 1] : "";
            if (wantsValue && (value == "" || value.StartsWith("--", StringComparison.Ordinal)))
                throw new UsageException($"--{name} wants a value. What is possible:\n  {help}");
            given[name] = wantsValue ? arguments[++i] : null;
        }
    }

    public string? this[string key] => given.GetValueOrDefault(key);

    /// <summary>Of --size, such as 1080x1920.</summary>
    public (int Width, int Height) Size => SizeOf(this["size"] ?? SIZE);

    /// <summary>Of --size, with commas between several.</summary>
    public IReadOnlyList<(int Width, int Height)> Sizes => [.. (this["size"] ?? SIZE).Split(',').Select(SizeOf)];

    public ulong Seed => this["seed"] is not { } text ? 0
        : ulong.TryParse(text, CultureInfo.InvariantCulture, out ulong seed) ? seed
        : throw new UsageException($"--seed wants a whole number, not \"{text}\".");

    /// <summary>Two letters, as in the names of the text tables.</summary>
    public string? Language => Choice("lang", LocailManager.Codes);

    public bool Has(string key) => given.ContainsKey(key);

    /// <summary>One of several words, in small letters or capitals.</summary>
    public string? Choice(string key, IEnumerable<string> choices) => this[key] is not { } text ? null
        : choices.FirstOrDefault(choice => choice.Equals(text, StringComparison.OrdinalIgnoreCase))
        ?? throw new UsageException($"--{key} is one of {string.Join(", ", choices)}, not \"{text}\".");

    public float Number(string key, float otherwise)
    {
        if (this[key] is not { } text)
            return otherwise;
        return float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) && number is >= 0 and < 1_000_000
            ? number
            : throw new UsageException($"--{key} wants a number from 0 up, not \"{text}\".");
    }

    /// <summary>A whole number from 1 up.</summary>
    public int Count(string key, int otherwise, int most = int.MaxValue)
    {
        if (this[key] is not { } text)
            return otherwise;
        if (int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int count) && count >= 1 && count <= most)
            return count;
        string range = most < int.MaxValue ? $"from 1 to {most}" : "above 0";
        throw new UsageException($"--{key} wants a whole number {range}, not \"{text}\".");
    }

    private static (int Width, int Height) SizeOf(string text)
    {
        string[] parts = text.Split('x');
        return parts.Length == 2 && Side(parts[0]) is { } width && Side(parts[1]) is { } height
            ? (width, height)
            : throw new UsageException($"Write the size like {SIZE}, with at most {LARGEST} for a side.");
    }

    private static int? Side(string text) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int side) && side is > 0 and <= LARGEST ? side : null;

    [GeneratedRegex(@"--(?<name>[a-z]+)(?<value> [^\s\-\[\]()][^\s]*)?")]
    private static partial Regex InHelp();
}
