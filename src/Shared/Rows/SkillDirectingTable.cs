namespace Shared.Rows;

/// <summary>One step of a skill's show. Times are seconds and count only above 0.</summary>
public struct SkillDirectingTable
{
    public int index;

    /// <summary>A step that is shown behind this one.</summary>
    public int backgroundIndex;

    /// <summary>From one target's effect to the next.</summary>
    public float intervalTime;

    /// <summary>Until the skill goes on while this is still seen.</summary>
    public float nextActionTime;

    /// <summary>Until it goes.</summary>
    public float closeTime;

    /// <summary>Its template.</summary>
    [TemplatePath("characters")] public string resourcePath;
}
