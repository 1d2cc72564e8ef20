using System.Globalization;

namespace Game.Analytics;

/// <summary>One thing that an event says: a whole number or a text.</summary>
public readonly record struct LogData
{
    private readonly long number;
    private readonly string? text;

    private LogData(long number, string? text)
    {
        this.number = number;
        this.text = text;
    }

    public static implicit operator LogData(long number) => new(number, text: null);
    public static implicit operator LogData(string text) => new(0, text);

    /// <summary>Texts stand in quotes, so that a number and its text can be told apart.</summary>
    public override string ToString() => text == null ? number.ToString(CultureInfo.InvariantCulture) : $"\"{text}\"";
}
