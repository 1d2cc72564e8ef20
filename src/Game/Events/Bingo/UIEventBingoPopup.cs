/*
 * Draws the bingo card, stamps the fields that became done since the last look, and requests the
 * prizes. Begin loads quests and reward rows and closes the window if a table is empty; otherwise
 * ShowNews plays the difference between Record.TasksDone and the set from BingoMemory.Swap.
 * Refresh redraws all of it through Show, and both prize buttons end in Take, whose reply changes
 * the record before the next Refresh. Ribbons, prize slots and reward rows share one index, with
 * the whole card's row last.
 */
namespace Game.Events.Bingo;

/// <summary>The card of the day, with a prize at the end of each line and one for the whole.</summary>
[Window(30036)]
public sealed class UIEventBingoPopup : UIEventPopup
{
    private const int TEXT_NOT_YET = 1019044;
    private const int SOUND_STAMP = 200;
    private const int SOUND_LINE = 2060;

    /// <summary>The first lines are rows. Their ribbons are enough for a whole card.</summary>
    private const int ROWS = 3;
    private const float STAMP_LIFT = 170;
    private const float STAMP_TIME = 0.16f;
    private const float RIBBON_TIME = 0.4f;

    /// <summary>The fields, in the order of their tasks.</summary>
    public UIBingoSignItem[] mQuestList = [];

    /// <summary>The ribbon over each line, in the order of their prizes. The whole card has none.</summary>
    public Sprite[] mQuestCompleteLine = [];
    public UIEventBingoPopup_Reward[] mRewardItem = [];
    public UIBingoExplain mClickExplain = null!;

    /// <summary>The button for the whole card: the first while it can't be taken.</summary>
    public Node[] mBingoBtnState = [];
    public Label mDoneCount = null!;
    public Slider mDoneProgress = null!;
    public Sprite mChest = null!;

    /// <summary>What stamps a field.</summary>
    public Node mStamp = null!;

    private List<Quest> mQuests = [];
    private List<EventBingoRewardTable> mRewardTable = [];

    protected override int ListsNeeded => 4;

    /// <summary>
    /// Needs at least one row, since [^1] throws on an empty list; Refresh checks the count before
    /// Show gets here.
    /// </summary>
    private EventBingoRewardTable WholeCard => mRewardTable[^1];
    /// <summary>
    /// Compares counts only: with nine fields, nine entries in TasksDone make the card full.
    /// </summary>
    private bool IsCardFull => Record.TasksDone.Count >= mQuestList.Length;

    protected override void Begin()
    {
        mClickExplain.Hide();
        mStamp.Active = false;
        mQuests = QuestManager.Instance.GetBingoEventQuest();
        // A missing table becomes an empty list, so the count alone decides here and in Refresh.
        mRewardTable = GameTableManager.Instance.GetBingoRewardTable(Record.BingoCard) ?? [];
        if (mRewardTable.Count == 0 || GameTableManager.Instance.GetBingoQuestTable(Record.BingoCard) is not { Count: > 0 })
            OnClose();
        else
            Run(ShowNews([.. BingoMemory.Swap(Record!)]));
    }

    protected override void Refresh()
    {
        if (mRewardTable.Count > 0)
            Show(Record.TasksDone);
    }

    public override void OnClose()
    {
        mClickExplain.Hide();
        base.OnClose();
    }

    /// <summary>Tells the task of a field.</summary>
    public void OnClickQuestIndex(Component? field)
    {
        // A click that hits no field gives -1, for which ElementAtOrDefault returns null, as it
        // does for a field without a quest; both hide the bubble.
        int place = Array.FindIndex(mQuestList, item => item.Node == field?.Node);
        if (mQuests.ElementAtOrDefault(place) is { } quest)
            mClickExplain.Show(quest.GetDescription(), field!.Node.WorldPosition);
        else
            mClickExplain.Hide();
    }

    public void OnRewadClick(Component slot)
    {
        // The slot's place is also its row in mRewardTable. Slots beyond the rows and prizes
        // already paid are passed over without a message.
        int place = Array.FindIndex(mRewardItem, item => item.Node == slot.Node);
        if (place < 0 || place >= mRewardTable.Count || Record.HasPaid(mRewardTable[place]))
            return;
        if (Record.IsFull(mRewardTable[place]))
            Take(place, $"bingo_{place + 1}");
        else
            Say(TEXT_NOT_YET);
    }

    public void OnAllCompleteRewadClick()
    {
        if (IsCardFull && !Record.HasPaid(WholeCard))
            Take(mRewardTable.Count - 1, "bingo_clear");
    }

    private void Take(int place, string milestone)
    {
        // The request and the record use the row's own index, while place still finds the slot to
        // celebrate.
        int line = mRewardTable[place].index;
        WebManager.Instance.RequestEventReward(Master.id, line, reply =>
        {
            if (!CheckReply(reply) || reply.body is not RSEventRewardPacketBody { received: var received })
                return;
            AttributionManager.Instance.SendEvent(milestone, $"{Master.id}");
            // Must come before Refresh, which reads HasPaid to draw the prize as taken.
            UserManager.Instance.SetEventQuestReward(line, LimitedEvent.BINGO);
            Refresh();
            // Comes after Refresh, because SetInfo switches off the effect that Celebrate switches
            // on.
            mRewardItem[place].Celebrate();
            if (received.Length > 0)
                SayWhere(received);
        });
    }

    private void Show(IReadOnlyCollection<long> done)
    {
        for (int i = 0; i < mQuestList.Length; i++)
        {
            Quest? quest = mQuests.ElementAtOrDefault(i);
            mQuestList[i].Show(i + 1, quest?.mCondition.GetPersent() ?? 0, quest != null && done.Contains(quest.Table.index));
        }
        // On a full card only the ribbons of the three rows stay tied; before that, each line
        // whose tasks are all done has one.
        bool isWhole = done.Count >= mQuestList.Length;
        for (int i = 0; i < mQuestCompleteLine.Length; i++)
            mQuestCompleteLine[i].Fill = (!isWhole || i < ROWS) && mRewardTable.ElementAtOrDefault(i).questList?.All(task => done.Contains(task)) == true ? 1 : 0;
        mChest.Image = isWhole ? "chest_royal_open" : "chest_royal";
        mDoneCount.Text = $"{done.Count}/{mQuestList.Length}";
        mDoneProgress.Show(done.Count / (float)mQuestList.Length);
        // Button and prizes follow Record and not the set passed in, so they are up to date even
        // while ShowNews draws the older card.
        bool isReady = IsCardFull && !Record.HasPaid(WholeCard);
        // Reads as isReady == (i > 0): when ready, the first node is hidden and the others are
        // shown; when not, the reverse.
        for (int i = 0; i < mBingoBtnState.Length; i++)
            mBingoBtnState[i].Active = isReady == i > 0;
        for (int i = 0; i < mRewardItem.Length; i++)
        {
            mRewardItem[i].Node.Active = i < mRewardTable.Count;
            if (i < mRewardTable.Count)
                mRewardItem[i].SetInfo(mRewardTable[i], Record.HasPaid(mRewardTable[i]), Record.IsFull(mRewardTable[i]));
        }
    }

    /// <summary>Stamps what was done since the player looked at the card, and ties ribbons over lines that became full.</summary>
    private IEnumerator<Wait> ShowNews(HashSet<long> seen)
    {
        // Holds places and not task numbers, as place i in mQuests is also field i of the card.
        int[] fresh = [.. Enumerable.Range(0, mQuests.Count).Where(i => Record.TasksDone.Contains(mQuests[i].Table.index) && !seen.Contains(mQuests[i].Table.index))];
        if (fresh.Length == 0)
            yield break;
        // The first look at it comes after this call.
        yield return Wait.Frame;
        // Puts the fields and ribbons back to what was last seen, so that each stamp has something
        // to change.
        Show(seen);
        // Show writes only 0 or 1 into Fill, so the cast loses nothing. Taken before the stamping,
        // for the comparison after Refresh.
        int[] tied = [.. mQuestCompleteLine.Select(line => (int)line.Fill)];
        yield return Wait.Seconds(0.3f);
        mStamp.Active = true;
        foreach (int field in fresh)
        {
            // The stamp moves in its parent's space, so the field's world position is converted
            // first.
            Vector2 place = mStamp.Parent!.ToLocal(mQuestList[field].Node.WorldPosition);
            mStamp.Position = place + new Vector2(0, STAMP_LIFT);
            yield return Wait.For(Move(mStamp, place, STAMP_TIME, Space.Local));
            SoundManager.Instance.PlaySound(SOUND_STAMP);
            // Redraws this field alone; ribbons and counter wait for the Refresh after the last
            // stamp.
            mQuestList[field].Show(field + 1, 1, isDone: true);
            yield return Wait.For(Move(mStamp, place + new Vector2(0, STAMP_LIFT), STAMP_TIME, Space.Local));
        }
        mStamp.Active = false;
        Refresh();
        // Refresh has set the new ribbons to 1, so a rise from 0 marks a line that became full.
        // Ribbons that a full card takes away fall to 0 and are left out.
        Sprite[] ribbons = [.. mQuestCompleteLine.Where((line, i) => line.Fill > tied[i])];
        if (ribbons.Length > 0)
            SoundManager.Instance.PlaySound(SOUND_LINE);
        foreach (Sprite ribbon in ribbons)
            Change(ribbon.Node, share => ribbon.Fill = share, RIBBON_TIME);
    }
}
