namespace Content;

/// <summary>A name in which one star may stand for any text.</summary>
public readonly record struct NamePattern(string Text)
{
    public bool IsOpen => Text.Contains('*');

    /// <summary>What the star stands for in a name; null when the name doesn't fit.</summary>
    public string? Match(string name)
    {
        int star = Text.IndexOf('*');
        if (star < 0)
            return name == Text ? "" : null;
        string before = Text[..star], after = Text[(star + 1)..];
        bool fits = name.Length >= before.Length + after.Length
            && name.StartsWith(before, StringComparison.Ordinal) && name.EndsWith(after, StringComparison.Ordinal);
        return fits ? name[before.Length..^after.Length] : null;
    }

    public string With(string star) => Text.Replace("*", star);
}
