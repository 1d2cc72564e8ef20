/*
 * Lets the player throw dice, walks the figure round the board and hands out gifts for full
 * rounds. OnCreated builds the fields once, and Refresh sets figure, rounds and dice from Record.
 * A throw runs from OnPlayClick through OnThrown to Go, which plays the roll, the walk and what
 * the field does, one after the other. Meanwhile mTurnCount and mRemainDiceCount run ahead on the
 * screen alone, until the next Refresh sets them from Record again.
 */
namespace Game.Events.Marble;

/// <summary>A board round a garden. Dice lead a figure from field to field, and each field gives something.</summary>
[Window(30061)]
public sealed class UIEventMarblePopup : UIEventPopup
{
    private const int TEXT_ROUNDS = 1019088;
    private const int TEXT_HERE = 1019080;

    /// <summary>Seconds in which the player sees where the figure has come to.</summary>
    private const float PAUSE = 0.5f;

    /// <summary>The fields in their order; the first is the start.</summary>
    public Node[] mPostionCells = [];

    /// <summary>A look for each <see cref="MarbleBoardCellType"/>.</summary>
    public Node[] mCellTypeObjects = [];
    public UIEventMarble_Gauge[] mGaugeItem = [];
    public UIEventMarble_Piece mPiece = null!;
    public UIEventMarble_Dice mDice = null!;
    public UIEventMarble_DiceAdd mDIceAdd = null!;
    public Label mDiceCountLabel = null!;
    public Label mProgressLabel = null!;
    public Node mDIceCast = null!;

    /// <summary>In its place when more dice can be earned.</summary>
    public Node mDIceBuy = null!;

    /// <summary>In its place when there are no more dice today.</summary>
    public Node mDiceEmpty = null!;
    public Node mDiceBuyAlram = null!;

    private EventMarbleBoard[] mCellInfo = [];
    private EventMarble[] mGifts = [];
    /// <summary>
    /// Rounds as shown. Refresh takes them from the record, and AddTurnCount raises them while the
    /// figure walks.
    /// </summary>
    private int mTurnCount;
    private long mRemainDiceCount;

    protected override int ListsNeeded => 2;

    public void OnPlayClick()
    {
        // Throws are numbered from 1 over the whole event, so the next is one more than those
        // made.
        if (!mIsClose)
            WebManager.Instance.RequestEventMarbleGacha((short)(Record.Throws + 1), OnThrown);
    }

    public void OnDiceBuyClick() => UIManager.Instance.OpenModalWindow<UIEventMarbleDiceTicketPopup>()?.SetInfo(Record!, Reload);

    protected override void OnCreated()
    {
        base.OnCreated();
        // Sorted so that a place in this array is the same field as in mPostionCells; Go looks up
        // the figure's place here.
        mCellInfo = [.. GameTableManager.Instance.Rows<EventMarbleBoard>().OrderBy(cell => cell.index).Take(mPostionCells.Length)];
        mGifts = [.. GameTableManager.Instance.Rows<EventMarble>().OrderBy(gift => gift.index)];
        // The value of cellType is the index of its look, so mCellTypeObjects must keep the order
        // of the enum.
        foreach ((Node place, EventMarbleBoard cell) in mPostionCells.Zip(mCellInfo))
            mCellTypeObjects[(int)cell.cellType].Copy(place).Get<UIEventMarble_CellBase>()?.SetData(cell);
        // Has to come before Refresh places the figure: without its list of fields the piece
        // ignores any position.
        mPiece.Initialized(mPostionCells, AddTurnCount);
    }

    protected override void Refresh()
    {
        // Also stops a move under way and drops its callback.
        mPiece.InitializedPos(Record.Place);
        mTurnCount = Record?.last ?? 0;
        SetGaugeItem();
        SetDice(Record.DiceLeft);
        // mRemainDiceCount is fresh from SetDice above. Without a configuration the comparison
        // with null is false, so nothing can be earned. Exactly one of the three nodes below is
        // shown.
        bool canThrow = mRemainDiceCount > 0, canEarn = Record.DiceTickets < GameTableManager.Instance.ContentsConf?.eMarbleRequire?.Length;
        mDIceCast.Active = canThrow;
        mDIceBuy.Active = !canThrow && canEarn;
        mDiceEmpty.Active = !canThrow && !canEarn;
        mDiceBuyAlram.Active = UserManager.Instance.MarbleBuyDice(Record!);
    }

    private void OnThrown(RSCallBackData reply)
    {
        if (CheckReply(reply) && reply.body is RSEventMarbleGachaPacketBody thrown)
            PlayDraw(Go(thrown.picked), () => ShowPrize(thrown.received));
    }

    /// <summary>The dice rolls, the figure goes, and what it comes to does its work.</summary>
    private IEnumerator<Wait> Go(int steps)
    {
        // Takes the die off the display only; the record is left alone.
        SetDice(mRemainDiceCount - 1);
        yield return Done(then => mDice.PlayRoll(steps, then));
        yield return Done(then => mPiece.PlayMove(UIEventMarble_Piece.BehaviorType.MOVE_FOWARD, steps, then));
        yield return Wait.Seconds(PAUSE);
        EventMarbleBoard cell = mCellInfo[mPiece.Place];
        if (cell.cellType is MarbleBoardCellType.FORWARD or MarbleBoardCellType.BACK)
        {
            yield return Done(then => Jump(cell.cellType == MarbleBoardCellType.BACK, then));
            yield return Wait.Seconds(PAUSE);
            // One jump is enough, wherever it ends.
            cell = mCellInfo[mPiece.Place];
        }
        // Tested after the jump, so a ladder or slide that ends on a dice field still gives its
        // dice.
        if (cell.cellType == MarbleBoardCellType.DICE)
            yield return Done(then => mDIceAdd.PlayDiceAddAni(() => SetDice(mRemainDiceCount + cell.parameter), then));
    }

    private static Wait Done(Action<Action> act)
    {
        // Turns a callback into something Go can yield on. It also works if act calls back at
        // once, but if the callback never comes, Go waits for ever.
        bool isDone = false;
        act(() => isDone = true);
        return Wait.Until(() => isDone);
    }

    /// <summary>Where a ladder or a slide leads is known to the town.</summary>
    private void Jump(bool isBack, Action then)
    {
        int target = UserManager.Instance.GetEventData(Master.id).Place;
        // The length is added so that a way across the start stays positive. On 20 fields, a
        // ladder from 18 to 3 gives 3 - 18 + 20 = 5, and a slide from 15 to 6 gives 29, which the
        // remainder below makes 9.
        int fields = (isBack ? mPiece.Place - target : target - mPiece.Place) + mPostionCells.Length;
        mPiece.PlayJump(isBack ? UIEventMarble_Piece.BehaviorType.MOVE_BACK : UIEventMarble_Piece.BehaviorType.MOVE_FOWARD, fields % mPostionCells.Length, then);
    }

    /// <summary>
    /// The piece calls this whenever a forward move passes or reaches the start, jumps included.
    /// </summary>
    private void AddTurnCount()
    {
        mTurnCount++;
        SetGaugeItem();
    }

    private void SetDice(long count)
    {
        mRemainDiceCount = count;
        mDiceCountLabel.Text = $"{count}";
    }

    private void SetGaugeItem()
    {
        int all = UIEventGift.ShowTrack(mGaugeItem, mGifts, gift => gift.requireCount, (place, gift, from) =>
            place.SetInfo(gift, mTurnCount, from, Record.RoundGifts.Contains(gift.requireCount), OnRewardItemClick));
        // Rounds beyond the end of the track are shown as its end.
        mProgressLabel.Text = UIUtils.StringFormat(TEXT_ROUNDS, Math.Min(mTurnCount, all), all);
    }

    /// <summary>
    /// A gift is known by its number of rounds, both in the request and in RoundGifts.
    /// </summary>
    private void OnRewardItemClick(EventMarble gift) => WebManager.Instance.RequestEventMarbleReward((short)gift.requireCount, reply =>
    {
        if (!CheckReply(reply))
            return;
        AttributionManager.Instance.SendEvent($"marble_{gift.index}", $"{Master.id}");
        if (reply.body is RSEventMarbleRewardPacketBody { received: { Length: > 0 } received })
            SayWhere(received, TEXT_HERE);
        Reload();
    });
}
