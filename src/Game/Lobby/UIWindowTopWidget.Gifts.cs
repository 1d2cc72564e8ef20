namespace Game.Lobby;

// What the player has just thanked for flies from its window to its place in the bar. Nothing waits for it.
public sealed partial class UIWindowTopWidget
{
    private const int MOST_COPIES = 5;
    private const float GAP = 0.07f;
    private const float FLIGHT = 0.6f;

    /// <summary>The goods of the first places.</summary>
    private static readonly GoodsType[] Places = [GoodsType.Heart, GoodsType.Gold, GoodsType.Diamond, GoodsType.Star];

    /// <summary>When the last copy lands: until then the bar counts.</summary>
    private double lastLanding;

    private void OnGiftsTaken(GiftsTakenData taken)
    {
        foreach (RewardItem gift in taken.Gifts)
        {
            int place = Places.GetIndexOf((GoodsType)gift.itemId);
            if (place < 0 || gift.byMail != 0 || !mObjects[place].ActiveInTree || mObjects[place].Find("icon") is not { } sign)
                continue;
            int copies = (int)Math.Min(MOST_COPIES, gift.quantity);
            for (int i = 0; i < copies; i++)
                After(GAP * i, () => Launch(sign, taken.From, sign.WorldPosition));
            lastLanding = App.Now(Clock.Ui) + GAP * copies + FLIGHT;
        }
    }
}
