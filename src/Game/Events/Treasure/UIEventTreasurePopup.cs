/*
 * Shows the chests of the day and opens those for which enough blocks were found. OnCreated pairs
 * the table's rows with the places on the map, and Refresh fills each place from Record. A tap
 * reaches StartGacha, which asks the server, plays the opening and then shows the prize. One index
 * serves as row, place and the type sent to the server, so the table's order must be kept.
 */
namespace Game.Events.Treasure;

/// <summary>A map with five chests, which special pieces dig up.</summary>
[Window(30071)]
public sealed class UIEventTreasurePopup : UIEventPopup
{
    private const int SOUND_DIG = 2180;
    private const float OPENING_TIME = 1;

    private static readonly Dictionary<int, string> Milestones = new()
    {
        [1101] = "treasure_horizon", [1102] = "treasure_vertical", [1103] = "treasure_bomb", [1106] = "treasure_missile", [1107] = "treasure_mirrorball",
    };

    /// <summary>A chest that opens; it plays while it is shown.</summary>
    public Node mTreasureBoxAni = null!;
    public UIScrollItem_EventTreasure[] mTreasureBoxes = [];

    /// <summary>The least and the most that can lie in a chest.</summary>
    public Label mRewardRange = null!;

    private EventTreasureTable[] mTableList = [];

    protected override int ListsNeeded => 3;

    protected override void OnCreated()
    {
        base.OnCreated();
        // Rows beyond the places on the map are left out; Refresh hides places without a row.
        mTableList = [.. GameTableManager.Instance.Rows<EventTreasureTable>().Take(mTreasureBoxes.Length)];
        // A chest without a group adds nothing, and lots with a count of 0 don't lower the least.
        int[] counts = [.. mTableList.SelectMany(chest => GameTableManager.Instance.GetGachaGroup(chest.gachaType) ?? []).Select(lot => lot.count).Where(count => count > 0)];
        // Min and Max throw on an empty array, so without counts the label stays as it is.
        if (counts.Length > 0)
            mRewardRange.Text = $"{UIUtils.GetCountComma(counts.Min())}～{UIUtils.GetCountComma(counts.Max())}";
    }

    protected override void Begin()
    {
        if (CheckEventActive(isClosing: true) && mTableList.Any(chest => Record.CanOpen(chest)))
            SoundManager.Instance.PlaySound(SOUND_DIG);
    }

    protected override void Refresh()
    {
        mTreasureBoxAni.Active = false;
        for (int i = 0; i < mTreasureBoxes.Length; i++)
        {
            mTreasureBoxes[i].Node.Active = i < mTableList.Length;
            if (i < mTableList.Length)
                mTreasureBoxes[i].SetInfo(mTableList[i], i, Record.FoundFor(mTableList[i]), Record.HasOpened(mTableList[i]), StartGacha);
        }
    }

    public void StartGacha(int index)
    {
        Renew();
        // Read before the request, so the milestone names the event in which the chest was tapped.
        string plan = $"{Master.id}";
        WebManager.Instance.RequestEventTreasure((short)index, reply =>
        {
            if (!CheckReply(reply) || reply.body is not RSEventTreasurePacketBody { received: var received })
                return;
            // Goes by the table's index, not the place. A chest that isn't listed sends nothing.
            if (Milestones.TryGetValue(mTableList[index].index, out string? milestone))
                AttributionManager.Instance.SendEvent(milestone, plan);
            if (received.Length == 0)
                Reload();
            else
                PlayDraw(Open(mTreasureBoxes[index].Node), () => ShowPrize(received));
        });
    }

    private IEnumerator<Wait> Open(Node chest)
    {
        mTreasureBoxAni.Position = chest.Position;
        mTreasureBoxAni.Active = true;
        chest.Active = false;
        try
        {
            yield return Wait.Seconds(OPENING_TIME);
        }
        finally
        {
            // Stands in finally so that the chest also comes back when the routine is disposed
            // during the wait.
            chest.Active = true;
        }
    }
}
