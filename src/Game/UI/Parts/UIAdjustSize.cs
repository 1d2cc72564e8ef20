/*
 * Fits this node's widgets into the bounds of the target's, on each showing or Refresh: it
 * measures at full size, shrinks, then measures again and shifts what still sticks out.
 */
namespace Game.UI.Parts;

/// <summary>Shrinks a block of widgets to the room there is, and moves it inside.</summary>
public sealed class UIAdjustSize : Component
{
    /// <summary>Its widgets are the room.</summary>
    [Required]
    public Node? mObjTargetSize;

    /// <summary>Lined up first.</summary>
    public Table? mTable;

    protected override void OnShown() => Refresh();

    public void Refresh()
    {
        if (mObjTargetSize.Live is not { } target)
            return;
        mTable?.Reposition();
        // Undoes the last shrink, which would otherwise falsify the measurement.
        Node.Scale = Vector2.One;
        Rect room = target.WidgetBounds();
        Rect content = Node.WidgetBounds(target);
        if (room.IsEmpty || content.IsEmpty)
            return;
        Vector2 fit = room.Size / content.Size;
        // Room 300x200 and content 400x200 give 0.75 and 1, so both axes take 0.75; the cap of 1
        // prevents enlarging.
        Node.Scale = new Vector2(Math.Min(1, Math.Min(fit.X, fit.Y)));
        Rect now = Node.WidgetBounds(target);
        Vector2 way = new(Inside(now.Left, now.Right, room.Left, room.Right), Inside(now.Bottom, now.Top, room.Bottom, room.Top));
        // The shift is measured in the target's space, but Position is in the parent's.
        Matrix3x2 toParent = target.MatrixTo(Node.Parent!);
        Node.Position += Vector2.TransformNormal(way, toParent);
    }

    private static float Inside(float from, float to, float roomFrom, float roomTo) =>
        from < roomFrom ? roomFrom - from : to > roomTo ? roomTo - to : 0;
}
