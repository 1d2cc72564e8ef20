namespace Shared.Rows;

/// <summary>The boards of a stage, one for each phase.</summary>
public struct StageMapTable
{
    public PhaseWayType phaseWay;
    public int index;
    [TextId] public int name;
    public int bossStage;

    /// <summary>The picture behind the board.</summary>
    [Picture] public string backdrop;
    public SkillActionType[]? recommendSkill;

    /// <summary>Level files in the order of the phases.</summary>
    [LevelId] public int[]? mapId;
}
