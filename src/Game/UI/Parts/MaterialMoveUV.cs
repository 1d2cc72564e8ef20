namespace Game.UI.Parts;

/// <summary>Lets a repeated picture flow, as water or clouds.</summary>
public sealed class MaterialMoveUV : Component
{
    public SpriteRenderer? mRenderer;

    // How much of the picture passes in a second.
    public float mUVx;
    public float mUVy;

    private Vector2 mBaseOffset;
    private float mCurrentTime;

    protected override void OnCreated()
    {
        mRenderer ??= Node.Get<SpriteRenderer>();
        mBaseOffset = mRenderer?.TileOffset ?? Vector2.Zero;
    }

    // A hidden picture doesn't flow; it goes on from where it was.
    protected override void OnFrame()
    {
        mCurrentTime += App.Delta();
        mRenderer?.TileOffset = mBaseOffset + mCurrentTime * new Vector2(mUVx, mUVy);
    }
}
