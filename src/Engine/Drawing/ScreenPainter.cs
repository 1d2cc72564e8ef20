using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Drawing;

/// <summary>Hands quads to the graphics card, in one call for each run that shares a page.</summary>
internal sealed unsafe partial class ScreenPainter(SDL_Renderer* renderer) : IDisposable
{
    /// <summary>Frames.</summary>
    private const int LATELY = 1200;
    private const int LONG_AGO = 3 * LATELY;

    private readonly Dictionary<Page, Texture> textures = [];
    private readonly QuadIndices indices = new();
    private long frame;

    /// <summary>How many calls the last picture took.</summary>
    public int Calls { get; private set; }

    /// <param name="mesh">Quads in window pixels.</param>
    /// <param name="scale">Pixels for a design unit: far larger pictures are drawn from a reduced copy.</param>
    public void Paint(Mesh mesh, float scale)
    {
        frame++;
        Calls = 0;
        ReadOnlySpan<MeshRun> runs = mesh.AllRuns;
        ReadOnlySpan<int> corners = indices.For(mesh.Quads);
        fixed (Vertex* vertices = mesh.Vertices)
        fixed (int* first = corners)
        {
            for (int i = 0; i < runs.Length; i++)
            {
                SDL_Texture* texture = Find(runs[i].Page, scale);
                if (texture == null)
                    continue;
                if (isPlain)
                {
                    PaintPlain(texture, mesh.AllVertices.Slice(runs[i].Start, runs[i].Count));
                    continue;
                }
                SDL_RenderGeometry(
                    renderer, texture, (SDL_Vertex*)(vertices + runs[i].Start), runs[i].Count, first, runs[i].Count / 4 * 6);
                Calls++;
            }
        }
    }

    /// <summary>The page's copy on the card, brought there if need be.</summary>
    internal SDL_Texture* Find(Page page, float scale)
    {
        float reduction = page.ReductionFor(scale);
        ref Texture? texture = ref CollectionsMarshal.GetValueRefOrAddDefault(textures, page, out _);
        // Writing into a picture that earlier frames still draw from would wait for all of them: a changed page gets a new one.
        if (texture == null || texture.Reduction != reduction || texture.Stamp != page.Stamp)
        {
            if (texture != null)
                SDL_DestroyTexture(texture.Handle);
            texture = Bring(page, reduction);
        }
        texture.LastUse = frame;
        return texture.Handle;
    }

    /// <summary>Whether the page has a copy on the card.</summary>
    public bool Holds(Page page) => textures.ContainsKey(page);

    public void Drop(Page page)
    {
        if (textures.Remove(page, out Texture? texture))
            SDL_DestroyTexture(texture.Handle);
    }

    /// <summary>Lets go of what hasn't been drawn lately.</summary>
    public void Trim() => DropUnused(LATELY, page => false);

    /// <summary>Lets go of what isn't in the last picture.</summary>
    /// <param name="isNeeded">What stays all the same.</param>
    public void KeepShown(Predicate<Page> isNeeded) => DropUnused(1, isNeeded);

    /// <summary>
    /// Lets go, now and then, of what closed windows have left behind. Players often come back to one soon, but letters
    /// come and go with the size of the game's window.
    /// </summary>
    /// <returns>Whether there was any.</returns>
    public bool Tidy(Predicate<Page> isNeeded)
    {
        if (frame % LATELY != 0)
            return false;
        int before = textures.Count;
        DropUnused(LATELY, page => !page.IsOwn);
        DropUnused(LONG_AGO, isNeeded);
        return textures.Count < before;
    }

    public void Dispose()
    {
        foreach (Texture texture in textures.Values)
            SDL_DestroyTexture(texture.Handle);
        textures.Clear();
    }

    private void DropUnused(int frames, Predicate<Page> isNeeded)
    {
        foreach ((Page page, Texture texture) in textures)
        {
            if (frame - texture.LastUse < frames || isNeeded(page))
                continue;
            SDL_DestroyTexture(texture.Handle);
            textures.Remove(page);
        }
    }

    // Apart from the search, which would otherwise pay for the closure in every run of every picture.
    private Texture Bring(Page page, float reduction) => new()
    {
        Handle = (SDL_Texture*)page.Use(pixels => (nint)Upload(pixels, reduction)),
        Reduction = reduction,
        Stamp = page.Stamp,
    };

    private SDL_Texture* Upload(SKBitmap pixels, float reduction)
    {
        SKBitmap reduced = pixels;
        // Not at once, since each pixel is made from four at most.
        for (float left = reduction; left < 1; left *= 2)
        {
            float step = Math.Max(left, 0.5f);
            SKBitmap smaller = new(PageImages.Format(SizeOf(reduced.Width, step), SizeOf(reduced.Height, step)));
            reduced.ScalePixels(smaller, new SKSamplingOptions(SKFilterMode.Linear));
            if (reduced != pixels)
                reduced.Dispose();
            reduced = smaller;
        }
        SDL_Texture* texture = SDL_CreateTexture(
            renderer, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, SDL_TextureAccess.SDL_TEXTUREACCESS_STATIC, reduced.Width, reduced.Height);
        if (texture == null)
        {
            Log.Error($"No room for a picture of {reduced.Width}×{reduced.Height} on the graphics card: {SDL_GetError()}");
            return null;
        }
        SDL_SetTextureBlendMode(texture, SDL_BlendMode.SDL_BLENDMODE_BLEND_PREMULTIPLIED);
        SDL_SetTextureScaleMode(texture, SDL_ScaleMode.SDL_SCALEMODE_LINEAR);
        if (isPlain)
            MakePlain(reduced, texture);
        else
            SDL_UpdateTexture(texture, null, reduced.GetPixels(), reduced.RowBytes);
        if (reduced != pixels)
            reduced.Dispose();
        return texture;
    }

    private static int SizeOf(int side, float reduction) => Math.Max(1, (int)MathF.Round(side * reduction));

    private sealed class Texture
    {
        public SDL_Texture* Handle;
        public float Reduction;
        public int Stamp;
        public long LastUse;
    }
}
