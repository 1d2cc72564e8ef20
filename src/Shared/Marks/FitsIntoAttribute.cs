namespace Shared.Marks;

/// <summary>The text, or each text of the list, is short enough in every language to be shown at its full size.</summary>
/// <param name="size">The height of the letters.</param>
[AttributeUsage(AttributeTargets.Field)]
public sealed class FitsIntoAttribute(float size, float width, int lines) : Attribute
{
    public float Size => size;
    public float Width => width;
    public int Lines => lines;
}
