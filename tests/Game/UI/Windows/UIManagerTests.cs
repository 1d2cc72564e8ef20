/*
 * Opens, closes and covers windows through UIManager and checks their order, their reuse and the
 * callbacks they make. Most tests open two-button dialogs with the helper Open and let callbacks
 * write into log, so that one comparison shows what happened, how often and in which order. Keys,
 * clicks and the pause of the stage are checked against the same stack of windows.
 */
namespace Tests.Game.UI.Windows;

public sealed class UIManagerTests : WindowTest
{
    private readonly List<string> log = [];

    [Fact]
    public void AModalWindowComesBackOnTopAndModelessOnesMultiply()
    {
        // A modal type has one instance: opening it again returns the same window with the new
        // data and lifts it over the dialogs opened since.
        var popup = windows.OpenModalWindow<UINetworkErrorPopup>()!;
        UIWindowDialogCommon first = Open("first"), second = Open("second");
        var data = new UIIntInfoData();

        Assert.NotSame(first, second);
        Assert.Same(popup, windows.OpenModalWindow<UINetworkErrorPopup>(data));
        Assert.Same(data, popup.GetInfoData());
        Assert.True(popup.mPanel!.Order > second.mPanel!.Order);

        first.Close();
        // A closed dialog is taken up again for the next one, whereas two open at once must be two
        // windows.
        Assert.Same(first, Open("third"));
    }

    [Fact]
    public void PanelsCloseUpWhenAWindowBelowOthersGoes()
    {
        UIWindowDialogCommon[] open = [Open("a"), Open("b"), Open("c")];
        Assert.Equal([1, 2, 3], open.Select(window => window.mPanel!.Order));

        open[1].Close();

        // The gap left by the middle window is closed, so c moves from 3 to 2.
        Assert.Equal([1, 2], new[] { open[0], open[2] }.Select(window => window.mPanel!.Order));
    }

    [Fact]
    public void ClosingCallsBackInOrderAndOnce()
    {
        UIEvent.AddEvent<UICloseEvent>(_ => log.Add("event"));
        UIWindowDialogCommon window = Open("a");
        // The node must already be inactive when this callback runs, which the logged True shows.
        window.SetInActiveCallBack(() => log.Add($"hidden {!window.Node.Active}"));
        window.SetCloseCallBack(() => log.Add("closed"));

        window.Close();
        // The second Close finds the window closed and must add nothing to the log.
        window.Close();

        Assert.Equal(["hidden True", "closed", "event"], log);
    }

    [Fact]
    public void ADialogOfTheTopLayerIsDestroyedAlone()
    {
        UIWindowDialogCommon below = Open("below", answer => log.Add($"{answer}"));
        UIWindowDialogCommon top = UIWindowDialogCommon.SystemMessageOpen(DialogButtonOptionType.ButtonOne, "top")!;

        // A system message is destroyed when answered, while an ordinary dialog, closed further
        // down, still exists for reuse. The answer must not reach the dialog below.
        top.OnConfirmClick();

        Assert.False(top.Exists);
        Assert.True(below.Node.ActiveInTree);
        below.OnConfirmClick();
        Assert.Equal(["Confirm"], log);
        Assert.True(below.Exists);
    }

    [Fact]
    public void TheBackKeyGoesToTheTopWindowAndThenAsksToQuit()
    {
        Open("low", answer => log.Add($"low {answer}"));
        Open("high", answer => log.Add($"high {answer}"));

        UIEvent.Invoke<EventEscape>();
        Assert.Equal(["high Cancel"], log);
        UIEvent.Invoke<EventEscape>();
        // The second press has closed the low dialog, so no window is left. While the lock is set,
        // the key must not bring up the question.
        windows.QuitDialogLocked = true;
        UIEvent.Invoke<EventEscape>();
        Assert.Null(windows.GetTopUI());

        windows.QuitDialogLocked = false;
        UIEvent.Invoke<EventEscape>();
        Assert.Equal("Quit?", Assert.IsType<UIWindowDialogCommon>(windows.GetTopUI()).mDescription!.Text);
        // In this question Confirm keeps the game running and Cancel quits it, the reverse of what
        // the button names suggest.
        Touch.Click(app.Root.FindDeep("confirm")!);
        Assert.False(app.HasQuit);

        UIEvent.Invoke<EventEscape>();
        Touch.Click(app.Root.FindDeep("cancel")!);
        Assert.True(app.HasQuit);
    }

    [Fact]
    public void EnterPressesTheFirstButtonOfTheTopDialog()
    {
        Open("low", answer => log.Add($"low {answer}"));
        Open("high", answer => log.Add($"high {answer}"));
        UINetworkErrorPopup.OpenModal();

        // The network popup lies on top and takes the first Enter, so neither dialog may answer
        // yet.
        Press(EditKey.Enter);
        Assert.Empty(log);
        Press(EditKey.Enter);
        Assert.Equal(["high Confirm"], log);
        // Space and then Enter give just one answer of the low dialog.
        Press(EditKey.Space);
        Press(EditKey.Enter);
        Assert.Equal(["high Confirm", "low Confirm"], log);

        void Press(EditKey key)
        {
            app.Input.Feed(RawEvent.Press(key));
            // The key is only queued by Feed; the frames let it be handled and the window close
            // before the next one.
            app.Step(10);
        }
    }

    [Fact]
    public void FullScreenPagesBringBackWhatTheyCovered()
    {
        var popup = windows.OpenModalWindow<UINetworkErrorPopup>()!;
        Open("question");
        UIWindowToast.Open("toast", 9);

        // Saving hides the popup and the dialog but leaves the toast. Loading brings both back
        // with their text and in their former order.
        windows.HistorySave();
        Assert.False(popup.Node.ActiveInTree);
        Assert.NotNull(windows.FindUIWindow<UIWindowToast>(active: true));
        windows.LoadHistoryWithoutFadeInOut();

        Assert.True(popup.Node.ActiveInTree);
        UIWindowDialogCommon question = windows.FindUIWindow<UIWindowDialogCommon>(active: true)!;
        Assert.Equal("question", question.mDescription!.Text);
        Assert.True(question.mPanel!.Order > popup.mPanel!.Order);
    }

    [Fact]
    public void AStageStandsStillUntilTheLastWindowHasGone()
    {
        StagePause pause = StagePause.Instance;
        // Added before any window opens, so the first change is caught. Two windows give one True,
        // and False comes only when none is left.
        pause.Changed.Add(() => log.Add($"{pause.Any}"));
        UIWindowDialogCommon first = Open("a"), second = Open("b");

        first.Close();
        Assert.True(pause.Any);
        // Scenes put windows away without closing them.
        windows.RemoveUISubTopLayer();

        Assert.Equal(["True", "False"], log);
        Assert.False(second.Exists);
    }

    /// <summary>
    /// Opens a dialog with two buttons; without a callback its answer goes unnoticed.
    /// </summary>
    private static UIWindowDialogCommon Open(string text, Action<DialogButtonClickType>? answered = null) =>
        UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonTwo, text, answered)!;
}
