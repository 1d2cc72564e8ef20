using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>
/// The picture as a few runs of quads. Each visual keeps its own until it changes; a screen on which nothing
/// does is handed out again as it is.
/// </summary>
internal sealed class Frame
{
    private readonly App app = App.Current;
    private readonly Mesh all = new();
    private int looksSeen = -1;
    private int placesSeen = -1;
    private int fontsSeen = -1;
    private int lettersStamp;
    private float scaleSeen;
    private int viewStamp;
    private View? viewSeen;
    private Matrix3x2 toPixels;
    private ClipBox window;

    /// <summary>All quads in window pixels, from bottom to top.</summary>
    public Mesh Picture => all;

    /// <summary>Brings the picture up to date. False when it was already.</summary>
    public bool Update()
    {
        DrawOrder order = app.DrawOrder;
        order.Refresh();
        LookThrough(app.Views.Current);
        if (looksSeen == order.LooksStamp && placesSeen == app.PlacesStamp)
            return false;
        Rescale();
        // Where things only move, colours and opacities stand.
        bool haveLooksChanged = looksSeen != order.LooksStamp;
        Shade(order.InTree, haveLooksChanged);
        all.Clear();
        foreach (Visual visual in CollectionsMarshal.AsSpan(order.Sorted))
            Add(visual, haveLooksChanged);
        looksSeen = order.LooksStamp;
        placesSeen = app.PlacesStamp;
        return true;
    }

    /// <summary>What a node and those below it add to the picture.</summary>
    public Mesh PartBelow(Node node)
    {
        Mesh part = new();
        foreach (Visual visual in app.DrawOrder.Visuals)
        {
            if (visual.Node.IsBelow(node) && visual.AlphaNow > Shaded.INVISIBLE)
                part.Append(visual.Cache.Final);
        }
        return part;
    }

    private void LookThrough(View? view)
    {
        Screen screen = app.Screen;
        Vector2 origin = view?.Node.WorldPosition ?? Vector2.Zero;
        float scale = screen.Scale * App.UNITS_PER_WORLD;
        Vector2 middle = screen.Picture.Center;
        Matrix3x2 next = new(scale, 0, 0, -scale, middle.X - origin.X * scale, middle.Y + origin.Y * scale);
        if (next == toPixels && view == viewSeen)
            return;
        toPixels = next;
        viewSeen = view;
        window = new ClipBox(screen.Picture, Vector2.Zero);
        viewStamp++;
        looksSeen = -1;
    }

    // Letters are drawn for the size that they have on the screen.
    private void Rescale()
    {
        Glyphs glyphs = app.Service<Glyphs>();
        if (scaleSeen == app.Screen.Scale && fontsSeen == app.Fonts.Stamp && !glyphs.IsFull)
            return;
        glyphs.Clear();
        scaleSeen = app.Screen.Scale;
        fontsSeen = app.Fonts.Stamp;
        lettersStamp++;
    }

    private void Shade(List<Shaded> inTree, bool haveLooksChanged)
    {
        foreach (Shaded shaded in CollectionsMarshal.AsSpan(inTree))
        {
            if (haveLooksChanged)
                shaded.AlphaNow = shaded.OwnAlpha * (shaded.Above?.AlphaNow ?? 1);
            if (shaded is Panel panel)
                Clip(panel);
        }
    }

    private void Clip(Panel panel)
    {
        ClipBox clip = panel.Outer?.ClipNow ?? window;
        if (panel.Clips)
        {
            Matrix3x2 placement = panel.Node.WorldMatrix * toPixels;
            Vector2 softness = panel.Softness * MathF.Abs(placement.M11);
            clip = new ClipBox(panel.ClipArea.Through(placement), softness).Within(clip);
        }
        if (clip == panel.ClipNow)
            return;
        panel.ClipNow = clip;
        panel.ClipStamp++;
    }

    private void Add(Visual visual, bool haveLooksChanged)
    {
        if (visual.AlphaNow <= Shaded.INVISIBLE || (viewSeen != null && !viewSeen.Shows(visual.Node)))
            return;
        Visual.Cached cache = visual.Cache;
        Matrix3x2 world = visual.Node.WorldMatrix;
        Vector4 tint = haveLooksChanged || cache.Tinted == null ? TintOf(visual) : cache.Tinted.Value;
        int clipStamp = cache.Panel?.ClipStamp ?? 0;
        if (visual.HasLetters && cache.Letters != lettersStamp)
        {
            cache.Letters = lettersStamp;
            cache.ShapeIsStale = true;
        }
        if (cache.ShapeIsStale || cache.Place != visual.Node.PlacementStamp || cache.Tinted != tint
            || cache.View != viewStamp || cache.Clip != clipStamp || cache.ClippedBy != cache.Panel)
        {
            if (cache.ShapeIsStale)
            {
                cache.ShapeIsStale = false;
                cache.Shape.Clear();
                visual.Draw(cache.Shape);
            }
            cache.Place = visual.Node.PlacementStamp;
            cache.Tinted = tint;
            cache.View = viewStamp;
            cache.Clip = clipStamp;
            cache.ClippedBy = cache.Panel;
            Place(visual, world * toPixels, tint, cache.Panel?.ClipNow ?? window);
        }
        all.Append(cache.Final);
    }

    private void Place(Visual visual, Matrix3x2 placement, Vector4 tint, in ClipBox clip)
    {
        // Letters at their own size are sharpest on whole pixels.
        if (visual.HasLetters && placement.M12 == 0 && MathF.Abs(placement.M11 - scaleSeen) < 0.001f)
            placement.Translation = new Vector2(MathF.Round(placement.M31), MathF.Round(placement.M32));
        Visual.Cached cache = visual.Cache;
        cache.Final.Clear();
        Quads.Place(cache.Shape, cache.Final, placement, tint, clip);
        for (float glow = visual.Glow; glow > 0; glow--)
            Quads.Place(cache.Shape, cache.Final, placement, tint * new Vector4(new Vector3(Math.Min(glow, 1)), 0), clip);
    }

    // Multiplied by its opacity, a colour covers what is behind it; with an opacity of 0 beside it, it adds light.
    private static Vector4 TintOf(Visual visual)
    {
        Color tint = visual.HasLetters ? Color.White : visual.Tint;
        float alpha = visual.AlphaNow;
        return new Vector4(tint.R * alpha, tint.G * alpha, tint.B * alpha, visual.Additive ? 0 : alpha);
    }
}
