namespace Shared.Rows;

/// <summary>A stage that belongs to a task of the town.</summary>
public sealed class MissionStageTable : StageTableBase
{
    public int tutorialStart;
    public int tutorialEnd;
}
