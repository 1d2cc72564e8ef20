using System.Numerics;

namespace Engine.Touching;

/// <summary>All shown areas, and which of them lie on which.</summary>
internal sealed class HitAreas
{
    private readonly App app = App.Current;
    private readonly List<HitArea> shown = [];

    public void Add(HitArea area)
    {
        area.ListIndex = shown.Count;
        area.ShownSince = app.Now(Clock.Wall);
        shown.Add(area);
    }

    public void Remove(HitArea area)
    {
        if (area.ListIndex < 0)
            return;
        var last = shown[^1];
        shown[area.ListIndex] = last;
        last.ListIndex = area.ListIndex;
        shown.RemoveAt(shown.Count - 1);
        area.ListIndex = -1;
    }

    /// <summary>Every enabled area of a channel under a point, lowest first.</summary>
    public List<HitArea> At(Vector2 world, int channel)
    {
        List<HitArea> hits = [];
        foreach (var area in shown)
        {
            if (area.Node.Channel == channel && Takes(area, world))
                hits.Add(area);
        }
        Sort(hits);
        return hits;
    }

    /// <summary>What a press at a point goes to.</summary>
    /// <param name="sure">Counts as lying under the point; a pressed button may have shrunk away from it.</param>
    /// <param name="fadingSince">What was shown since then counts although it can't be seen yet.</param>
    public TouchArea? TopAt(Vector2 world, TouchArea? sure = null, double fadingSince = double.PositiveInfinity)
    {
        List<HitArea> hits = [];
        foreach (var area in shown)
        {
            if (area == sure || area is TouchArea && app.Views.Shows(area.Node) && Takes(area, world, mayFade: area.ShownSince >= fadingSince))
                hits.Add(area);
        }
        Sort(hits);
        return hits.Count > 0 ? (TouchArea)hits[^1] : null;
    }

    private static bool Takes(HitArea area, Vector2 world, bool mayFade = false) =>
        area.Enabled && area.Contains(world) && (mayFade || !IsFaded(area.Node)) && !IsCut(area.Node, world);

    private void Sort(List<HitArea> hits)
    {
        if (hits.Count < 2)
            return;
        var heights = hits.ToDictionary(hit => hit, Height);
        hits.Sort((a, b) => heights[a].CompareTo(heights[b]));
    }

    /// <summary>
    /// The place in the picture from bottom to top. An area whose node shows nothing itself lies right below
    /// the lowest thing that its children show; without any, right above what it stands on.
    /// </summary>
    private (float Picture, int Tree) Height(HitArea area)
    {
        var visuals = app.DrawOrder.Visuals;
        int own = -1, below = -1, above = -1;
        for (int i = 0; i < visuals.Count && own < 0; i++)
        {
            var node = visuals[i].Node;
            if (node == area.Node)
                own = i;
            else if (below < 0 && node.IsBelow(area.Node))
                below = i;
            else if (area.Node.IsBelow(node))
                above = i;
        }
        float picture = own >= 0 ? own : below >= 0 ? below - 0.5f : above + 0.5f;
        return (picture, area.Node.Id);
    }

    private static bool IsFaded(Node node) => node.Get<Shaded>(Search.Above) is { IsVisible: false };

    private static bool IsCut(Node node, Vector2 world) => node.Get<Panel>(Search.Above) is { } panel && panel.Hides(world);
}
