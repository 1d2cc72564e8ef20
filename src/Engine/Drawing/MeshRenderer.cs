using System.Numerics;

namespace Engine.Drawing;

/// <summary>A generated shape of textured quads, such as the floor of a board.</summary>
public class MeshRenderer : Renderer
{
    private Vector2[] corners = [];
    private Vector2[] uvs = [];
    private string image = "";

    /// <summary>The path of the picture file that the quads show.</summary>
    [AssetPath]
    public string Image
    {
        get => image;
        set
        {
            if (image == value)
                return;
            image = value ?? "";
            Redraw();
        }
    }

    /// <summary>
    /// Takes four corners for each quad, in order around it, and their places in the picture: shares of it
    /// with the origin in the bottom left corner.
    /// </summary>
    public void SetQuads(Vector2[] corners, Vector2[] uvs)
    {
        if (corners.Length != uvs.Length || corners.Length % 4 != 0)
            throw new ArgumentException("Each quad needs four corners and as many places in the picture");
        this.corners = corners;
        this.uvs = uvs;
        Redraw();
    }

    protected internal override void Draw(Mesh mesh)
    {
        if (App.Pages.Find(image) is not { } page)
            return;
        for (int i = 0; i < corners.Length; i += 4)
        {
            Span<Vertex> quad = mesh.Quad(Grey ? page.Grey : page);
            for (int k = 0; k < 4; k++)
                quad[k] = new Vertex(corners[i + k], Color.White, new Vector2(uvs[i + k].X, 1 - uvs[i + k].Y));
        }
    }
}
