namespace Shared.Rows;

/// <summary>A helper.</summary>
public struct CharacterTable
{
    /// <summary>Highest level.</summary>
    public short upgrade;
    public int index;
    [TextId] public int name;
    [RefersTo<RequireTable>] public int require;
    public int[]? attribute;
    [RefersTo<SkillTable>] public int skill;
    [TextId] public int storyDesc;
    [TextId] public int[]? profileDesc;
    public string story;
    public string standPath;
}
