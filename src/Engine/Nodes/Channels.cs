namespace Engine.Nodes;

/// <summary>The names of the channels; a new name takes the next free number.</summary>
public sealed class Channels
{
    private const int MOST = 32;

    private readonly List<string> names = ["default"];

    public int Of(string name)
    {
        if (int.TryParse(name, out int number) && number is >= 0 and < MOST)
            return number;
        int at = names.FindIndex(known => known.Equals(name, StringComparison.OrdinalIgnoreCase));
        if (at >= 0)
            return at;
        if (names.Count == MOST)
            throw new InvalidOperationException($"There are no more than {MOST} channels");
        names.Add(name);
        return names.Count - 1;
    }
}
