namespace Game.UI.Parts;

/// <summary>A sprite that turns and grows about any point of itself.</summary>
public sealed class UISpritePivot : Sprite
{
    /// <summary>The point that lies on the node, as a share of the size from its bottom left corner.</summary>
    public Vector2 mPivotCustom
    {
        get;
        set
        {
            field = value;
            OnResized();
        }
    } = new(0.5f, 0.5f);

    protected override Vector2 RestPivot => mPivotCustom;

    public void MakePixelPerfect() => this.SnapEvenly();
}

/// <summary>The same for sprites that bring their own point along. The next one comes with the next frame.</summary>
public sealed class UI2DSpritePivot : Sprite
{
    /// <summary>The sprite to change to; clips write it.</summary>
    [SpriteName]
    public string nextSprite = "";

    public void MakePixelPerfect() => this.SnapEvenly();

    protected override void OnFrame()
    {
        if (nextSprite == "")
            return;
        Image = nextSprite;
        nextSprite = "";
    }
}

file static class PivotSprites
{
    /// <summary>Takes the sprite's own size in even numbers, so that its middle lies between two pixels.</summary>
    public static void SnapEvenly(this Sprite sprite)
    {
        if (sprite.Info is { } info && sprite.Kind != SpriteKind.Tiled && !info.IsSliced)
            sprite.Size = new Vector2(Even(info.Size.X), Even(info.Size.Y));
    }

    private static float Even(float length) => 2 * MathF.Ceiling(MathF.Round(length) / 2);
}
