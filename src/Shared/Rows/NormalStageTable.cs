namespace Shared.Rows;

/// <summary>A stage of the main road.</summary>
public sealed class NormalStageTable : StageTableBase
{
    /// <summary>Plays before the stage.</summary>
    [RefersTo<TutorialTable>] public int tutorialStart;

    /// <summary>Plays after it.</summary>
    [RefersTo<TutorialTable>] public int tutorialEnd;

    /// <summary>A film that shows how; empty for none.</summary>
    public string hintVideoLink = "";

    /// <summary>Coins for the first, second and third star, each once.</summary>
    public int[]? starGold;
}
