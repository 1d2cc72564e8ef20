using Server.Store;

namespace Ways;

/// <summary>
/// Somebody who lives in a shared town. He finds the way home from wherever he is, and looks there whether he has all that is his.
/// </summary>
public abstract partial class Resident : IDisposable
{
    /// <summary>Seconds in which the game and the town should agree about him.</summary>
    private const float TIME_TO_HEAR = 30;

    private const int KEPT_DEEDS = 60;

    private readonly string folder = Directory.CreateTempSubdirectory("player-").FullName;
    private readonly Queue<string> deeds = [];

    /// <summary>How far he came in each town of his own. He may begin another one, and return.</summary>
    private readonly Dictionary<long, Standing> before = [];

    private readonly ulong seed;
    private readonly Receipts receipts;

    /// <param name="won">How many stages he has won by now, with all their stars.</param>
    private protected Resident(SharedTown town, ulong seed, int won)
    {
        (Town, this.seed, Chance) = (town, seed, new Rng(seed));
        receipts = new Receipts(town);
        Visit = Come(() => Visit.RememberWins(won));
    }

    public int Presses { get; private set; }
    public double Played { get; private set; }
    public Action<string>? Told { get; set; }

    /// <summary>By which the town knows him; 0 before that.</summary>
    public long Key => App.Service<UserManager>().GetUserKey();

    private protected SharedTown Town { get; }
    private protected Rng Chance { get; }
    private protected Visit Visit { get; private set; }
    private protected App App => Visit.App;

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
            if (Town.Find(key) is { } citizen)
                differences = [.. Standing.Shown().DifferencesFrom(Standing.Written(citizen, Town.Hearts, Town.Now))];
        }
        Check("The game and the town don't agree", differences);
        Standing now = Standing.Shown();
        if (before.TryGetValue(key, out Standing? last))
            Check("Something was lost", now.LossesSince(last));
        before[key] = now;
        Check("Something was paid twice", receipts.Faults);
        Check("Something went wrong in the game", Visit.Errors);
        Check("Something went wrong in the town", Town.Problems);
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
        GC.SuppressFinalize(this);
    }

    private protected void TakeTurn()
    {
        App.Bind();
        Town.CatchUp(App);
    }

    private protected void Step(int frames)
    {
        App.Step(frames);
        Played += frames * App.STEP_MICROS / 1_000_000.0;
    }

    /// <summary>He has done something.</summary>
    private protected void Count(string deed)
    {
        Note(deed);
        receipts.Press = ++Presses;
    }

    private protected void Note(string deed)
    {
        while (receipts.Asked.TryDequeue(out string? asked))
            Keep($"   {asked}");
        Keep(deed);
    }

    private protected void Check(string what, IEnumerable<string> faults)
    {
        string[] all = [.. faults];
        if (all.Length > 0)
            throw Fail($"{what}: {string.Join("; ", all)}");
    }

    private protected DeadEndException Fail(string what) => new(
        $"Seed {seed}, {Presses} presses: {what}\n{Describe()}\n{string.Concat(Visit.Errors.Take(3).Select(error => error + "\n"))}"
        + $"{string.Join('\n', deeds)}\n{string.Join('\n', Visit.Lines.TakeLast(20))}");

    private protected string MendLine()
    {
        Visit.IsCut = false;
        Visit.LostAnswers = 0;
        App.Http.Slowness = 0;
        return "the line is sound";
    }

    private protected void Restart()
    {
        Check("Something went wrong in the game", Visit.Errors);
        Leave();
        Visit = Come();
    }

    private Visit Come(Action? prepare = null)
    {
        Visit made = new(receipts, Town.Time, folder, prepare, seed: seed);
        Town.Join(made.App);
        return made;
    }

    private void Leave()
    {
        Town.Leave(App);
        Visit.Dispose();
    }

    private void Keep(string deed)
    {
        deeds.Enqueue($"{Played:0.0} {deed}");
        Told?.Invoke(deeds.Last());
        if (deeds.Count > KEPT_DEEDS)
            deeds.Dequeue();
    }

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
}
