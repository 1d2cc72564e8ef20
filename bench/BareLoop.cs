using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Bench;

/// <summary>What a program without an engine would do: two textures, two arrays of corners, two calls a frame.</summary>
internal sealed unsafe class BareLoop : IDisposable
{
    private const float SCALE = 0.5f;

    private readonly SDL_Window* window;
    private readonly SDL_Renderer* renderer;
    private readonly SDL_Texture* pieces;
    private readonly SDL_Texture* letters;
    private readonly SDL_Vertex[] sprites;
    private readonly SDL_Vertex[] text;
    private readonly int[] indices;
    private readonly Vector2 middle;

    public BareLoop(int width, int height, int spriteCount, int letterCount)
    {
        middle = new Vector2(width, height) / 2;
        window = SDL_CreateWindow("bare", width, height, 0);
        renderer = SDL_CreateRenderer(window, (byte*)null);
        pieces = MakeTexture(1024);
        letters = MakeTexture(2048);
        sprites = new SDL_Vertex[spriteCount * 4];
        text = new SDL_Vertex[letterCount * 4];
        indices = new int[Math.Max(spriteCount, letterCount) * 6];
        for (int i = 0; i < indices.Length; i++)
            indices[i] = i / 6 * 4 + (i % 6) switch { 0 or 3 => 0, 1 => 1, 2 or 4 => 2, _ => 3 };
        for (int i = 0; i < letterCount; i++)
            Put(text, i, middle + new Vector2(i % 40 * 7 - 140, 200 + i / 40 * 15), new Vector2(8, 12), 0.01f);
    }

    public void Draw(Func<int, Vector2> place, Vector2 shift)
    {
        for (int i = 0; i < sprites.Length / 4; i++)
        {
            Vector2 at = place(i) + shift;
            Put(sprites, i, middle + new Vector2(at.X, -at.Y) * SCALE - new Vector2(5, 5), new Vector2(10, 10), 0.12f);
        }
        SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
        SDL_RenderClear(renderer);
        Submit(pieces, sprites);
        Submit(letters, text);
        SDL_RenderPresent(renderer);
    }

    public void Dispose()
    {
        SDL_DestroyRenderer(renderer);
        SDL_DestroyWindow(window);
    }

    private void Submit(SDL_Texture* texture, SDL_Vertex[] vertices)
    {
        fixed (SDL_Vertex* first = vertices)
        fixed (int* corners = indices)
            SDL_RenderGeometry(renderer, texture, first, vertices.Length, corners, vertices.Length / 4 * 6);
    }

    private static void Put(SDL_Vertex[] quads, int index, Vector2 corner, Vector2 size, float part)
    {
        for (int k = 0; k < 4; k++)
        {
            float right = k is 1 or 2 ? 1 : 0;
            float down = k >= 2 ? 1 : 0;
            quads[index * 4 + k] = new SDL_Vertex
            {
                position = new SDL_FPoint { x = corner.X + size.X * right, y = corner.Y + size.Y * down },
                color = new SDL_FColor { r = 1, g = 1, b = 1, a = 1 },
                tex_coord = new SDL_FPoint { x = part * right, y = part * down },
            };
        }
    }

    private SDL_Texture* MakeTexture(int size)
    {
        SDL_Texture* texture = SDL_CreateTexture(
            renderer, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, SDL_TextureAccess.SDL_TEXTUREACCESS_STATIC, size, size);
        byte[] white = new byte[size * size * 4];
        white.AsSpan().Fill(255);
        fixed (byte* pixels = white)
            SDL_UpdateTexture(texture, null, (nint)pixels, size * 4);
        SDL_SetTextureBlendMode(texture, SDL_BlendMode.SDL_BLENDMODE_BLEND_PREMULTIPLIED);
        return texture;
    }
}
