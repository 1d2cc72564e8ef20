using System.Numerics;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Drawing;

// Without a graphics driver the library draws by itself, and there it knows only colours that are not yet multiplied
// by their opacity: others end in black boxes.
internal sealed unsafe partial class ScreenPainter
{
    private readonly bool isPlain = SDL_GetRendererName(renderer) == "software";
    private Vertex[] plain = [];
    private int[] triangles = [];

    private void PaintPlain(SDL_Texture* texture, ReadOnlySpan<Vertex> vertices)
    {
        if (plain.Length < vertices.Length)
        {
            plain = new Vertex[vertices.Length];
            triangles = new int[vertices.Length / 4 * 6];
        }
        for (int start = 0; start < vertices.Length;)
        {
            bool adds = vertices[start..].BeginsWithLight(out int count);
            int corners = 0;
            for (int quad = 0; quad < count; quad += 4)
            {
                PutPlain(vertices.Slice(start + quad, 4), plain.AsSpan(quad, 4), adds);
                AddTriangle(quad, quad + 1, quad + 2, ref corners);
                AddTriangle(quad, quad + 2, quad + 3, ref corners);
            }
            SDL_SetTextureBlendMode(texture, adds ? SDL_BlendMode.SDL_BLENDMODE_ADD : SDL_BlendMode.SDL_BLENDMODE_BLEND);
            fixed (Vertex* first = plain)
            fixed (int* order = triangles)
                SDL_RenderGeometry(renderer, texture, (SDL_Vertex*)first, count, order, corners);
            Calls++;
            start += count;
        }
    }

    /// <summary>On whole pixels, since neighbours would leave a seam between them elsewhere.</summary>
    private static void PutPlain(ReadOnlySpan<Vertex> quad, Span<Vertex> to, bool adds)
    {
        Vector4 fullest = default;
        for (int i = 0; i < 4; i++)
        {
            if (quad[i].Color.W >= fullest.W)
                fullest = quad[i].Color.Divided(adds);
        }
        for (int i = 0; i < 4; i++)
        {
            to[i] = quad[i];
            to[i].Position = Vector2.Round(quad[i].Position);
            // What can't be seen has no colour left, and would darken all between it and the next corner.
            to[i].Color = adds || quad[i].Color.W > 0 ? quad[i].Color.Divided(adds) : fullest with { W = 0 };
        }
    }

    /// <summary>Those without an area would confuse the library's search for rectangles.</summary>
    private void AddTriangle(int a, int b, int c, ref int corners)
    {
        Vector2 ab = plain[b].Position - plain[a].Position, ac = plain[c].Position - plain[a].Position;
        if (ab.X * ac.Y == ab.Y * ac.X)
            return;
        triangles[corners++] = a;
        triangles[corners++] = b;
        triangles[corners++] = c;
    }

    private static void MakePlain(SKBitmap pixels, SDL_Texture* texture)
    {
        using SKBitmap divided = new(pixels.Info.WithAlphaType(SKAlphaType.Unpremul));
        pixels.PeekPixels().ReadPixels(divided.Info, divided.GetPixels(), divided.RowBytes);
        SDL_UpdateTexture(texture, null, divided.GetPixels(), divided.RowBytes);
    }
}
