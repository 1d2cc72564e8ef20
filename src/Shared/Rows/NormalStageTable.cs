namespace Shared.Rows;

/// <summary>A stage of the main road.</summary>
public sealed class NormalStageTable : StageTableBase
{
    public int tutorialStart;
    public int tutorialEnd;
    public string hintVideoLink = "";
    public int[]? starGold;
}
