namespace Game.UI.Parts;

/// <summary>A picture that can burn up: it glows first, and then there is nothing left of it.</summary>
public sealed class UISpriteBurn : Sprite
{
    private const float BURNT = 5;
    private const float HEAT = 3;

    /// <summary>0 is whole, 5 is gone.</summary>
    public float BurnIntensity
    {
        get;
        set
        {
            field = value;
            float share = Math.Clamp(value / BURNT, 0, 1);
            Glow = HEAT * share;
            Alpha = Math.Min(1, 2 * (1 - share));
        }
    }

    public bool IsBurn => BurnIntensity != 0;
}
