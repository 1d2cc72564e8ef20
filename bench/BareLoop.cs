using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Bench;

/// <summary>
/// What a program without an engine would do to show the same: it keeps one array of corners, works out those of
/// the sprites by hand and submits all with the same textures.
/// </summary>
internal sealed unsafe class BareLoop
{
    private readonly GameWindow window;
    private readonly SDL_Renderer* renderer;
    private readonly Vertex[] vertices;
    private readonly int[] indices;
    private readonly (nint Texture, int Start, int Count)[] runs;
    private readonly Vector2 middle;
    private readonly float scale;

    /// <param name="app">Has drawn the sprites first and the letters after them.</param>
    public BareLoop(App app, GameWindow window)
    {
        Mesh picture = app.Service<Frame>().Picture;
        this.window = window;
        renderer = window.Renderer;
        vertices = picture.AllVertices.ToArray();
        indices = new QuadIndices().For(picture.Quads).ToArray();
        runs = new (nint, int, int)[picture.RunCount];
        for (int i = 0; i < runs.Length; i++)
        {
            MeshRun run = picture.Runs[i];
            runs[i] = ((nint)window.Painter.Find(run.Page, app.Screen.Scale), run.Start, run.Count);
        }
        middle = app.Screen.Picture.Center;
        scale = app.Screen.Scale;
    }

    public void Draw(int sprites, Func<int, Vector2> place, Vector2 shift)
    {
        for (int i = 0; i < sprites; i++)
        {
            Vector2 at = place(i) + shift;
            Vector2 corner = middle + new Vector2(at.X, -at.Y) * scale;
            Vector2 reach = new Vector2(10) * scale;
            vertices[i * 4].Position = corner - reach;
            vertices[i * 4 + 1].Position = corner + new Vector2(reach.X, -reach.Y);
            vertices[i * 4 + 2].Position = corner + reach;
            vertices[i * 4 + 3].Position = corner + new Vector2(-reach.X, reach.Y);
        }
        SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
        SDL_RenderClear(renderer);
        fixed (Vertex* first = vertices)
        fixed (int* corners = indices)
        {
            foreach ((nint texture, int start, int count) in runs)
            {
                SDL_RenderGeometry(
                    renderer, (SDL_Texture*)texture, (SDL_Vertex*)(first + start), count, corners, count / 4 * 6);
            }
        }
        window.Present();
    }
}
