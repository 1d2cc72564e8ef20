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

    /// <summary>The figure that plays him in scenes.</summary>
    [TemplatePath("ui/prefabs/characters/story")] public string story;

    /// <summary>What the names of his drawings begin with.</summary>
    public string standPath;
}
