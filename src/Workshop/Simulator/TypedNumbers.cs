using System.Globalization;

namespace Workshop.Simulator;

/// <summary>Whole numbers out of what was typed. Anything else counts as 0.</summary>
internal static class TypedNumbers
{
    public static int Number(this TextInput input) => Read(input.Text);

    /// <summary>Those between commas, each once.</summary>
    public static List<int> Numbers(this TextInput input) => [.. input.Text.Split(',').Select(Read).Where(number => number != -1).Distinct()];

    private static int Read(string text) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
