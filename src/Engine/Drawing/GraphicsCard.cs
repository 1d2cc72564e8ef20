using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Drawing;

/// <summary>Tells whether there is a graphics card, or the processor has to draw every picture itself.</summary>
internal static unsafe class GraphicsCard
{
    private const uint GL_RENDERER = 0x1F01;

    /// <summary>What drivers call themselves that only seem to be a card.</summary>
    private static readonly string[] Pretenders = ["llvmpipe", "softpipe", "swrast", "SwiftShader"];

    public static bool IsBehind(SDL_Renderer* renderer)
    {
        string means = SDL_GetRendererName(renderer) ?? "";
        if (means == "software")
            return false;
        if (!means.StartsWith("opengl", StringComparison.Ordinal))
            return true;
        var ask = (delegate* unmanaged[Cdecl]<uint, nint>)SDL_GL_GetProcAddress("glGetString");
        string device = ask == null ? "" : Marshal.PtrToStringUTF8(ask(GL_RENDERER)) ?? "";
        return !Pretenders.Any(it => device.Contains(it, StringComparison.OrdinalIgnoreCase));
    }
}
