using System.Text.Json.Serialization;

namespace Game.Simulation;

/// <summary>A habit of the automatic player, as stored with a task. The kinds are a closed list.</summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = "kind")]
[JsonDerivedType(typeof(AIPatternMixingData), "mixing")]
[JsonDerivedType(typeof(AIPatternMatchingData), "matching")]
[JsonDerivedType(typeof(AIPatternPerformSpecialData), "performSpecial")]
[JsonDerivedType(typeof(AIPatternPerformSkillData), "performSkill")]
public abstract class AIPatternSetData;

/// <summary>How often two blocks are mixed.</summary>
public sealed class AIPatternMixingData : AIPatternSetData
{
    public bool allMixing;
    public int blockAID;
    public int blockBID;
    public int mixPercent = 50;
}

/// <summary>How often each kind of match is taken.</summary>
public sealed class AIPatternMatchingData : AIPatternSetData
{
    public int rainbowMatchPercent = 90;
    public int smallMatchPercent = 60;
    public int stripedMatchPercent = 30;
    public int missileMatchPercent = 10;
}

/// <summary>How often special blocks are tapped or dragged.</summary>
public sealed class AIPatternPerformSpecialData : AIPatternSetData
{
    public int performExplodePercent = 50;
    public int performDragingPercent = 50;
}

public sealed class AIPatternPerformSkillData : AIPatternSetData;
