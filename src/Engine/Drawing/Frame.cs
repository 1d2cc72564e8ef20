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
        // Where things only move, colours and opacities stand.
        bool haveLooksChanged = Rescale() || looksSeen != order.LooksStamp;
        if (haveLooksChanged)
            Shade(order.InTree);
        foreach (Panel panel in CollectionsMarshal.AsSpan(order.Panels))
            Clip(panel);
        if (haveLooksChanged || !MoveAll(order.Sorted))
        {
            all.Clear();
            foreach (Visual visual in CollectionsMarshal.AsSpan(order.Sorted))
                Add(visual, haveLooksChanged);
        }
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
                part.Append(Kept(visual));
        }
        return part;
    }

    private void LookThrough(View? view)
    {
        Screen screen = app.Screen;
        Vector2 origin = view?.Node.WorldPosition ?? Vector2.Zero;
        float scale = screen.Scale * App.UNITS_PER_WORLD / (view?.Size ?? 1);
        Vector2 middle = screen.Picture.Center;
        Matrix3x2 next = new(scale, 0, 0, -scale, middle.X - origin.X * scale, middle.Y + origin.Y * scale);
        if (next == toPixels && view == viewSeen)
            return;
        toPixels = next;
        viewSeen = view;
        window = new ClipBox(Vector2.Zero, screen.Window, Vector2.Zero, Vector2.Zero);
        viewStamp++;
        looksSeen = -1;
    }

    // Letters are drawn for the size that they have on the screen.
    private bool Rescale()
    {
        Glyphs glyphs = app.Service<Glyphs>();
        if (scaleSeen == app.Screen.Scale && fontsSeen == app.Fonts.Stamp && !glyphs.IsFull)
            return false;
        glyphs.Clear();
        scaleSeen = app.Screen.Scale;
        fontsSeen = app.Fonts.Stamp;
        lettersStamp++;
        return true;
    }

    private static void Shade(List<Shaded> inTree)
    {
        foreach (Shaded shaded in CollectionsMarshal.AsSpan(inTree))
            shaded.AlphaNow = shaded.OwnAlpha * (shaded.Above?.AlphaNow ?? 1);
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

    /// <summary>
    /// Writes the new places into the picture as it is. False when that isn't enough, since something has been cut
    /// or is no longer.
    /// </summary>
    private bool MoveAll(List<Visual> visuals)
    {
        foreach (Visual visual in CollectionsMarshal.AsSpan(visuals))
        {
            Visual.Cached cache = visual.Cache;
            if (cache.Start < 0)
                continue;
            visual.Node.RefreshWorld();
            if (cache.Clip != (cache.Panel?.ClipStamp ?? 0))
                return false;
            if (cache.Place == visual.Node.PlacementStamp)
                continue;
            cache.IsKept = false;
            if (!cache.IsWhole || !Quads.Move(cache.Shape, all, cache.Start, PlacementOf(visual), ClipOf(cache)))
                return false;
            cache.Place = visual.Node.PlacementStamp;
        }
        return true;
    }

    private void Add(Visual visual, bool haveLooksChanged)
    {
        Visual.Cached cache = visual.Cache;
        cache.Start = -1;
        if (visual.AlphaNow <= Shaded.INVISIBLE || (viewSeen != null && !viewSeen.Shows(visual.Node)))
            return;
        cache.Start = all.Count;
        visual.Node.RefreshWorld();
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
            // What moves now will probably move on, so there is nothing worth keeping.
            cache.IsKept = false;
            Place(visual, all);
        }
        else
        {
            all.Append(Kept(visual));
        }
        cache.IsWhole = visual.Glow <= 0 && all.Count - cache.Start == cache.Shape.Count;
    }

    /// <summary>The quads of a visual that stands still, worked out once.</summary>
    private Mesh Kept(Visual visual)
    {
        Visual.Cached cache = visual.Cache;
        if (!cache.IsKept)
        {
            cache.IsKept = true;
            cache.Final.Clear();
            Place(visual, cache.Final);
        }
        return cache.Final;
    }

    private void Place(Visual visual, Mesh to)
    {
        Visual.Cached cache = visual.Cache;
        Matrix3x2 placement = PlacementOf(visual);
        Vector4 tint = cache.Tinted ?? TintOf(visual);
        ClipBox clip = ClipOf(cache);
        Quads.Place(cache.Shape, to, placement, tint, clip);
        for (float glow = visual.Glow; glow > 0; glow--)
            Quads.Place(cache.Shape, to, placement, tint * new Vector4(new Vector3(Math.Min(glow, 1)), 0), clip);
    }

    private ClipBox ClipOf(Visual.Cached cache) => cache.Panel == null ? window : cache.Panel.ClipNow;

    private Matrix3x2 PlacementOf(Visual visual)
    {
        Matrix3x2 placement = visual.Node.WorldMatrix * toPixels;
        // Letters at their own size are sharpest on whole pixels.
        if (visual.HasLetters && placement.M12 == 0 && MathF.Abs(placement.M11 - scaleSeen) < 0.001f)
            placement.Translation = Vector2.Round(placement.Translation);
        return placement;
    }

    // Multiplied by its opacity, a colour covers what is behind it; with an opacity of 0 beside it, it adds light.
    private static Vector4 TintOf(Visual visual)
    {
        Color tint = visual.HasLetters ? Color.White : visual.Tint;
        float alpha = visual.AlphaNow;
        return new Vector4(tint.R * alpha, tint.G * alpha, tint.B * alpha, visual.Additive ? 0 : alpha);
    }
}
