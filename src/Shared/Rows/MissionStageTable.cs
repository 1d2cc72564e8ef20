namespace Shared.Rows;

/// <summary>A stage that belongs to a task of the town.</summary>
public sealed class MissionStageTable : StageTableBase
{
    [RefersTo<TutorialTable>] public int tutorialStart;
    [RefersTo<TutorialTable>] public int tutorialEnd;
}
