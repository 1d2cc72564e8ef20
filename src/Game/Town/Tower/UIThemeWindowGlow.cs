namespace Game.Town.Tower;

/// <summary>The sky's reflection in a window of a closed floor. It slides to and fro as the tower moves past the player.</summary>
public sealed class UIThemeWindowGlow : Component
{
    /// <summary>How far it goes for each unit of the tower's way.</summary>
    private const float SHARE_OF_WAY = 0.3f;

    public Widget mWindowGlow = null!;

    /// <summary>The reflection stays within this.</summary>
    public Widget mWindowGlowBG = null!;

    /// <summary>Where it stands, from the middle, after any way: at each end it turns.</summary>
    /// <param name="travel">From one end to the other. Without room it stands still.</param>
    public static float PlaceAfter(float way, float travel)
    {
        if (travel <= 0)
            return 0;
        float rounds = way / travel / 2 + 0.25f;
        float round = rounds - MathF.Floor(rounds);
        return (Math.Min(round, 1 - round) * 2 - 0.5f) * travel;
    }

    protected override void OnShown()
    {
        if (Node.Get<UIScrollViewCustom>(Search.Above) is not { } tower)
            return;
        Own(tower.Moved.Add(() => Follow(tower)));
        Follow(tower);
    }

    private void Follow(UIScrollViewCustom tower) => mWindowGlow.Node.Position = new Vector2(
        PlaceAfter(tower.Node.Position.Y * SHARE_OF_WAY, mWindowGlowBG.Width - mWindowGlow.Width), 0);
}
