namespace Game.UI.Parts;

/// <summary>Lets a picture burn up, or come back out of the fire.</summary>
public sealed class TweenBurn : UIValueTween<float>
{
    private UISpriteBurn? mSpriteBurn;

    protected override float Value
    {
        get => Sprite?.BurnIntensity ?? 0;
        set => Sprite?.BurnIntensity = value;
    }

    private UISpriteBurn? Sprite => mSpriteBurn ??= Node.Get<UISpriteBurn>();

    public static TweenBurn Begin(Node node, float duration, float intensity) => Begin<TweenBurn>(node, duration, intensity);

    protected override float Between(float start, float end, float share) => start + (end - start) * share;
}
