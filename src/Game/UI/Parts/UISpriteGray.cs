namespace Game.UI.Parts;

/// <summary>A picture of something that can't be had yet, or that shines because it can.</summary>
public sealed class UISpriteGray : Sprite
{
    private const float BRIGHT = 2;

    /// <summary>Without colour. It wins over <see cref="Bright"/>.</summary>
    public bool GrayScale
    {
        get => Grey;
        set
        {
            Grey = value;
            Shine();
        }
    }

    public bool Bright
    {
        get;
        set
        {
            field = value;
            Shine();
        }
    }

    private void Shine() => Glow = Bright && !Grey ? BRIGHT : 0;
}
