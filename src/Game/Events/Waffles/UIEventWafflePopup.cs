namespace Game.Events.Waffles;

/// <summary>Waffles buy boxes with surprises. All that were ever found lie on a pile, and a mouse climbs it.</summary>
[Window(30085)]
public sealed class UIEventWafflePopup : UIEventPopup
{
    private const float BOX_TIME = 1;
    [SoundId] private const int IRON_SOUND = 2210;

    // Where the mouse stands on the table.
    private const float TABLE = 66;
    private static readonly Vector2 TopOfLast = new(4, 46);
    private static readonly Vector2 MouseBelowTop = new(147, -192);

    public Label mPieceCount = null!;
    public Label mRewardCount = null!;
    public UIEventWaffle_BlockReward[] mBlockCollectMission = [];
    public UIEventWaffle_AddReward[] mRewardArray = [];

    /// <summary>Bakes and lets toppings fall: a parameter "reward".</summary>
    public Animator mIron = null!;

    /// <summary>From the plate upwards.</summary>
    public Node[] mPile = [];

    public Node mTop = null!;

    /// <summary>Hangs on the top, or stands on the table while the pile is low.</summary>
    public Node mMouse = null!;
    public Node mRope = null!;

    public void OnClickGachaReward(EventWaffleGachaTable box)
    {
        if (mIsClose || !CheckEventActive(isClosing: true))
            return;
        WebManager.Instance.RequestEventWaffleGacha((short)box.index, reply =>
        {
            if (!CheckReply(reply) || reply.body is not RSEventWaffleGachaPacketBody { received: { Length: > 0 } received })
                return;
            Reload();
            PlayDraw(ShowGachRewardAni(), () => ShowPrize(received));
        });
    }

    public void OnClickReward(EventWaffleTable gift) => WebManager.Instance.RequestEventWaffleReward((short)gift.index, reply =>
    {
        if (!CheckReply(reply))
            return;
        AttributionManager.Instance.SendEvent($"waffle_{gift.requireCount}", $"{Master.id}");
        Reload();
        if (reply.body is RSEventWaffleRewardPacketBody { received: var received })
            ShowPrize(received);
    });

    public void OnButtonRewardInfo()
    {
        if (GameTableManager.Instance.mWaffleGachaRewardTabls is [var hearts, var pieces, var gold, ..])
            UIManager.Instance.OpenModalWindow<UIEventWaffleRewardInfoPopup>()?.SetItemInfo(hearts.index, pieces.index, gold.index);
    }

    protected override void Refresh()
    {
        List<EventWaffleTable> gifts = GameTableManager.Instance.mWaffleAddRewardTabls;
        int all = gifts.LastOrDefault().requireCount;
        mPieceCount.Text = UIUtils.GetCountComma(Record.Waffles);
        mRewardCount.Text = UIUtils.GetProgress(Record.AllWaffles, all);
        ShowPile(all > 0 ? Record.AllWaffles / (float)all : 0);
        List<EventWaffleGachaTable> boxes = GameTableManager.Instance.mWaffleGachaRewardTabls;
        for (int i = 0; i < mBlockCollectMission.Length; i++)
        {
            mBlockCollectMission[i].Node.Active = i < boxes.Count;
            if (i < boxes.Count)
                mBlockCollectMission[i].SetInfo(Record, boxes[i], OnClickGachaReward);
        }
        UIEventGift.ShowTrack(mRewardArray, gifts, gift => gift.requireCount, (place, gift, from) => place.SetInfo(gift, Record, from, OnClickReward));
    }

    /// <param name="share">Of all that can be found.</param>
    private void ShowPile(float share)
    {
        int height = Math.Clamp((int)MathF.Ceiling(share * mPile.Length), 1, mPile.Length);
        for (int i = 0; i < mPile.Length; i++)
            mPile[i].Active = i < height;
        mTop.Position = mPile[height - 1].Position + TopOfLast;
        Vector2 mouse = mTop.Position + MouseBelowTop;
        mRope.Active = mouse.Y > TABLE;
        mMouse.Position = new Vector2(mouse.X, Math.Max(mouse.Y, TABLE));
    }

    private IEnumerator<Wait> ShowGachRewardAni()
    {
        SoundManager.Instance.PlaySound(IRON_SOUND);
        mIron.SetBoolEvent("reward", true);
        yield return Wait.Seconds(BOX_TIME);
        mIron.SetBoolEvent("reward", false);
    }
}
