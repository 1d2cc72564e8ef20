namespace Shared.Rows;

/// <summary>What a bubble says, line by line.</summary>
public struct TutorialStoryTable
{
    public int index;

    /// <summary>An <see cref="Emotion"/> for each line.</summary>
    public int[]? emotion;

    /// <summary>The lines.</summary>
    [TextId, FitsInto(46, 700, 3), AsManyAs(nameof(emotion))] public int[]? stringArray;
}
