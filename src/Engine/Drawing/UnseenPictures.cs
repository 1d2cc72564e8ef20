using static SDL.SDL3;

namespace Engine.Drawing;

/// <summary>
/// Without a display nothing ever asks for a picture to be finished. The driver would gather the work of many
/// seconds, and with it hundreds of megabytes.
/// </summary>
internal sealed unsafe class UnseenPictures
{
    /// <summary>Pictures that may wait together. Most of them are then painted over before they cost anything.</summary>
    private const int MOST = 20;

    private readonly delegate* unmanaged[Cdecl]<void> finish;
    private int waiting;

    public UnseenPictures()
    {
        if (SDL_GetCurrentVideoDriver() == "offscreen")
            finish = (delegate* unmanaged[Cdecl]<void>)SDL_GL_GetProcAddress("glFinish");
    }

    /// <summary>To be told of each picture.</summary>
    public void Add()
    {
        if (finish == null || ++waiting < MOST)
            return;
        waiting = 0;
        finish();
    }
}
