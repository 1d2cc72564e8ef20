namespace Shared.Rows;

/// <summary>A stage of the main road.</summary>
public sealed class NormalStageTable : StageTableBase
{
    [RefersTo<TutorialTable>] public int tutorialStart;
    [RefersTo<TutorialTable>] public int tutorialEnd;
    public string hintVideoLink = "";
    public int[]? starGold;
}
