namespace Shared.Rows;

/// <summary>An errand for somebody in the town.</summary>
public sealed class SubMissionTable
{
    public int index;

    /// <summary>Who asks for it.</summary>
    [RefersTo<CharacterTable>] public int provider;
    public short grade;
    [RefersTo<MissionStageTable>] public short stageId;
    public int storyIn;
    public int storyOut;
    [RefersTo<ItemTable>] public int reward;

    /// <summary>By stars.</summary>
    public int[]? count;
}
