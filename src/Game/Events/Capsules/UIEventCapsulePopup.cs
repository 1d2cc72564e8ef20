/*
 * Draws capsules for skills used or for an advert watched, and plays how the drawn one leaves the
 * machine. Both buttons meet in StartGacha, which sends the kind and number of the draw; the
 * reply's capsule number becomes a place for Open, which runs through PlayDraw. Refresh sets
 * gauge, buttons and heap from Record alone.
 */
namespace Game.Events.Capsules;

/// <summary>A machine with six capsules, and somebody who holds on to the best one.</summary>
[Window(30065)]
public sealed class UIEventCapsulePopup : UIEventPopup
{
    private const string OPENING = "open_{0}";

    // The capsule leaves the heap, lies in the tray, opens, and its gift is shown.
    private const float FALL_TIME = 0.7f;
    private const float ROLL_TIME = 1.5f;
    private const float OPENING_TIME = 0.8f;

    private const int TEXT_STEP = 1019135;
    private const int TEXT_TASK = 1019158;
    private const int TEXT_ADVERTS = 1019138;

    /// <summary>A state for each capsule that opens.</summary>
    public Animator mCapsuleAni = null!;
    public Node[] mCapsuleObj = [];

    /// <summary>The button when it can be used, and when it can't.</summary>
    public Node[] mSkillGroup = [];
    public Node[] mAdGroup = [];
    public Slider mSkillGauge = null!;
    public Label mSkillGaugeLabel = null!;
    public Label mStepLabel = null!;
    public Label mStepNameLabel = null!;
    public Label mAdLabel = null!;

    /// <summary>Seen when all have been drawn.</summary>
    public Node mSoldOut = null!;

    /// <summary>Comes out of the machine.</summary>
    public Sprite mDrawn = null!;

    /// <summary>Somebody sits in the machine and holds the last capsule, or stands beside it when that is gone.</summary>
    public Node[] mInside = [];
    public Node mOutside = null!;

    private int mTotalGachaCount => Record.TurnsBySkill + Record.TurnsByAdvert;
    /// <summary>
    /// Capsules that no skill step covers are left to adverts: six capsules with three entries in
    /// Needed leave three.
    /// </summary>
    private int mMaxAdGachaCount => mCapsuleObj.Length - CapsuleRecord.Needed.Length;

    protected override int ListsNeeded => 2;

    public void OnGachaButton()
    {
        if (CheckEventActive(isClosing: true))
            StartGacha(RQEventCapsulePacketBody.BY_SKILL);
    }

    public void OnAdView()
    {
        // The draw begins only in the advert's callback, by which time the window may be closing;
        // StartGacha checks for that.
        if (CheckEventActive(isClosing: true))
            AdManager.Instance.ShowRewardedAd(AdApiType.EVENT_CAPSULE, () => StartGacha(RQEventCapsulePacketBody.BY_ADVERT));
    }

    public void OnOpenRewardInfoPopup() => UIManager.Instance.OpenModalWindow<UIEventCapsuleRewardPopup>()?.SetItemInfo(Record);

    protected override void Refresh()
    {
        (int done, int needed) = (Record.SkillsShown, Record.SkillsNeeded);
        mSkillGroup.ShowGroupArrayObject(Record.CanTurn ? 0 : 1);
        mStepLabel.Text = UIUtils.StringFormat(TEXT_STEP, Record.CapsuleStep + 1);
        mStepNameLabel.Text = GameTableManager.GetText(TEXT_TASK);
        // A step that needs nothing shows an empty gauge, as 0 / 0f would give NaN.
        mSkillGauge.Show(needed > 0 ? done / (float)needed : 0);
        mSkillGaugeLabel.Text = UIUtils.GetCountOf(done, needed);
        int adverts = Math.Max(0, mMaxAdGachaCount - Record.TurnsByAdvert);
        mAdGroup.ShowGroupArrayObject(adverts > 0 ? 0 : 1);
        mAdLabel.Text = UIUtils.StringFormat(TEXT_ADVERTS, adverts);
        mSoldOut.Active = mTotalGachaCount >= mCapsuleObj.Length;
        // Place and capsule number differ by FIRST: place 2 is capsule 1003.
        for (int i = 0; i < mCapsuleObj.Length; i++)
            mCapsuleObj[i].Active = !Record.HasOpened(CapsuleRecord.FIRST + i);
        // Reads the last capsule's state, so it has to follow the loop that sets it.
        foreach (Node part in mInside)
            part.Active = mCapsuleObj[^1].Active;
        mOutside.Active = !mCapsuleObj[^1].Active;
    }

    private void StartGacha(short type)
    {
        if (mIsClose)
            return;
        Renew();
        // Read after Renew and kept for the reply, so the milestone carries the turns taken before
        // this draw: the first by advert is "ad_capsule_0".
        int turn = type == RQEventCapsulePacketBody.BY_ADVERT ? Record.TurnsByAdvert : Record.TurnsBySkill;
        // Draws of both kinds are counted together from 1, so after two the next is sent as 3.
        WebManager.Instance.RequestEventCapsule(type, (short)(mTotalGachaCount + 1), reply =>
        {
            if (!CheckReply(reply) || reply.body is not RSEventCapsulePacketBody { received: { Length: > 0 } received, picked: var picked })
                return;
            AttributionManager.Instance.SendEvent($"{(type == RQEventCapsulePacketBody.BY_ADVERT ? "ad_" : "")}capsule_{turn}", $"{Master.id}");
            // A picked number of 1004 gives place 3, which plays "open_4".
            PlayDraw(Open(picked - CapsuleRecord.FIRST), received);
        });
    }

    private IEnumerator<Wait> Open(int place)
    {
        string look = $"capsule_{place + 1}";
        mDrawn.SetSprite(look, snap: true);
        mCapsuleAni.SetPlayEvent(string.Format(OPENING, place + 1));
        yield return Wait.Seconds(FALL_TIME);
        // Hidden only once the fall has been shown; until then the capsule is still seen in the
        // heap.
        mCapsuleObj[place].Active = false;
        yield return Wait.Seconds(ROLL_TIME);
        mDrawn.SetSprite($"{look}_open", snap: true);
        yield return Wait.Seconds(OPENING_TIME);
    }
}
