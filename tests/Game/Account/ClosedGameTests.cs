/*
 * Checks which notices the game leaves with the desktop when it quits, and that a later start
 * takes them back. Every visit gets the same QuietMachine through Start, so its plans outlive the
 * single run as a real desktop would. Play brings a player into the lobby with a heart to wait
 * for, and raising Quitting makes the game hand over its plans, which the tests then count by
 * their text.
 */
namespace Tests.Game.Account;

/// <summary>The game is closed, and the desktop tells its player what he agreed to hear.</summary>
public sealed class ClosedGameTests : WorldTest
{
    private const int HEARTS_FULL = 1017000;
    private const int LONG_AWAY = 1017001;

    private readonly QuietMachine desktop = new();

    private IEnumerable<Notice> Planned => desktop.Planned.Values.SelectMany(notices => notices);

    [Theory]
    [InlineData(true, true, 1, 5)]
    [InlineData(true, false, 0, 5)]
    [InlineData(false, false, 0, 0)]
    public void TellsWhatThePlayerAgreedTo(bool isManage, bool isHeartFull, int hearts, int reminders)
    {
        using Visit visit = Play(folder);
        // Both settings must stand before Quitting is raised, as the plans are made then. In the
        // rows, turning off only IsHeartFull loses the one heart notice and keeps the five
        // reminders, while turning off both leaves nothing.
        PushManager.Instance.IsManage = isManage;
        PushManager.Instance.IsHeartFull = isHeartFull;
        visit.App.Quitting.Raise();

        Assert.Equal((hearts, reminders), (Count(HEARTS_FULL), Count(LONG_AWAY)));
        Assert.All(Planned, notice => Assert.True(notice.Time > clock.Town.Time.GetUtcNow()));
    }

    /// <summary>Whoever closes it before it knows him is told what was planned last time, as far as that can be read.</summary>
    [Theory]
    [InlineData(false, 5)]
    [InlineData(true, 0)]
    public void TheNextStartTakesItBack(bool isDamaged, int left)
    {
        Close(folder);
        // Broken JSON. The start still clears the desktop, but at quitting there is nothing
        // readable to plan again, so 0 notices are left and not 5.
        if (isDamaged)
            File.WriteAllText(Path.Combine(folder, "notifications.bin"), "[{");
        clock.Pass(TimeSpan.FromDays(1).TotalSeconds);

        using (Visit brief = Start(folder))
        {
            // A single step, so the game is closed long before the lobby.
            brief.App.Step();
            Assert.Empty(Planned);
            brief.App.Quitting.Raise();
            Assert.Equal(left, Planned.Count());
        }
        using Visit later = Start(folder);
        later.GoToLobby();
        Assert.Empty(Planned);
    }

    [Fact]
    public void AnotherPlayersNoticesStay()
    {
        Close(folder);
        string other = Directory.CreateDirectory(Path.Combine(folder, "players", "fern")).FullName;
        Close(other);
        // One entry for each of the two folders. Playing in the second removes its own entry and
        // leaves that of the first.
        Assert.Equal(2, desktop.Planned.Count);
        using Visit back = Play(other);
        Assert.Single(desktop.Planned);
    }

    private int Count(int text) => Planned.Count(notice => notice.Text == GameTableManager.GetText(text));

    private Visit Start(string place) => new(world, place, () => App.Current.Device.Machine = desktop);

    /// <summary>A player who has spent a heart.</summary>
    private Visit Play(string place)
    {
        Visit visit = Start(place);
        visit.GoToLobby();
        PushManager.Instance.NoteVisit();
        // With one heart left and its time counted from now, the moment of full hearts still lies
        // ahead when the game closes.
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Heart, 1);
        UserManager.Instance.SetHeartTime(ServerClock.Seconds);
        return visit;
    }

    private void Close(string place)
    {
        using Visit visit = Play(place);
        visit.App.Quitting.Raise();
    }
}
