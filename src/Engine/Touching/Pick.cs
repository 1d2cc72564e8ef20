using System.Numerics;

namespace Engine.Touching;

/// <summary>Searches by place.</summary>
public static class Pick
{
    /// <summary>Every node of a channel with a <see cref="HitArea"/> under a point of the world, lowest first.</summary>
    public static List<Node> All(Vector2 world, int channel) =>
        [.. App.Current.Service<HitAreas>().At(world, channel).Select(hit => hit.Node)];
}
