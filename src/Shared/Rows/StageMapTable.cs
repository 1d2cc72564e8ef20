namespace Shared.Rows;

/// <summary>The boards of a stage, one for each phase.</summary>
public struct StageMapTable
{
    /// <summary>Nothing reads it: the next board always comes from the right.</summary>
    public PhaseWayType phaseWay;
    public int index;

    /// <summary>Nothing reads it: stages are called by their number.</summary>
    [TextId] public int name;

    /// <summary>1 announces a boss.</summary>
    public int bossStage;

    /// <summary>The picture behind the board.</summary>
    [Picture] public string backdrop;

    /// <summary>Helpers with such a skill wear a crown before the stage.</summary>
    public SkillActionType[]? recommendSkill;

    /// <summary>Level files in the order of the phases.</summary>
    [LevelId] public int[]? mapId;
}
