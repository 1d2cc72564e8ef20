namespace Shared.Rows;

/// <summary>A helper.</summary>
public struct CharacterTable
{
    /// <summary>Highest level.</summary>
    public short upgrade;
    public int index;
    [TextId] public int name;

    /// <summary>What each level costs.</summary>
    [RefersTo<RequireTable>] public int require;

    /// <summary>The blocks that he likes. He hits a boss harder who minds one of them.</summary>
    [RefersTo<BlockData>] public int[]? attribute;

    /// <summary>What he does in a stage. Who has none stays in the town.</summary>
    [RefersTo<SkillTable>] public int skill;

    /// <summary>What his page tells of him.</summary>
    [TextId] public int storyDesc;

    /// <summary>The lines below his name on that page.</summary>
    [TextId] public int[]? profileDesc;

    /// <summary>The figure that plays him in scenes.</summary>
    [TemplatePath("ui/prefabs/characters/story")] public string story;

    /// <summary>What the names of his drawings begin with.</summary>
    public string standPath;
}
