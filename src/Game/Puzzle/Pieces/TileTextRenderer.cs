namespace Game.Puzzle.Pieces;

/// <summary>The number on a piece: its shield, its life, or what it still wants. It jumps at every change.</summary>
public sealed class TileTextRenderer : Component
{
    private const int ABOVE_SPRITES = 19;
    private const float PULSE_TIME = 0.16f;
    private const float PULSE_SCALE = 2;

    private TextRenderer? mTextMesh;
    private Vector2 mTextScale = Vector2.One;
    private Tween? pulse;
    private int mSpriteOrder;
    private int mMaxShield;

    /// <param name="addOrder">For a number that belongs to one sprite and not to the whole piece.</param>
    /// <param name="maxShield">Shown behind the number when there is one.</param>
    public void InitShield(SpriteRenderer? sprite, int shield, bool addOrder, int maxShield)
    {
        mMaxShield = maxShield;
        mSpriteOrder = 0;
        mTextMesh ??= Node.Get<TextRenderer>();
        if (mTextMesh != null && sprite != null)
        {
            mSpriteOrder = addOrder ? sprite.Order : 0;
            mTextMesh.Layer = sprite.Layer;
            mTextMesh.Order = sprite.Order + ABOVE_SPRITES;
        }
        SetShieldText(shield);
        if (pulse is not { Running: true })
            mTextScale = Node.Scale;
        Node.Active = shield > 0;
    }

    public void SetShieldText(int shield)
    {
        if (mTextMesh != null)
            mTextMesh.Text = mMaxShield < 1 ? $"{shield}" : $"{shield}/{mMaxShield}";
    }

    public void UpdateShield(int shieldCount)
    {
        if (mTextMesh == null)
            return;
        SetShieldText(shieldCount);
        pulse?.Kill();
        Node.Active = true;
        Node.Scale = mTextScale;
        pulse = Resize(Node, mTextScale * PULSE_SCALE, PULSE_TIME).Ease(Ease.InOutQuad).Loop(2, thereAndBack: true)
            .Ended(() => Node.Active = shieldCount > 0);
    }

    public void SetSortingOrder(int sorting)
    {
        if (mTextMesh != null && Node.Active)
            mTextMesh.Order = sorting + mSpriteOrder + ABOVE_SPRITES;
    }

    public void SetSortingLayer(Layer layer)
    {
        if (mTextMesh != null && Node.Active)
            mTextMesh.Layer = layer;
    }
}
