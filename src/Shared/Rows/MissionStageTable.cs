namespace Shared.Rows;

/// <summary>A stage that belongs to a task of the town.</summary>
public sealed class MissionStageTable : StageTableBase
{
    /// <summary>Plays before the stage.</summary>
    [RefersTo<TutorialTable>] public int tutorialStart;

    /// <summary>Plays after it.</summary>
    [RefersTo<TutorialTable>] public int tutorialEnd;
}
