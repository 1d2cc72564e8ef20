using Server.Store;

namespace Ways;

/// <summary>
/// Presses anything anywhere, while his line, his computer and his town give him trouble. The same seed gives the same play in
/// the same town.
/// </summary>
public sealed class RandomPlayer : IRandomPlay
{
    /// <summary>Presses from one trouble to the next.</summary>
    private const int PEACE = 12;

    /// <summary>Seconds in which every player finds the way home, once his line is sound.</summary>
    private const float PATIENCE = 180;

    /// <summary>Seconds in which the game and the town should agree about him.</summary>
    private const float TIME_TO_HEAR = 30;

    private const int KEPT_DEEDS = 60;

    private readonly SharedTown town;
    private readonly ulong seed;
    private readonly Rng chance;
    private readonly string folder = Directory.CreateTempSubdirectory("player-").FullName;
    private readonly Queue<string> deeds = [];

    /// <summary>How far he came in each town of his own. He may begin another one, and return.</summary>
    private readonly Dictionary<long, Standing> before = [];
    private readonly Trouble[] troubles;

    private readonly Receipts receipts;

    private Visit visit;
    private AutoPlayer machine = null!;

    private delegate string Trouble();

    /// <param name="won">How many stages he has won by now, with all their stars.</param>
    public RandomPlayer(SharedTown town, ulong seed, int won = 0)
    {
        (this.town, this.seed, chance) = (town, seed, new Rng(seed));
        troubles = [CutLine, MendLine, MendLine, LoseAnswers, SlowDown, Kill, StartTownAnew, StayAway, LetPlay, LetPlay, LogOut];
        receipts = new Receipts(town);
        visit = Come(() => Visit.RememberWins(won));
    }

    public int Presses { get; private set; }
    public double Played { get; private set; }
    public Action<string>? Told { get; set; }

    /// <summary>By which the town knows him; 0 before that.</summary>
    public long Key => App.Service<UserManager>().GetUserKey();

    private App App => visit.App;

    public void Act() => Act(Hand.DoAnything);

    /// <param name="deed">What he does when he has no trouble.</param>
    public void Act(Func<Rng, string> deed)
    {
        TakeTurn();
        if (App.HasQuit)
            Restart();
        Note(chance.Int(PEACE) == 0 ? troubles[chance.Int(troubles.Length)]() : deed(chance));
        receipts.Press = ++Presses;
        Step(chance.Int(1, 25));
    }

    public void Settle()
    {
        TakeTurn();
        GoHome();
        // What was missed is told after the next answer.
        WebManager.Instance.Ask<RSItemAllPacketBody>("api/item/all", new RQItemAllPacketBody(), _ => { });
        GoHome();
        long key = UserManager.Instance.GetUserKey();
        string[] differences = ["he is unknown"];
        for (double end = Played + TIME_TO_HEAR; differences.Length > 0 && Played < end; Step(25))
        {
            if (town.Find(key) is { } citizen)
                differences = [.. Standing.Shown().DifferencesFrom(Standing.Written(citizen, town.Hearts, town.Now))];
        }
        Check("The game and the town don't agree", differences);
        Standing now = Standing.Shown();
        if (before.TryGetValue(key, out Standing? last))
            Check("Something was lost", now.LossesSince(last));
        before[key] = now;
        Check("Something was paid twice", receipts.Faults);
        Check("Something went wrong in the game", visit.Errors);
        Check("Something went wrong in the town", town.Problems);
        Note("home");
    }

    /// <summary>At home, asks for the news and finds them to be true.</summary>
    /// <param name="differences">Between his game and the town.</param>
    /// <exception cref="DeadEndException">They aren't.</exception>
    public void Hear(Action ask, Func<IEnumerable<string>> differences)
    {
        TakeTurn();
        ask();
        string[] found = ["he hears nothing"];
        for (double end = Played + TIME_TO_HEAR; found.Length > 0 && Played < end;)
        {
            Step(25);
            // What the town knows may be on its way to him.
            if (WebManager.Instance.HasAnswers)
                found = [.. differences()];
        }
        Check("The game and the town don't agree", found);
    }

    public void Dispose()
    {
        Leave();
        Directory.Delete(folder, recursive: true);
    }

    private void TakeTurn()
    {
        App.Bind();
        town.CatchUp(App);
    }

    private void Step(int frames)
    {
        App.Step(frames);
        Played += frames * App.STEP_MICROS / 1_000_000.0;
    }

    private void Note(string deed)
    {
        while (receipts.Asked.TryDequeue(out string? asked))
            Keep($"   {asked}");
        Keep(deed);
    }

    private void Keep(string deed)
    {
        deeds.Enqueue($"{Played:0.0} {deed}");
        Told?.Invoke(deeds.Last());
        if (deeds.Count > KEPT_DEEDS)
            deeds.Dequeue();
    }

    private void Check(string what, IEnumerable<string> faults)
    {
        string[] all = [.. faults];
        if (all.Length > 0)
            throw Fail($"{what}: {string.Join("; ", all)}");
    }

    private DeadEndException Fail(string what) => new(
        $"Seed {seed}, {Presses} presses: {what}\n{Describe()}\n{string.Concat(visit.Errors.Take(3).Select(error => error + "\n"))}"
        + $"{string.Join('\n', deeds)}\n{string.Join('\n', visit.Lines.TakeLast(20))}");

    private string Describe()
    {
        List<string> windows = [];
        UIManager.Instance.FindFromTop(window =>
        {
            windows.Add(window.Node.Name + (window.mIsClose ? " (closed)" : ""));
            return false;
        });
        IEnumerable<string> texts = UIManager.Instance.GetSeenUI()?.Node.GetAll<Label>().Select(label => label.Text).Where(text => text != "").Take(6) ?? [];
        return $"{GameSceneManager.Instance.GetCurSceneType()}, windows: {string.Join(", ", windows)}; top says: {string.Join(" | ", texts)}"
            + (App.Input.Locks.Any ? "; touches are locked" : "") + (UIUtils.IsCurtainDown ? "; the curtain is down" : "")
            + (LocalModeManager.IsLocal ? "; offline" : "") + (WebManager.Instance.IsExistReqQueue() ? "; requests wait" : "");
    }

    private Visit Come(Action? prepare = null)
    {
        Visit made = new(receipts, town.Time, folder, prepare, seed: seed);
        town.Join(made.App);
        machine = new Node("player", made.App.Root) { Kept = true }.Add<AutoPlayer>();
        machine.Enabled = false;
        return made;
    }

    private void Leave()
    {
        town.Leave(App);
        visit.Dispose();
    }

    private void Restart()
    {
        Check("Something went wrong in the game", visit.Errors);
        Leave();
        visit = Come();
    }

    private string CutLine()
    {
        visit.IsCut = true;
        return "the line is cut";
    }

    private string MendLine()
    {
        visit.IsCut = false;
        visit.LostAnswers = 0;
        App.Http.Slowness = 0;
        return "the line is sound";
    }

    private string LoseAnswers()
    {
        int lost = chance.Int(1, 4);
        visit.LostAnswers = lost;
        return $"{lost} answers get lost";
    }

    private string SlowDown()
    {
        App.Http.Slowness = chance.Float(0.5f, 15);
        return $"answers take {App.Http.Slowness:0.0} s";
    }

    private string Kill()
    {
        // Whether the town has heard the last request mustn't depend on luck.
        App.Http.AwaitAnswers();
        Restart();
        return "the game is killed and started again";
    }

    private string StartTownAnew()
    {
        town.StartAnew();
        return "the town starts anew";
    }

    private string StayAway()
    {
        TimeSpan time = TimeSpan.FromHours(chance.Float(0.1f, 30));
        town.Pass(time);
        return $"{time.TotalHours:0.0} hours pass";
    }

    /// <summary>The machine plays for him, and has moves enough to win.</summary>
    public string LetPlay()
    {
        const int MORE_MOVES = 5;
        int seconds = chance.Int(10, 120);
        machine.Enabled = true;
        for (int i = 0; i < seconds; i++)
        {
            if (PuzzleStageManager.Instance is { IsPlayersTurn: true, CurrentLimit: < MORE_MOVES } stage)
                stage.Referee.Extend(MORE_MOVES);
            Step(50);
        }
        machine.Enabled = false;
        return $"{seconds} s of play";
    }

    private string LogOut()
    {
        if (visit.Lobby == null || UIManager.Instance.OpenModalWindow<UIOptionPopup>()?.Node.FindChildRecursively("log_out") is not { } button)
            return "nothing";
        Step(50);
        Touch.Click(button);
        Step(50);
        Visit.Open<UIWindowDialogCommon>()?.OnConfirmClick();
        return "out at the door";
    }

    private void GoHome()
    {
        MendLine();
        const int REST = 25;
        int calm = 0;
        for (double end = Played + PATIENCE; calm < 4; Step(REST))
        {
            if (Played > end)
                throw Fail("There is no way home");
            if (App.HasQuit)
                Restart();
            calm = IsHome ? calm + 1 : 0;
            if (calm == 0 && CanTouch)
                GoNearer();
        }
    }

    /// <summary>What lies at the very top can be answered even when all else waits.</summary>
    private bool CanTouch => (!App.Input.Locks.Any && !UIUtils.IsCurtainDown) || UIManager.Instance.GetSeenUI() is { mCurrentLayer: SortingLayerType.Top };

    private bool IsHome => !LocalModeManager.IsLocal && UserManager.Instance.IsAtRest && WebManager.Instance.IsLoggedIn && !WebManager.Instance.IsExistReqQueue()
        && LobbyBGManager.Instance is { IsDirectingBuyStep: false, AutoBuyCnt: 0 }
        && visit.Lobby is { } lobby && Buttons.Hindrance(lobby, lobby.mStageNormalMode.Active ? "play" : "challenge") == "";

    private void GoNearer()
    {
        UIBaseWindow? seen = UIManager.Instance.GetSeenUI() ?? visit.Title;
        if (seen is UIWindowLobby && LocalModeManager.IsLocal)
            seen = Visit.Open<UIWindowTopWidget>();
        string? button = seen switch
        {
            UIWindowLogin => "play",
            UIAccountLoadPopup => "load",
            UIWindowDialogCommon when GameSceneManager.Instance.GetCurSceneType() == GameSceneType.LoginScene => "confirm",
            UIStagePausePopup => "quit",
            UIWindowTopWidget => "offline",
            _ => null,
        };
        if (button != null && Buttons.Hindrance(seen!, button) == "")
        {
            Touch.Tap(Buttons.Find(seen!.Node, button, 0)!.Middle);
            Note($"{button} of {seen.Node.Name}");
        }
        // Where the back key does nothing, one presses what there is.
        else if (chance.Int(4) > 0)
        {
            Touch.Back();
            Note($"back from {seen?.Node.Name}");
        }
        else if (seen?.Node.GetAll<Button>().Where(it => Buttons.Hindrance(it) == "").ToArray() is { Length: > 0 } buttons)
        {
            Button one = buttons[chance.Int(buttons.Length)];
            Note($"{Buttons.PathOf(one.Node, App.Root)} on the way home");
            Touch.Tap(one.Middle);
        }
    }
}
