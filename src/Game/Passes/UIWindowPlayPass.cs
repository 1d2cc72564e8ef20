/*
 * Shows the levels of the month's pass with a medal gauge and a countdown, and asks the server for
 * their gifts. SetInfo has to fill the table and the end time first, because the step count, the
 * rows and the clock read them. Each row gets OnReciveItem as its callback, and the answer to that
 * request goes through OnPlayPassReward to ShowGift.
 */
namespace Game.Passes;

/// <summary>The month's pass: medals from stages open its levels.</summary>
[Window(30093)]
public sealed class UIWindowPlayPass : UIPassWindow
{
    private const string NO_LEVEL = "-";

    public Slider mMedalGauge = null!;

    /// <summary>How many medals of this level the player has, and how many it takes.</summary>
    public Label mNeedMedal = null!;
    public Label mNextLevel = null!;
    public Label mRemainTime = null!;

    private List<PlayPassTable> mPlayPassTable = [];

    /// <summary>When the month ends whose levels are shown.</summary>
    private long end;

    protected override int Pass => GameTableManager.Instance.ContentsConf?.playpassId ?? 0;
    protected override bool IsOwned => User.IsOwnedPlayPassPaidItem();
    protected override int StepCount => mPlayPassTable.Count;
    protected override int ReachedCount => PlayPass.Reached.Count();

    public override void SetInfo(IUIInfoData? data)
    {
        // The window may have been kept since another month.
        mPlayPassTable = GameTableManager.Instance.GetPlayPassTable() ?? [];
        end = GameTableManager.Instance.GetPlayPassEndDateOfMonth();
        SetTimer();
        // Levels count from 1 and rows from 0, so a first waiting gift at level 5 opens the list
        // at row 4.
        Open(PlayPass.Reached.FirstOrDefault(PlayPass.HasGift).level - 1);
        base.SetInfo(data);
    }

    public override void Refresh()
    {
        base.Refresh();
        SetUI();
    }

    /// <summary>
    /// Reached levels have to be the first rows of the table: a count of 5 marks rows 0 to 4 as
    /// reached and row 4 as the last.
    /// </summary>
    public override void OnScrollUpdateItem(int index, Node row) => row.Get<UIScrollItemPlayPass>()?.SetInfo(
        mPlayPassTable[index], IsOwned, isReached: index < ReachedCount, isLast: index == ReachedCount - 1, OnReciveItem);

    public void OnPlayPassRulePopup() => UIManager.Instance.OpenModalWindow<UIPlayPassRulePopup>();

    protected override void OnShown()
    {
        base.OnShown();
        Run(ShowTime());
    }

    private void SetUI()
    {
        GameTableManager tables = GameTableManager.Instance;
        if (tables.FindNullableData<PlayPassTable>(tables.GetPlayPassNextLevelIndex()) is not { } next)
        {
            (mNextLevel.Text, mNeedMedal.Text) = (NO_LEVEL, "");
            return;
        }
        // The need includes the earlier levels, so without this level's own medals it is what
        // those took. With a need of 50, 20 of it for this level, and 42 medals in all, before is
        // 30 and the gauge shows 12 of 20.
        int before = tables.GetNeedPlayPassMedal(next.index) - next.medal;
        // After the last level medals have nothing left to bring.
        int medals = Math.Min(User.GetPlayPassTotalMedalCount() - before, next.medal);
        mNextLevel.Text = $"{next.level}";
        mNeedMedal.Text = UIUtils.GetCountOf(medals, next.medal);
        mMedalGauge.Show((float)medals / next.medal);
    }

    private void SetTimer() => mRemainTime.Text = UIUtils.GetRemainTime(end - ServerClock.Seconds, oneLine: true);

    /// <summary>
    /// SetInfo has already written the time, so this waits a second before its first update.
    /// </summary>
    private IEnumerator<Wait> ShowTime()
    {
        while (true)
        {
            yield return Wait.Seconds(1, Clock.Wall);
            SetTimer();
        }
    }

    private void OnReciveItem(short index, bool isFree) => WebManager.Instance.RequestUserPlayPassReward(index, isFree, OnPlayPassReward);

    private void OnPlayPassReward(RSCallBackData reply) => ShowGift(reply, body => (body as RSUserPlayPassRewardPacketBody)?.received);
}

/// <summary>Tells how the month's pass works.</summary>
[Window(30094)]
public sealed class UIPlayPassRulePopup : UINoticeWindow;
