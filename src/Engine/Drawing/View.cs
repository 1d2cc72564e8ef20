using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// What is seen and touched: the world as it lies around the view's node, as far as its channels go.
/// Of several shown views the one shown last is in use.
/// </summary>
public class View : Component
{
    private const float SMALLEST = 0.001f;

    private uint channels = uint.MaxValue;

    /// <summary>Half the height of the design space in the world: twice as much shows everything half as large.</summary>
    public float Size
    {
        get;
        set
        {
            field = Math.Max(value, SMALLEST);
            App.Service<DrawOrder>().LooksStamp++;
        }
    } = 1;

    /// <summary>A bit for each of the 32 channels.</summary>
    public uint Channels
    {
        get => channels;
        set
        {
            channels = value;
            App.Service<DrawOrder>().LooksStamp++;
        }
    }

    public bool Shows(Node node) => (channels & (1u << node.Channel)) != 0;

    /// <summary>From the picture, in design units around its middle, to the world.</summary>
    public Vector2 ToWorld(Vector2 design) => design * (Size / App.UNITS_PER_WORLD) + Node.WorldPosition;

    public Vector2 FromWorld(Vector2 world) => (world - Node.WorldPosition) * (App.UNITS_PER_WORLD / Size);

    protected override void OnShown() => App.Service<Views>().Add(this);
    protected override void OnHidden() => App.Service<Views>().Remove(this);
}
