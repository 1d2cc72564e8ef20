/*
 * Keeps the latest log lines in memory and shows one type of them at a time. A DebugLogEvent
 * reaches OnDebugLog, and OnAddDebugLog stores its line in the list of its type and in the
 * collecting lists, then redraws the list in sight. OnChangeLog switches to the type chosen in the
 * drop-down. dLogList and mItemScroll are both indexed by SimulatorDebugLogType, so their order
 * has to agree with the enum.
 */
namespace Workshop.Simulator;

/// <summary>The lines of the log, sorted by how bad they are.</summary>
public sealed class PuzzleSimulatorLogUI : Component
{
    private const int LimitLogCount = 100;
    private const float ROW_WIDTH = 1500;
    private const float ROW_HEIGHT = 40;

    /// <summary>A list for each type, in their order.</summary>
    public UIListView[] mItemScroll = [];
    public DropDown currentViewType = null!;

    private readonly List<string>[] dLogList = [.. Enumerable.Range(0, (int)SimulatorDebugLogType.CNT).Select(_ => new List<string>())];
    private Choices<SimulatorDebugLogType> mdisplayLogViewType = null!;
    private SimulatorDebugLogType ePrevType;

    public void OnChangeLog()
    {
        // Hides before it shows: if the same type is chosen again, the other order would leave its
        // list hidden.
        mItemScroll[(int)ePrevType].Node.Active = false;
        ePrevType = mdisplayLogViewType.Value;
        mItemScroll[(int)ePrevType].Node.Active = true;
        ShowLines();
    }

    public void OnAddDebugLog(SimulatorDebugLogType type, string text)
    {
        // A warning lands in three lists, Warning, ALL and ALL_Warning; a plain line in two, Log
        // and ALL.
        AddLog(type, text);
        AddLog(SimulatorDebugLogType.ALL, text);
        if (type is SimulatorDebugLogType.Warning or SimulatorDebugLogType.Error)
            AddLog(SimulatorDebugLogType.ALL_Warning, text);
        ShowLines();
    }

    protected override void OnCreated()
    {
        mdisplayLogViewType = new(currentViewType, SimulatorDebugLogType.ALL_Warning,
            ("정상로그", SimulatorDebugLogType.Log), ("경고", SimulatorDebugLogType.Warning), ("에러", SimulatorDebugLogType.Error),
            ("모든경고", SimulatorDebugLogType.ALL_Warning), ("모든로그", SimulatorDebugLogType.ALL));
        for (int i = 0; i < mItemScroll.Length; i++)
        {
            // A variable of its own for each pass, because the callback runs later; by then i,
            // which the passes share, would have moved on.
            List<string> lines = dLogList[i];
            mItemScroll[i].OnUpdateItem = (index, row) => row.Get<PuzzleSimulatorLogScrollItem>()?.SetData(lines[index]);
            mItemScroll[i].Init(ROW_WIDTH, ROW_HEIGHT);
            mItemScroll[i].Node.Active = false;
        }
        // Needs the choices and the hidden lists from above, and brings the first list into sight.
        OnChangeLog();
    }

    protected override void OnShown() => Own(UIEvent.AddEvent<DebugLogEvent>(OnDebugLog));

    private void OnDebugLog(IEvent? data)
    {
        if (data is SimulatorLogEventData line)
            OnAddDebugLog((SimulatorDebugLogType)line.eLogType, line.mValue);
    }

    private void AddLog(SimulatorDebugLogType type, string text)
    {
        List<string> lines = dLogList[(int)type];
        // A full list loses its oldest line first, so the 101st line pushes out the 1st.
        if (lines.Count == LimitLogCount)
            lines.RemoveAt(0);
        lines.Add(text);
    }

    private void ShowLines() => mItemScroll[(int)ePrevType].SetItemCount(dLogList[(int)ePrevType].Count, UIListView.ItemInitType.Reset);
}

public sealed class PuzzleSimulatorLogScrollItem : Component
{
    public Label mLogDesc = null!;

    /// <summary>There is room for one line; what an error has below it stands in the terminal.</summary>
    public void SetData(string text)
    {
        if (text != "")
            mLogDesc.Text = text.Split('\n')[0];
    }
}
