namespace Shared.Rows;

/// <summary>A harder version of a normal stage.</summary>
public sealed class HardStageTable : StageTableBase
{
    public int[]? starGold;
    public string hintVideoLink = "";
}
