namespace Game.UI;

// How much larger the screen is than the one that windows are drawn for.
public static partial class UIUtils
{
    private const float SHAPE = Screen.DESIGN_WIDTH / Screen.DESIGN_HEIGHT;

    public static Vector2 GetScreenSize() => App.Current.Screen.Size;

    /// <summary>Design units that a screen of this shape has more on each side, in the one direction in which it has.</summary>
    public static Vector2 GetStretchValue(float compareWidth, float compareHeight)
    {
        float shape = compareWidth / compareHeight;
        return shape > SHAPE
            ? new Vector2((shape - SHAPE) * Screen.DESIGN_HEIGHT / 2, 0)
            : new Vector2(0, (1 / shape - 1 / SHAPE) * Screen.DESIGN_WIDTH / 2);
    }

    public static Vector2 GetScreenSizeStretchValue() => GetStretchValue(GetScreenSize().X, GetScreenSize().Y);

    /// <summary>The same as a factor; 0 in the other direction.</summary>
    public static Vector2 GetStretchRatio(float compareWidth, float compareHeight)
    {
        float shape = compareWidth / compareHeight;
        return shape > SHAPE
            ? new Vector2((shape - SHAPE) * Screen.DESIGN_HEIGHT / Screen.DESIGN_WIDTH + 1, 0)
            : new Vector2(0, (1 / shape - 1 / SHAPE) * Screen.DESIGN_WIDTH / Screen.DESIGN_HEIGHT + 1);
    }

    public static Vector2 GetScreenSizeStretchRatio() => GetStretchRatio(GetScreenSize().X, GetScreenSize().Y);

    /// <summary>Whether the machine is too weak for some effects. No desktop is.</summary>
    public static bool IsLowSpecification() => false;
}
