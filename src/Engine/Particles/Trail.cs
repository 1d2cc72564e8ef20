/*
 * Draws a ribbon through the node's recent world positions. OnLateFrame adds one print per call to
 * the footprints, which drop those that are too old, and Draw joins the prints into quads from the
 * newest to the oldest. Showing the component starts with an empty way.
 */
using System.Numerics;

namespace Engine.Particles;

/// <summary>A ribbon along the way that the node came. Its bright end is at the node.</summary>
public sealed class Trail : Renderer
{
    private Footprints footprints = new(0);

    [SpriteName]
    public string Image = "trail";

    /// <summary>Seconds until the end of the ribbon catches up.</summary>
    public float Length = 0.3f;

    /// <summary>Units across.</summary>
    public float Width = 40;

    /// <summary>From the node (0) to the far end (1).</summary>
    public Curve WidthAlong = new((0, 1), (1, 0.2f));

    private double Now => App.Now(Node.NearestClock);

    protected internal override bool Idle => App.IsHeadless || footprints.Count < 2;

    /// <summary>Forgets the way, so that a jump to another place draws no line.</summary>
    public void Clear()
    {
        footprints.Clear();
        Redraw();
    }

    protected override void OnShown()
    {
        // Length is read here for how long prints are kept; Draw reads it anew for the fading, so
        // a later change reaches only that half until the next showing.
        footprints = new Footprints(Length);
        Redraw();
    }

    protected override void OnLateFrame()
    {
        Vector2 here = Node.WorldPosition;
        // With the oldest and newest print both here, the ribbon has caught up and needs no
        // redraw.
        bool rests = footprints.Count > 0 && footprints[0].Place == here && footprints[footprints.Count - 1].Place == here;
        footprints.Add(Now, here);
        if (!rests)
            Redraw();
    }

    protected internal override void Draw(Mesh mesh)
    {
        if (footprints.Count < 2 || App.Assets.Sprite(Image) is not { } picture || SpriteShapes.Page(App, picture, Grey) is not { } page)
            return;
        Rect uv = SpriteShapes.Uv(page, picture.Rect);
        double now = Now;
        Edge last = default;
        for (int i = footprints.Count - 1; i >= 0; i--)
        {
            Vector2 place = Node.ToLocal(footprints[i].Place);
            Vector2 before = footprints[Math.Max(0, i - 1)].Place, after = footprints[Math.Min(footprints.Count - 1, i + 1)].Place;
            // The direction comes from the neighbours on both sides, or from the print itself at
            // an end. Without any movement there is none, and normalizing zero would give NaN.
            Vector2 step = Node.ToLocal(before) - Node.ToLocal(after);
            if (step == Vector2.Zero)
                continue;
            // At a Length of 0.3 a print 0.15 seconds old gets 0.5, the middle of the picture. The
            // clamp is for the one older print that Footprints keeps.
            float share = Math.Clamp((float)(now - footprints[i].Time) / Length, 0, 1);
            Vector2 across = Vector2.Normalize(new Vector2(-step.Y, step.X)) * (Width / 2 * WidthAlong.At(share));
            float u = uv.X + uv.Width * (1 - share);
            var edge = new Edge(
                new Vertex(place + across, Color.White, new Vector2(u, uv.Y)),
                new Vertex(place - across, Color.White, new Vector2(u, uv.Y + uv.Height)));
            // The first edge has no partner yet; each later one closes a quad with the edge before
            // it.
            if (last.IsSet)
            {
                Span<Vertex> quad = mesh.Quad(page);
                (quad[0], quad[1], quad[2], quad[3]) = (last.Left, edge.Left, edge.Right, last.Right);
            }
            last = edge;
        }
    }

    private readonly record struct Edge(Vertex Left, Vertex Right)
    {
        public bool IsSet => Left.Color != default;
    }
}
