namespace Shared.Rows;

/// <summary>A harder version of a normal stage.</summary>
public sealed class HardStageTable : StageTableBase
{
    /// <summary>Coins for new stars, the first entry for the first of them.</summary>
    public int[]? starGold;

    /// <summary>A film that shows how; empty for none.</summary>
    public string hintVideoLink = "";
}
