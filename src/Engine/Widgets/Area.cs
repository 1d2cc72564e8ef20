namespace Engine.Widgets;

/// <summary>A rectangle without looks: room in a table, or something to touch.</summary>
public class Area : Widget
{
    protected internal override void Draw(Mesh mesh) { }
}
