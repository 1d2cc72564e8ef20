/*
 * Describes styles of automatic play as plain data: a base and its sealed kinds, told apart in
 * JSON by the "kind" property. A new kind needs its own JsonDerivedType line, or writing it as the
 * base type throws. The values are public fields, which System.Text.Json handles only when told to
 * include fields.
 */
using System.Text.Json.Serialization;

namespace Game.Simulation;

/// <summary>How the automatic player should play, as noted with a task. He doesn't follow it. The kinds are a closed list.</summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = "kind")]
[JsonDerivedType(typeof(AIPatternMixingData), "mixing")]
[JsonDerivedType(typeof(AIPatternMatchingData), "matching")]
[JsonDerivedType(typeof(AIPatternPerformSpecialData), "performSpecial")]
[JsonDerivedType(typeof(AIPatternPerformSkillData), "performSkill")]
public abstract class AIPatternSetData;

public sealed class AIPatternMixingData : AIPatternSetData
{
    public bool allMixing;
    public int blockAID;
    public int blockBID;
    public int mixPercent = 50;
}

/// <summary>
/// The defaults add up to 190, so they aren't shares of one whole.
/// </summary>
public sealed class AIPatternMatchingData : AIPatternSetData
{
    public int rainbowMatchPercent = 90;
    public int smallMatchPercent = 60;
    public int stripedMatchPercent = 30;
    public int missileMatchPercent = 10;
}

public sealed class AIPatternPerformSpecialData : AIPatternSetData
{
    public int performExplodePercent = 50;
    public int performDragingPercent = 50;
}

public sealed class AIPatternPerformSkillData : AIPatternSetData;
