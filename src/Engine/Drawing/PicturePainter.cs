/*
 * Draws a mesh onto a Skia canvas, run by run, splitting each run wherever its quads change
 * between covering and adding light. Pictures are cached as images together with the stamp of
 * their page, so a page whose stamp has grown is converted anew when next painted. When Pages
 * announces that a page is dropped, its cached image is disposed of too.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Paints quads into memory, without window or graphics card. Too slow to play with, but the same everywhere.</summary>
internal sealed class PicturePainter : IDisposable
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly Dictionary<Page, (SKImage Image, int Stamp)> images = [];

    public PicturePainter() => App.Current.Pages.Dropping += Drop;

    public void Paint(SKCanvas canvas, Mesh mesh)
    {
        foreach (ref readonly MeshRun run in mesh.AllRuns)
        {
            ReadOnlySpan<Vertex> vertices = mesh.AllVertices.Slice(run.Start, run.Count);
            if (Image(run.Page) is not { } image)
                continue;
            using SKShader shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Smooth);
            Vector2 size = new(run.Page.Width, run.Page.Height);
            // One draw call has one blend mode, so the run is cut without reordering: quads that
            // cover, cover, add give stretches of 8 and 4 vertices.
            for (int start = 0; start < vertices.Length;)
            {
                bool adds = vertices[start..].BeginsWithLight(out int count);
                Paint(canvas, shader, vertices.Slice(start, count), size, adds);
                start += count;
            }
        }
    }

    public void Dispose()
    {
        foreach ((SKImage image, _) in images.Values)
            image.Dispose();
    }

    private void Drop(Page page)
    {
        if (images.Remove(page, out (SKImage Image, int Stamp) known))
            known.Image.Dispose();
    }

    private static void Paint(SKCanvas canvas, SKShader shader, ReadOnlySpan<Vertex> quads, Vector2 pageSize, bool adds)
    {
        int count = quads.Length / 4 * 6;
        SKPoint[] points = new SKPoint[count];
        SKPoint[] texts = new SKPoint[count];
        SKColor[] colors = new SKColor[count];
        for (int i = 0; i < count; i++)
        {
            // Six triangle points share four corners: i = 7 reads vertex 4 + Corner(1), in the
            // second quad.
            ref readonly Vertex vertex = ref quads[i / 6 * 4 + QuadIndices.Corner(i % 6)];
            // The shader counts in pixels, not shares: 0.5 on a page 256 wide becomes 128.
            Vector2 uv = vertex.Uv * pageSize;
            points[i] = new SKPoint(vertex.Position.X, vertex.Position.Y);
            texts[i] = new SKPoint(uv.X, uv.Y);
            // SKColor isn't multiplied by opacity, so (0.5, 0, 0, 0.5) becomes (1, 0, 0, 0.5).
            colors[i] = ToColor(vertex.Color.Divided(adds));
        }
        using SKVertices vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, points, texts, colors);
        using SKPaint paint = new() { Shader = shader, BlendMode = adds ? SKBlendMode.Plus : SKBlendMode.SrcOver };
        canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);
    }

    private static SKColor ToColor(Vector4 color) =>
        new(Color.ToByte(color.X), Color.ToByte(color.Y), Color.ToByte(color.Z), Color.ToByte(color.W));

    private SKImage? Image(Page page)
    {
        if (images.TryGetValue(page, out (SKImage Image, int Stamp) known) && known.Stamp == page.Stamp)
            return known.Image;
        // Null on first use, otherwise the image of an older stamp.
        known.Image?.Dispose();
        if (page.Use(SKImage.FromBitmap) is not { } image)
            return null;
        images[page] = (image, page.Stamp);
        return image;
    }
}
