namespace Shared.Rows;

/// <summary>A step of a tour.</summary>
public struct TutorialStepTable
{
    /// <summary>1 a scene, 2 a bubble, 3 a page.</summary>
    public short type;
    public int index;

    /// <summary>The group of the scene, or the row of the bubble or page.</summary>
    public int dialogue;
}
