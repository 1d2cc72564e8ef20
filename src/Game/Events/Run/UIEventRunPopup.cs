/*
 * Lists the flags of the run with their gifts, and sets signs before and behind the player's place
 * on the road. OnCreated sorts the table once; Begin reads where the run began, then fills signs
 * and list. A tap on a row comes back through OnReceiveItem, which asks the server, notes the gift
 * in the player's record and redraws the rows. Stages in the table count from the start of the
 * run, so mRunStartNumber is added wherever one is shown.
 */
namespace Game.Events.Run;

/// <summary>The road to the tower with its flags, and a signpost that tells how far the player is.</summary>
[Window(30033)]
public sealed class UIEventRunPopup : UIEventPopup
{
    private const int TEXT_NOTHING = 1001028;
    private const int SOUND_FLAG = 2030;
    private const float FOCUS_STRENGTH = 8;

    public UIListView mRewardList = null!;

    /// <summary>The flags ahead, the nearest first.</summary>
    public Node[] mNextSign = [];

    /// <summary>Those passed, the nearest last.</summary>
    public Node[] mPreSign = [];
    public Label mCurrentSignStageLabel = null!;
    public Label[] mNextSignStageLabel = [];
    public Label[] mPreSignStageLabel = [];

    private EventRunTable[] mTableList = [];
    private int mRunStartNumber;

    protected override int ListsNeeded => 2;

    protected override void OnCreated()
    {
        base.OnCreated();
        // SetSign searches this order from both ends, so stages must rise along with step.
        mTableList = [.. GameTableManager.Instance.Rows<EventRunTable>().OrderBy(flag => flag.step)];
        mRewardList.OnUpdateItem = OnScrollUpdateItem;
        mRewardList.Init();
    }

    protected override void Begin()
    {
        mRunStartNumber = Record.RunStart;
        SetSign();
        mRewardList.SetItemCount(mTableList.Length, UIListView.ItemInitType.Reset);
        // One of those taken stays in view, so that it is seen that there are more above.
        mRewardList.SetFocus(Array.FindIndex(mTableList, flag => !Record.HasTaken(flag)) - 1, FOCUS_STRENGTH);
    }

    protected override void Refresh() => mRewardList.Refresh();

    public void OnScrollUpdateItem(int index, Node row) => row.Get<UIScrollItemReward_EventRun>()?.SetInfo(
        mTableList[index], Record.HasTaken(mTableList[index]), mRunStartNumber, OnReceiveItem);

    public void OnReceiveItem(EventRunTable flag) => WebManager.Instance.RequestEventReward(Master.id, flag.index, reply =>
    {
        if (!CheckReply(reply))
            return;
        // The rows read HasTaken from the record, so the gift is noted before they are redrawn.
        UserManager.Instance.SetRunEventReward(Master.id, flag.index);
        SoundManager.Instance.PlaySound(SOUND_FLAG);
        Refresh();
        // Comes after Refresh, because SetInfo puts both motions at their end and would cut these
        // short.
        mRewardList.GetItemObject(Array.IndexOf(mTableList, flag))?.Get<UIScrollItemReward_EventRun>()?.Celebrate();
        if (reply.body is not RSEventRewardPacketBody { received: var received })
            Say(TEXT_NOTHING);
        else if (received.Length > 0)
            SayWhere(received);
    });

    private void SetSign()
    {
        int cleared = UserManager.Instance.StagesWon;
        mCurrentSignStageLabel.Text = $"{cleared}";
        // With a start of 41 and 51 stages won the difference is 10: flags from 11 on are ahead
        // and those up to 9 are passed. One at exactly 10 is on neither side, as the middle sign
        // already shows 51.
        int ahead = Array.FindIndex(mTableList, flag => flag.stage > cleared - mRunStartNumber);
        int passed = Array.FindLastIndex(mTableList, flag => flag.stage < cleared - mRunStartNumber);
        for (int i = 0; i < mNextSign.Length; i++)
            SetSign(mNextSign[i], mNextSignStageLabel.ElementAtOrDefault(i), ahead < 0 ? -1 : ahead + i);
        // Filled from the back: with two signs and passed = 3 they show flags 2 and 3. When none
        // is passed, -1 makes each index negative and hides them.
        for (int i = 0; i < mPreSign.Length; i++)
            SetSign(mPreSign[i], mPreSignStageLabel.ElementAtOrDefault(i), passed - (mPreSign.Length - 1 - i));
    }

    private void SetSign(Node sign, Label? number, int flag)
    {
        sign.Active = flag >= 0 && flag < mTableList.Length;
        if (sign.Active)
            number.SetText($"{mTableList[flag].stage + mRunStartNumber}");
    }
}
