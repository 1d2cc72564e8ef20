/*
 * Shows the missiles launched as a fuse burning towards the price of the next strongbox, and opens
 * the box once that is met. Begin puts the fuse back to its start, and Refresh burns it from its
 * present Fill to the share that Record gives. OnReceiveItem checks the record and sends the
 * request; OnOpened then stores the new counts and passes BurstOpen to PlayDraw.
 */
namespace Game.Events.Bombs;

/// <summary>A strongbox with a fuse. Each opens when enough missiles were launched, and shows what was in it.</summary>
[Window(30035)]
public sealed class UIEventBombPopup : UIEventPopup
{
    private const float OPENING_TIME = 1.5f;

    /// <summary>Units that the fuse is long, and in which it burns.</summary>
    private const int FUSE_LENGTH = 392;
    private const float BURNING_TIME = 0.7f;
    private const int TEXT_TOO_LONG = 1019038;
    private const int TEXT_ALL_OPEN = 1019039;

    public UIListView mRewardList = null!;
    public Label mProgressValue = null!;

    /// <summary>The part of the fuse that is lit.</summary>
    public Sprite mRemainProgress = null!;

    /// <summary>Runs at its end.</summary>
    public Node mSpark = null!;
    public Animator mOpenAni = null!;
    public Animator mBand = null!;
    public UIEventBombPopup_Reward mReward = null!;

    /// <summary>The button while the fuse burns, and when it has burnt down.</summary>
    public Node mWaiting = null!;
    public Node mReady = null!;

    private List<GachaTable> mChachTableList = [];
    private UIWindowToast? mToast;
    private Tween? burning;

    protected override void OnCreated()
    {
        base.OnCreated();
        mChachTableList = GameTableManager.Instance.GetGachaGroup(GameTables.BOMB_LOTS) ?? [];
        mRewardList.OnUpdateItem = (index, row) => row.Get<UIScrollItemReward_EventBomb>()?.SetInfo(mChachTableList[index]);
        mRewardList.Init();
        mRewardList.SetItemCount(mChachTableList.Count);
    }

    protected override void Begin()
    {
        mRewardList.ResetPosition();
        // Refresh starts from the present Fill, so a Refresh after this burns the fuse from its
        // beginning.
        Burn(0);
    }

    protected override void Refresh()
    {
        long price = Record.PriceOfBox(Master);
        int count = Record.MissilesLaunched;
        mProgressValue.Text = Record.HasOpenedAll ? UIUtils.GetCountComma(count) : UIUtils.GetCountOf(count, price);
        // Multiplies as long, so a large count can't overflow. With 30 missiles and a price of
        // 120, 98 of 392 units are lit, a Fill of 0.25; more than the price stops at 392, and a
        // price of 0 lights it all.
        int lit = price > 0 ? (int)Math.Min(FUSE_LENGTH, (long)count * FUSE_LENGTH / price) : FUSE_LENGTH;
        float from = mRemainProgress.Fill, to = lit / (float)FUSE_LENGTH;
        // Two tweens would both write the Fill and the spark, so the old one ends first; the new
        // one goes on from where it stood.
        burning?.Kill();
        burning = Change(mSpark, share => Burn(from + (to - from) * share), BURNING_TIME);
        mReady.Active = !Record.HasOpenedAll && count >= price;
        mWaiting.Active = !mReady.Active;
        mBand.Set("loud", mReady.Active);
        mReward.Node.Active = false;
        mOpenAni.Play(Record.HasOpenedAll ? "strongbox_c" : "strongbox_a");
    }

    public void OnReceiveItem()
    {
        // Asked first, because the price keeps growing with the boxes opened and would give the
        // wrong message after the last one.
        if (Record.HasOpenedAll)
            Say(TEXT_ALL_OPEN);
        else if (Record.MissilesLaunched < Record.PriceOfBox(Master))
            Say(TEXT_TOO_LONG);
        else if (!mIsClose)
            WebManager.Instance.RequestEventBomb(OnOpened);
    }

    private void OnOpened(RSCallBackData reply)
    {
        if (!CheckReply(reply, TEXT_TOO_LONG) || reply.body is not RSEventBombPacketBody { received: { Length: > 0 } received } opened)
            return;
        mToast?.Close();
        mReward.SetRewardItem(received[0].itemId, received[0].quantity);
        // Both counts replace those in the record; nothing is subtracted here.
        UserManager.Instance.SetBombEventReward(Master.id, opened.bombCnt, opened.buyCnt);
        PlayDraw(BurstOpen(), () => mToast = SayWhere(received));
    }

    private IEnumerator<Wait> BurstOpen()
    {
        mReward.Node.Active = true;
        mOpenAni.Play("strongbox_b");
        yield return Wait.Seconds(OPENING_TIME);
    }

    private void Burn(float share)
    {
        mRemainProgress.Fill = share;
        // The fuse is centred on 0: a share of 0 puts the spark at -196, and 1 at 196.
        mSpark.Position = new Vector2((share - 0.5f) * FUSE_LENGTH, 0);
    }
}
