namespace Game.Core.Extensions;

public static class Raycast2DExtension
{
    /// <summary>Everything of a layer under the pointer, the lowest first.</summary>
    public static List<Node> RaycastAll(this View? camera, string layerName) =>
        camera == null ? [] : Pick.All(camera.App.Input.Position, camera.App.Service<Channels>().Of(layerName));
}
