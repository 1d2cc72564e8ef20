namespace Game.Lobby;

// What the player has just thanked for flies from its window to its place in the bar. Nothing waits for it.
public sealed partial class UIWindowTopWidget
{
    private const int MOST_COPIES = 5;
    private const float GAP = 0.07f;
    private const float FLIGHT = 0.6f;

    /// <summary>The goods of the first places.</summary>
    private static readonly GoodsType[] Places = [GoodsType.Heart, GoodsType.Gold, GoodsType.Diamond, GoodsType.Star];

    public ObjectPool mGiftPool = null!;

    /// <summary>When the last copy lands: until then the bar counts.</summary>
    private double lastLanding;

    private static bool IsGiftShown => UIManager.Instance.GetSeenUI() is IGiftWindow and UIBaseWindow { mIsClose: false };

    private void OnGiftsTaken(GiftsTakenData taken)
    {
        foreach (RewardItem gift in taken.Gifts)
        {
            int place = Places.GetIndexOf((GoodsType)gift.itemId);
            if (place < 0 || gift.byMail != 0 || !mObjects[place].ActiveInTree || mObjects[place].Find("icon") is not { } sign)
                continue;
            int copies = (int)Math.Min(MOST_COPIES, gift.quantity);
            for (int i = 0; i < copies; i++)
            {
                CurveWay side = i % 2 == 0 ? CurveWay.Left : CurveWay.Right;
                After(GAP * i, () => Launch(sign, taken.From, side));
            }
            lastLanding = App.Now(Clock.Ui) + GAP * copies + FLIGHT;
        }
    }

    private void Launch(Node sign, Vector2 from, CurveWay side)
    {
        if (mGiftPool.GetObject() is not { } copy || copy.Get<UIMoveDirect>() is not { } flight)
            return;
        (flight.mStartSprite as Sprite)?.Image = sign.Get<Sprite>()?.Image ?? "";
        flight.mCurveWay = side;
        flight.StartDirect(from, sign.WorldPosition, () => App.Post(() => mGiftPool.ReturnObject(copy)));
    }
}
