/*
 * Lays the ground for tests that work through the town's windows as a player does. A test calls
 * Open first, which fills the town and opens its windows, and then goes on with Press and WaitFor.
 * Both let time pass afterwards, so the next act finds the screen at rest.
 */
using Game.Tools;
using Game.Town.Tower;

namespace Tests.Game.Town;

/// <summary>A town with all its windows, and nobody behind it who keeps accounts. What is done is done by buttons.</summary>
public abstract class TownWindowTest : AppTest
{
    protected static LobbyBGManager Town => LobbyBGManager.Instance;
    protected static UIWindowLobbyBG View => UIWindowLobbyBG.mInst!;

    protected TownWindowTest()
    {
        LoadedGame.Prepare();
        UserManager.Instance.SetBestStageIndex(StageModeType.Normal, 10020);
    }

    protected void Open(int floors, int steps)
    {
        // The town is filled before its window opens, so the window has something to draw.
        TownKickStart.Fill(floors, steps);
        UIManager.Instance.OpenModalWindow<UIWindowLobbyBG>();
        UIManager.Instance.OpenModalWindow<UIWindowLobby>();
        app.StepFor(0.5f);
    }

    /// <summary>
    /// Windows on their way out don't count, so null also means that one is closing.
    /// </summary>
    protected static T? Shown<T>() where T : UIBaseWindow => UIManager.Instance.FindUIWindow<T>(active: true, window => !window.mIsClose);

    /// <summary>Waits until a window stands still.</summary>
    protected T WaitFor<T>(float seconds = 2) where T : UIBaseWindow
    {
        Assert.True(app.StepUntil(() => Shown<T>() != null, seconds), $"{typeof(T).Name} didn't open");
        app.StepFor(0.3f);
        return Shown<T>()!;
    }

    protected void Press(Node button)
    {
        // Fails right here when the button can't be reached, instead of later at a window that
        // never came.
        Assert.True(Touch.Click(button), $"{button.Name} can't be pressed");
        app.StepFor(0.3f);
    }

    protected void Press(UIBaseWindow window, string button) => Press(window.Node.FindDeep(button)!);
}
