namespace Workshop.Simulator;

/// <summary>A drop-down list whose texts stand for values.</summary>
internal sealed class Choices<T>
{
    private readonly DropDown list;
    private readonly T[] values;

    /// <param name="first">What is chosen at first.</param>
    public Choices(DropDown list, T first, params (string Text, T Value)[] entries)
    {
        this.list = list;
        values = [.. entries.Select(entry => entry.Value)];
        list.Choices = [.. entries.Select(entry => entry.Text)];
        Value = first;
    }

    /// <summary>Setting it tells nobody.</summary>
    public T Value
    {
        get => values[Math.Max(0, list.Index)];
        set => list.Show(Array.IndexOf(values, value));
    }
}
