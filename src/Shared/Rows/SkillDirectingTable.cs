namespace Shared.Rows;

/// <summary>One step of a skill's show. Times are seconds and count only above 0.</summary>
public struct SkillDirectingTable
{
    public int index;
    public int backgroundIndex;

    /// <summary>From one target's effect to the next.</summary>
    public float intervalTime;
    public float nextActionTime;
    public float closeTime;
    [TemplatePath("characters")] public string resourcePath;
}
