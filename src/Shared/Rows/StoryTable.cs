namespace Shared.Rows;

/// <summary>A line of a story. Lines of one group make a scene, in the order of their keys.</summary>
public struct StoryTable
{
    public Fade fade;

    /// <summary>Of who stands on the left.</summary>
    public Emotion leftEmotion;

    /// <summary>Of who stands on the right.</summary>
    public Emotion rightEmotion;

    /// <summary>Who speaks.</summary>
    public Direction direction;

    /// <summary>1 lets the speakers enter before the line; 2 lets them leave after it, which ends the scene.</summary>
    public short inActing;

    /// <summary>Nothing reads it.</summary>
    public short type;

    /// <summary>Where it plays: 0 whatever lies behind, 1 the narrator, 2 the street, 3 the storm.</summary>
    public short title;

    /// <summary>The scene.</summary>
    public int group;
    public int index;

    /// <summary>Nobody stands on a side whose number is no character.</summary>
    [RefersTo<CharacterTable>] public int leftChar, rightChar;

    /// <summary>What is said.</summary>
    [TextId, FitsInto(56, 860, 3)] public int script;

    /// <summary>Played as the line begins; 0 for none.</summary>
    [RefersTo<SoundData>] public int sound;

    /// <summary>Seconds.</summary>
    public float fadeTime;
}
