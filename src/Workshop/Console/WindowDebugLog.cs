namespace Workshop.Console;

/// <summary>Shows the lines of the log above the game.</summary>
public sealed class WindowDebugLog : Component
{
    private const int CLOSED = 0;
    private const int OPEN = 1;

    public LinePaper mPaper = null!;

    /// <summary>What is seen of the closed window, and of the open one.</summary>
    public Node[] mGroups = [];

    /// <summary>The latest window, if there is one.</summary>
    public static WindowDebugLog? mInstance => App.Current.ServiceOrNone<WindowDebugLog>().Live;

    public static void AddLogText(string text) => mInstance?.mPaper.Add(text);

    public void ShowGroup(int index)
    {
        mGroups.ShowGroupArrayObject(index);
        if (index == OPEN)
            mPaper.Run(mPaper.ScrollToEnd());
    }

    public void OnOpen() => ShowGroup(OPEN);
    public void OnClose() => ShowGroup(CLOSED);

    protected override void OnCreated()
    {
        App.Provide(this);
        ShowGroup(OPEN);
    }
}
