namespace Shared.Rows;

/// <summary>An errand for somebody in the town.</summary>
public sealed class SubMissionTable
{
    public int index;

    /// <summary>Who asks for it.</summary>
    [RefersTo<CharacterTable>] public int provider;

    /// <summary>Nothing reads it.</summary>
    public short grade;

    /// <summary>Where it is done.</summary>
    [RefersTo<MissionStageTable>] public short stageId;

    /// <summary>Nothing reads it: errands are asked for without a scene.</summary>
    public int storyIn;

    /// <summary>Nothing reads it either.</summary>
    public int storyOut;

    /// <summary>What each star brings.</summary>
    [RefersTo<ItemTable>] public int reward;

    /// <summary>By stars.</summary>
    public int[]? count;
}
