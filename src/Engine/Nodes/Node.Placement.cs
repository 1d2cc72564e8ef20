using System.Numerics;

namespace Engine.Nodes;

/// <summary>Placement in two dimensions: y goes up, angles are degrees and turn to the left.</summary>
public sealed partial class Node
{
    private Vector2 position;
    private Vector2 scale = Vector2.One;
    private float squash = 1;
    private float rotation;
    private Matrix3x2 world = Matrix3x2.Identity;
    private bool worldIsStale = true;

    public Vector2 Position
    {
        get => position;
        set
        {
            if (position == value || !Exists)
                return;
            position = value;
            PlacementChanged();
        }
    }

    public Vector2 Scale
    {
        get => scale;
        set
        {
            if (scale == value || !Exists)
                return;
            scale = value;
            PlacementChanged();
        }
    }

    /// <summary>A further scale that is only for show, as of a pressed button: nothing is measured or laid out by it.</summary>
    public float Squash
    {
        get => squash;
        set
        {
            if (squash == value || !Exists)
                return;
            squash = value;
            PlacementChanged();
        }
    }

    public float Rotation
    {
        get => rotation;
        set
        {
            if (rotation == value || !Exists)
                return;
            rotation = value;
            PlacementChanged();
        }
    }

    public Vector2 WorldPosition
    {
        get => WorldMatrix.Translation;
        set => Position = Parent == null ? value : Parent.ToLocal(value);
    }

    public Matrix3x2 LocalMatrix
    {
        get
        {
            Matrix3x2 matrix = Matrix3x2.CreateScale(scale);
            if (rotation != 0)
                matrix *= Matrix3x2.CreateRotation(rotation * (MathF.PI / 180));
            matrix.Translation = position;
            return matrix;
        }
    }

    public Matrix3x2 WorldMatrix
    {
        get
        {
            RefreshWorld();
            return world;
        }
    }

    /// <summary>Brings <see cref="PlacementStamp"/> up to date.</summary>
    internal void RefreshWorld()
    {
        if (!worldIsStale)
            return;
        world = Parent == null ? LocalMatrix : PlacedIn(Parent.WorldMatrix);
        if (squash != 1)
            world = Matrix3x2.CreateScale(squash) * world;
        worldIsStale = false;
        PlacementStamp++;
    }

    /// <summary>Changes when the node's place in the world does; read <see cref="WorldMatrix"/> first.</summary>
    public int PlacementStamp { get; private set; }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, WorldMatrix);

    /// <summary>A node squeezed to nothing has no inside: every point then lies at its origin.</summary>
    public Vector2 ToLocal(Vector2 world) =>
        Matrix3x2.Invert(WorldMatrix, out Matrix3x2 inverse) ? Vector2.Transform(world, inverse) : Vector2.Zero;

    // Most nodes are only moved, which needs no product of matrices.
    private Matrix3x2 PlacedIn(Matrix3x2 parent)
    {
        if (rotation != 0 || scale != Vector2.One)
            return LocalMatrix * parent;
        parent.Translation = Vector2.Transform(position, parent);
        return parent;
    }

    private void ResetPlacement()
    {
        position = Vector2.Zero;
        scale = Vector2.One;
        rotation = 0;
        PlacementChanged();
    }

    private void PlaceAs(in Matrix3x2 local)
    {
        position = local.Translation;
        rotation = MathF.Atan2(local.M12, local.M11) * (180 / MathF.PI);
        float width = MathF.Sqrt(local.M11 * local.M11 + local.M12 * local.M12);
        float area = local.M11 * local.M22 - local.M12 * local.M21;
        scale = new Vector2(width, width == 0 ? 0 : area / width);
        PlacementChanged();
    }

    private void PlacementChanged()
    {
        App.PlacesChanged();
        MarkStale();
    }

    private void MarkStale()
    {
        if (worldIsStale)
            return;
        worldIsStale = true;
        for (int i = 0; i < children.Count; i++)
            children[i].MarkStale();
    }
}
