namespace Engine.Particles;

/// <summary>Two ends between which each particle gets a value of its own. Written as "20,45", or "20" for just that.</summary>
public readonly record struct Between(float From, float To)
{
    public float At(float share) => From + (To - From) * share;

    public static implicit operator Between(float value) => new(value, value);

    public static Between Parse(string text)
    {
        string[] ends = text.Split(',');
        if (ends.Length > 2)
            throw new FormatException("a range has two ends");
        return new Between(Values.Number(ends[0]), Values.Number(ends[^1]));
    }
}
