namespace Shared.Rows;

/// <summary>A repair. The key is the theme and the number of the step.</summary>
public struct FloorStepTable
{
    public int index;
    [TextId] public int name;

    /// <summary>The furniture that it belongs to.</summary>
    [RefersTo<FloorTable>] public int theme;
}
