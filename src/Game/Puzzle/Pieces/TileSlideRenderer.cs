namespace Game.Puzzle.Pieces;

/// <summary>A bar on a piece, such as the life of a boss. Its pictures are ordered as one.</summary>
public sealed class TileSlideRenderer : Component
{
    public enum Mode
    {
        Width,
        Height,
    }

    /// <summary>The length of the full bar.</summary>
    public float mMaxValue = 1;
    public Mode mMode;

    /// <summary>The part that grows and shrinks.</summary>
    public SpriteRenderer? foreground;

    private Vector2 mMaxSize = Vector2.One;
    private Vector2 fullAt;
    private SpriteRenderer[] mSprites = [];
    private int[] mSortingOrders = [];

    protected override void OnCreated()
    {
        mSprites = [.. Node.GetAll<SpriteRenderer>(Search.BelowWithHidden)];
        mSortingOrders = Array.ConvertAll(mSprites, sprite => sprite.Order);
        if (foreground == null)
            return;
        fullAt = foreground.Node.Position;
        mMaxSize = mMode == Mode.Width ? foreground.Size with { X = mMaxValue } : foreground.Size with { Y = mMaxValue };
    }

    public void SetValue(float ratio)
    {
        ratio = Math.Clamp(ratio, 0, 1);
        if (foreground == null)
            return;
        foreground.Size = mMaxSize * (mMode == Mode.Width ? new Vector2(ratio, 1) : new Vector2(1, ratio));
        // Its beginning stays where it is, wherever the picture's middle lies.
        foreground.Node.Position = fullAt - (foreground.Info?.Pivot ?? Vector2.Zero) * (mMaxSize - foreground.Size);
    }

    public void SetSortingOrder(int minSortingOrder)
    {
        for (int i = 0; i < mSprites.Length; i++)
            mSprites[i].Order = minSortingOrder + mSortingOrders[i];
    }

    public int GetMaxSortingOder() => GetMaxSortingOderSpriteRenderer() is { } top && mSprites.Length > 0 ? top.Order : 0;

    /// <summary>The uppermost picture.</summary>
    public SpriteRenderer? GetMaxSortingOderSpriteRenderer() => mSprites.Length > 0 ? mSprites.MaxBy(sprite => sprite.Order) : foreground;

    public IReadOnlyList<SpriteRenderer> GetSprites() => mSprites;
}
