/*
 * Compares what locked parts of the game tell a newcomer with when they really open. Each door has
 * one function that reads its text and one that asks whether it is open. The test takes the stage
 * from the text, wins all but that one, then wins it too, and expects the door to open only then.
 */
using System.Text.RegularExpressions;
using Tests.Game.Account;

namespace Tests.Game.UI;

/// <summary>Whoever comes too early reads which stage he has to win, and that one opens the door.</summary>
public sealed partial class EarlyDoorTests : VisitTest
{
    /// <summary>
    /// The functions open their windows when they are called, so each call sees the progress made
    /// so far.
    /// </summary>
    private static readonly Dictionary<string, (Func<string> Read, Func<bool> IsOpen)> Doors = new()
    {
        ["events"] = (() => Told(Visit.Open<UIWindowLobby>()!.OnBattlePassClick), () => User.IsShowEventNotice()),
        ["gifts of the day"] = (() => Told(() => UIUtils.ShortcutsUI(Shortcuts.ATTENDANCE)), () => User.IsOpenAttendance()),
        ["guilds"] = (() => Told(() => UIUtils.ShortcutsUI(Shortcuts.GUILD)), () => GuildManager.Instance.IsGuildContentOpen()),
        ["draws"] = (() => Told(Open<UIWindowShop>().OnLockClick), () => !Open<UIWindowShop>().mLock!.Active),
        ["lessons"] = (() => Second<UITutorialList, UIScrollItemTutorial>().mStage!.Text, () => !Second<UITutorialList, UIScrollItemTutorial>().mNonObject!.Active),
        ["furniture"] = (() => Furniture.mLabelLock.Text, () => !Furniture.mObjLocked.Active),
        ["films"] = (() => Second<UIWindowOva, UIScrollItemOva>().mLabelTitle.Text, () => Second<UIWindowOva, UIScrollItemOva>().mObjAble.Active),
    };

    /// <summary>
    /// Only the names are handed to xUnit, and the test looks up the functions by them.
    /// </summary>
    public static TheoryData<string> Names => [.. Doors.Keys];

    private static UserManager User => UserManager.Instance;

    private static UIScrollItemMapTheme Furniture
    {
        get
        {
            // The tab is chosen before the window opens, so the list is built from the shop's
            // furniture.
            LobbyBGManager.Instance.mThemeTab = UIWindowMapTheme.TAB.Shop;
            return Second<UIWindowMapTheme, UIScrollItemMapTheme>();
        }
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void OpensWithTheStageThatItTells(string door)
    {
        // Takes the first number in the text. If it names stage 30, the door must be closed after
        // 29 and open after 30.
        int stage = int.Parse(Number().Match(Doors[door].Read()).Value);
        Win(stage - 1);
        Assert.False(Doors[door].IsOpen());
        Win(stage);
        Assert.True(Doors[door].IsOpen());
    }

    /// <summary>
    /// Players read stage numbers, while progress is kept as an index, so the number is converted
    /// first.
    /// </summary>
    private static void Win(int stage) => User.SetBestStageIndex(StageModeType.Normal, User.ConvertStageIndex(stage));

    private static string Told(Action press)
    {
        press();
        return Visit.Open<UIWindowToast>()!.mLabelToastMessage!.Text;
    }

    /// <summary>The second row of a list, which a newcomer finds locked.</summary>
    private static TRow Second<TWindow, TRow>() where TWindow : UIBaseWindow where TRow : Component =>
        Open<TWindow>().Node.GetAll<TRow>().ElementAt(1);

    /// <summary>Opens a window anew, so that it shows what has changed.</summary>
    private static T Open<T>() where T : UIBaseWindow
    {
        Visit.Open<T>()?.Close();
        // Gives the old window time to go, or the new one might not be built from the changed
        // progress.
        App.Current.StepFor(1);
        return UIManager.Instance.OpenModalWindow<T>()!;
    }

    [GeneratedRegex("[0-9]+")]
    private static partial Regex Number();
}
