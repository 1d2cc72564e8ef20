namespace Game.Town.Tower;

/// <summary>One repair of a floor: rubble, or what has taken its place.</summary>
public sealed class UILobbyBGObject : Component
{
    private static readonly Ease Bounce = Ease.Parse("0:0.5 0.25:1.16 0.45:0.95 0.65:1.04 1:1");

    /// <summary>From 1.</summary>
    public short mStep;
    public Sprite mTrSprite = null!;
    public Sprite mTrGarbage = null!;

    /// <summary>Where the sign with the price stands, in the floor's units around its middle.</summary>
    public Vector2 TrBuy => mTrGarbage.Info == null ? Middle(mTrSprite) : Middle(mTrGarbage);

    public Node GetStepImgObj() => mTrSprite.Info == null ? mTrGarbage.Node : mTrSprite.Node;

    /// <summary>The middle of the finished picture in the world.</summary>
    public Vector2 GetStepCenter() => Node.ToWorld(Middle(mTrSprite));

    public void SetOnOff(bool isShow)
    {
        (mTrSprite.Node.Active, mTrGarbage.Node.Active) = (isShow, !isShow);
        mTrSprite.Alpha = mTrGarbage.Alpha = 1;
        Place(mTrSprite, 1);
    }

    /// <summary>The repair springs up where the rubble was.</summary>
    public void DirectBuyStep(float seconds)
    {
        mTrSprite.Node.Active = true;
        Change(mTrSprite.Node, at =>
        {
            mTrGarbage.Alpha = 1 - at;
            mTrSprite.Alpha = Math.Min(1, at * 3);
            Place(mTrSprite, Bounce.At(at));
        }, seconds).Ended(() => SetOnOff(isShow: true));
    }

    private static Vector2 Middle(Sprite sprite) => sprite.Box.Center;

    // All parts of a floor lie on one spot, so it has to be moved to grow about its own middle.
    private static void Place(Sprite sprite, float scale)
    {
        sprite.Node.Scale = new Vector2(scale);
        sprite.Node.Position = Middle(sprite) * (1 - scale);
    }
}
