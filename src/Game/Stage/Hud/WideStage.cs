namespace Game.Stage.Hud;

/// <summary>In a wide window, a stage has its elements beside the board and not above and below it. All of it is larger there.</summary>
public static class WideStage
{
    /// <summary>From here on, width by height, a window is wide.</summary>
    private const float SHAPE = 1.25f;

    /// <summary>The board with what lies beside it.</summary>
    private const float WIDTH = 1920, HEIGHT = 1200;

    public static bool Fits(Screen screen) => screen.Window.X >= SHAPE * screen.Window.Y;

    public static float ScaleIn(Screen screen) =>
        Fits(screen) ? Math.Min(screen.Whole.Width / WIDTH, screen.Whole.Height / HEIGHT) : 1;
}
