using System.Numerics;

namespace Engine.Touching;

/// <summary>A finger or mouse button from going down to coming up. Places are in the world.</summary>
public sealed class Press
{
    /// <summary>Design units that a finger may stray before its press becomes a drag.</summary>
    public const float LONGEST_CLICK = 12;

    private readonly List<Vector2> way;

    internal Press(in RawEvent down, Vector2 position, TouchArea? area)
    {
        way = [position];
        Finger = down.Finger;
        Button = down.Button;
        Start = Position = position;
        Area = area;
        Dragger = FindDragger(area?.Node);
    }

    public int Finger { get; }
    public PointerButton Button { get; }
    public Vector2 Start { get; }
    public Vector2 Position { get; private set; }

    /// <summary>The way in this frame.</summary>
    public Vector2 Delta { get; private set; }

    /// <summary>
    /// Where it was when this frame began and every place that was reported since, up to <see cref="Position"/>.
    /// A fast finger crosses several things between two of them.
    /// </summary>
    public IReadOnlyList<Vector2> Way => way;

    public bool IsDrag { get; private set; }

    /// <summary>Whether letting go clicks: not after a drag, nor when the press did something else already.</summary>
    public bool CanClick { get; private set; } = true;

    /// <summary>What was pressed; none when nothing of the interface lies there.</summary>
    public TouchArea? Area { get; }

    /// <summary>What the drag moves: the pressed area or one around it.</summary>
    internal TouchArea? Dragger { get; }

    /// <summary>Takes the click away, as when the press caught a list that was flying past.</summary>
    public void Use() => CanClick = false;

    internal void MoveTo(Vector2 position)
    {
        Delta = position - Position;
        Position = position;
        PassBy(position);
    }

    /// <summary>Takes note of a place on the way to another.</summary>
    internal void PassBy(Vector2 place)
    {
        way.Add(place);
        if (!IsFar(place))
            return;
        IsDrag = true;
        Use();
    }

    internal bool IsFar(Vector2 position) => Vector2.Distance(Start, position) * App.UNITS_PER_WORLD >= LONGEST_CLICK;

    internal void Rest()
    {
        Delta = Vector2.Zero;
        way.Clear();
        way.Add(Position);
    }

    internal static TouchArea? FindDragger(Node? from)
    {
        for (var node = from; node != null; node = node.Parent)
        {
            for (int i = 0; i < node.Components.Count; i++)
            {
                if (node.Components[i] is TouchArea { Enabled: true, TakesDrags: true } area)
                    return area;
            }
        }
        return null;
    }
}
