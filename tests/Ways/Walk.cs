using System.Text;
using Server;
using Server.Contents;
using Server.Events;

namespace Ways;

/// <summary>
/// Leads a player from window to window, with a town of his own behind them. It waits for what he would wait for, and
/// presses what he sees, where he sees it.
/// </summary>
public sealed class Walk : IDisposable
{
    /// <summary>Seconds in which an answer, a scene or the end of an act should have come.</summary>
    private const float PATIENCE = 30;

    /// <summary>Seconds in which a window comes to rest and is looked at.</summary>
    private const float LOOK = 1;

    private const float GLIMPSE = 0.2f;

    /// <summary>Seconds that a stage takes, by the town's clock.</summary>
    private const int A_PLAY = 60;

    private readonly TownClock clock = new();
    private World world;
    private readonly string folder = Directory.CreateTempSubdirectory("way-").FullName;
    private readonly string? pictures;
    private readonly IReadOnlyList<(int Width, int Height)> sizes;
    private readonly string? language;
    private readonly List<string> passed = [];
    private readonly HashSet<string> flaws = [];
    private string lastDeed = "the start";

    /// <summary>Whether the last press was at something that takes every press.</summary>
    private bool isHasty;
    private IHttpTransport? elsewhere;
    private Visit? visit;

    /// <summary>Where there is no player, but somebody who builds the game.</summary>
    private App? room;

    /// <param name="pictures">The folder for a picture of each window; none are made without it.</param>
    /// <param name="sizes">Those of the pictures, in pixels. With several, each has a folder of its own.</param>
    /// <param name="language">Two letters, as in the names of the text tables.</param>
    public Walk(string? pictures = null, IReadOnlyList<(int Width, int Height)>? sizes = null, string? language = null)
    {
        (this.pictures, this.sizes, this.language) = (pictures, sizes ?? [default], language);
        world = new World(clock.Town);
    }

    /// <summary>A language that isn't spoken on this walk.</summary>
    public string OtherLanguage => language == "tw" ? "en" : "tw";

    /// <summary>The windows on the way so far.</summary>
    public IReadOnlyList<string> Passed => passed;

    /// <summary>What looked wrong in them.</summary>
    public IReadOnlyCollection<string> Flaws => flaws;

    /// <summary>Goes on in the player's place from some press on.</summary>
    public StubbornFinger? Finger { get; init; }

    private App App => visit?.App ?? room ?? throw new InvalidOperationException("The way begins with Come() or Enter().");

    private Visit Player => visit ?? throw new InvalidOperationException("The way begins with Come().");

    private static PuzzleStageManager Stage => PuzzleStageManager.Instance;

    /// <summary>The player lives in a town where nothing is sold for money.</summary>
    public Walk WithoutMoney()
    {
        world.Dispose();
        world = new World(clock.Town with { SellsForMoney = false });
        return this;
    }

    /// <summary>The player goes to a town that others share with him.</summary>
    public Walk MoveTo(IHttpTransport town)
    {
        elsewhere = town;
        return this;
    }

    /// <summary>The player opens the game.</summary>
    /// <param name="prepare">Changes what his computer remembers.</param>
    public Walk Open(Action? prepare = null)
    {
        visit?.Dispose();
        visit = new Visit(world, folder, () =>
        {
            if (language != null)
                LocailManager.Instance.ChangeLanguage(LocailManager.Instance.FromCode(language), isSetPrefs: true);
            prepare?.Invoke();
        }, isDrawn: pictures != null);
        if (Finger != null)
            visit.App.Screen.Resize(Finger.Window.Width, Finger.Window.Height);
        if (elsewhere != null)
            visit.App.Http.Route(GameConfiguration.HOME, elsewhere);
        return this;
    }

    /// <summary>The player stays away for so many days.</summary>
    public Walk PassDays(int days) => PassMinutes(days * (int)TimeSpan.MinutesPerDay);

    public Walk PassMinutes(int minutes)
    {
        clock.Pass(minutes * TimeSpan.SecondsPerMinute);
        return this;
    }

    /// <summary>It is the first day of an event.</summary>
    public Walk BeginWith(LimitedEvent kind)
    {
        var plans = new WorldTables(clock.Town.Content, clock.Problems.Add).Own<EventPlan>();
        while (!Calendar.Running(plans, clock.Now.ToUnixTimeSeconds(), [kind]).Any(plan => clock.Now.ToUnixTimeSeconds() < plan.begin + TimeSpan.SecondsPerDay))
            PassDays(1);
        return this;
    }

    /// <summary>The player opens the game and goes to the lobby.</summary>
    /// <param name="won">How many stages he has won by now, with all their stars.</param>
    public Walk Come(int won = 0)
    {
        Open(() => Visit.RememberWins(won));
        Player.GoToLobby();
        return TakeGreetings();
    }

    /// <summary>Somebody who builds the game opens a tool of his own.</summary>
    /// <param name="open">Is given a folder for what the tool keeps.</param>
    public Walk Enter(Action<App, string> open)
    {
        room = new App(0) { IsHeadless = pictures == null };
        open(room, folder);
        return this;
    }

    /// <summary>Waits for a window above which nothing lies, and looks at it.</summary>
    public Walk See<T>() where T : UIBaseWindow
    {
        T window = WaitFor(Find<T>, LOOK);
        if (UIManager.Instance.GetTopUI() is { } top && top != window && window.IsKeyEscapeExcute())
            throw new DeadEndException($"{typeof(T).Name} lies below {top.GetType().Name}");
        LookOver(window);
        return this;
    }

    /// <summary>Looks whether an event beside the tower has a red dot.</summary>
    public Walk SeeNews(LimitedEvent kind, bool isThere)
    {
        See<UIWindowLobby>();
        return HasNews(kind) == isThere ? this : throw new DeadEndException($"{lastDeed} leaves {kind} {(isThere ? "without news" : "with news")}");
    }

    /// <summary>The player begins the stage to which his road has come.</summary>
    public Walk PlayNext() => Press<UIWindowLobby>("play").Press<UIWindowStageReady>("starts");

    /// <summary>The player wins stages until there is a red dot at an event beside the tower.</summary>
    public Walk PlayFor(LimitedEvent kind)
    {
        const int MOST_PLAYS = 8;
        for (int plays = 0; !HasNews(kind); plays++)
        {
            if (plays == MOST_PLAYS)
                throw new DeadEndException($"{plays} won stages leave {kind} without news");
            PlayNext().Win().Press<UIWindowGameResult>("home").See<UIWindowLobby>();
        }
        return this;
    }

    /// <summary>The player wins stages, which nobody has to see, until his guild has a boss to fight.</summary>
    public Walk MeetBoss()
    {
        const int MOST_PLAYS = 200, FOR_A_HEART = 25 * 60;
        const short STAGE = GameTables.FIRST_STAGE;
        bool hasCome = false;
        for (int plays = 0; !hasCome; plays++)
        {
            if (plays == MOST_PLAYS)
                throw new DeadEndException($"{plays} won stages bring no boss");
            Tell<RSStageStartPacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = STAGE });
            clock.Pass(FOR_A_HEART);
            hasCome = Tell<RSStageEndPacketBody>("api/stage/end", new RQStageEndPacketBody { stageId = STAGE, result = 1, moveCnt = 10 }).newBossKey > 0;
        }
        lastDeed = "the new boss";
        return this;
    }

    /// <summary>The player repairs his tower up to a floor, which nobody has to see, and opens the game again.</summary>
    public Walk RepairUpTo(int top)
    {
        const short STEPS = 10;
        RQBFloorBuyStepPacketBody repair = new() { floor = 2, theme = LobbyBGManager.Instance.GetThemeID(1) };
        while (true)
        {
            for (repair.step = 1; repair.step <= STEPS; repair.step++)
                Tell<RSFloorBuyStepPacketBody>("api/floor/buy/step", repair);
            if (repair.floor == top)
                return Come();
            repair.theme = Tell<RSFloorRewardPacketBody>("api/floor/reward", new RQBFloorRewardPacketBody { floor = repair.floor }).received[0].itemId;
            (repair.floor, repair.step) = ((short)(repair.floor + 1), 0);
            Tell<RSFloorBuyStepPacketBody>("api/floor/buy/step", repair);
        }
    }

    /// <summary>Takes a prize after the other, as long as there is a button for one.</summary>
    public Walk TakeAll<T>(string button) where T : UIBaseWindow
    {
        while (Buttons.Find(WaitFor(Find<T>, LOOK).Node, button, 0) != null)
            Press<T>(button).Press<UIEventRewardPopup>("thanks");
        return this;
    }

    /// <summary>Takes the gifts that wait on the track of an event.</summary>
    public Walk TakeGifts<T>() where T : UIBaseWindow
    {
        while (WaitFor(Find<T>, LOOK).Node.GetAll<UIEventGift>().FirstOrDefault(it => it.IsWaiting) is { } gift)
            Press<T>($"{gift.Node.Name}/gift").Await(() => !gift.IsWaiting && Visit.Open<UIEventRewardPopup>() == null, "the next gift");
        return this;
    }

    /// <summary>Catches sight of a window that goes by itself.</summary>
    /// <param name="after">Seconds until it is in full view.</param>
    public Walk Glimpse<T>(float after = GLIMPSE) where T : UIBaseWindow
    {
        WaitFor(Visit.Open<T>, after);
        return this;
    }

    /// <summary>Waits for a window and presses one of its buttons.</summary>
    /// <param name="button">The name of its node; with a part of the path before it when there are several: "coins/more".</param>
    /// <param name="place">Which of those that bear the name, as in a list.</param>
    public Walk Press<T>(string button, int place = 0) where T : UIBaseWindow
    {
        T window = WaitFor(Find<T>, LOOK);
        LookOver(window);
        string hindrance = "";
        if (!Player.App.StepUntil(() => (hindrance = Buttons.Hindrance(window, button, place)) == "", PATIENCE))
            throw new DeadEndException($"{typeof(T).Name}: {button} {hindrance}");
        lastDeed = $"{button} in {typeof(T).Name}";
        Vector2 target = Buttons.Find(window.Node, button, place)!.Middle;
        Finger?.GoOn(Player, target);
        Player.Asked.Clear();
        isHasty = Touch.Find(target) is { Dear: false };
        Touch.Tap(target);
        return this;
    }

    /// <summary>Presses a button of a tool, which belongs to no window.</summary>
    public Walk Press(string button, int place = 0)
    {
        string hindrance = "";
        if (!App.StepUntil(() => (hindrance = Buttons.Hindrance(App.Root, button, place)) == "", PATIENCE))
            throw new DeadEndException($"{lastDeed}: {button} {hindrance}");
        Note(button.Replace('/', '_'));
        lastDeed = button;
        Touch.Tap(Buttons.Find(App.Root, button, place)!.Middle);
        return this;
    }

    /// <summary>Types into a field of a tool, and presses Enter.</summary>
    public Walk Type(string field, string text)
    {
        Press(field);
        Touch.Press(EditKey.SelectAll);
        Touch.Type(text);
        Touch.Press(EditKey.Enter);
        return this;
    }

    /// <summary>Types into a field that stands open.</summary>
    public Walk Type<T>(string field, string text) where T : UIBaseWindow
    {
        Press<T>(field);
        // One letter after the other, as fields that look at each change hear it.
        foreach (Rune letter in text.EnumerateRunes())
            Touch.Type($"{letter}");
        return this;
    }

    /// <summary>The same, with Enter at the end.</summary>
    public Walk TypeAndEnter<T>(string field, string text) where T : UIBaseWindow
    {
        Type<T>(field, text);
        isHasty = false;
        Touch.Press(EditKey.Enter);
        return this;
    }

    /// <summary>Waits for what a player sees happen without another window.</summary>
    public Walk Await(Func<bool> done, string what)
    {
        if (!App.StepUntil(done, PATIENCE))
            throw new DeadEndException($"{lastDeed} doesn't lead to {what}");
        return this;
    }

    /// <summary>Sees a film to its end.</summary>
    public Walk Watch()
    {
        const float LONGEST_FILM = 300;
        Await(() => MoviePlayerManager.Instance.IsPlaying(), "a film");
        Player.WaitFor(() => !MoviePlayerManager.Instance.IsPlaying(), "the end of the film", LONGEST_FILM);
        lastDeed = "the film";
        return this;
    }

    /// <summary>Does what the tours ask for until something holds.</summary>
    public Walk ObeyUntil(Func<bool> done, string what)
    {
        const float PAUSE = 0.3f, READING = 2;
        const int MOST_TOUCHES = 300;
        object? last = null;
        isHasty = false;
        for (int i = 0; !done(); i++)
        {
            if (i > MOST_TOUCHES)
                throw new DeadEndException($"{lastDeed} doesn't lead to {what}, but to {UIManager.Instance.GetTopUI()?.GetType().Name}");
            Player.App.StepFor(PAUSE);
            if (UIManager.Instance.GetTopUI() is { } top && !UIUtils.IsCurtainDown)
            {
                object seen = (top as TutorialStepBase)?.mShade.Spot ?? (object)top;
                if (seen != last)
                {
                    Player.App.StepFor(READING);
                    Note(top);
                }
                if (seen != last)
                    Finger?.GoOn(Player, (top as TutorialStepBase)?.mShade.Spot?.Middle ?? Vector2.Zero);
                last = seen;
            }
            Hand.Obey();
        }
        lastDeed = $"the tour to {what}";
        return this;
    }

    /// <summary>Nothing reaches the town from now on.</summary>
    public Walk CutLine() => SetLine(isCut: true);
    public Walk MendLine() => SetLine(isCut: false);

    /// <summary>Hours go by in which the player wins a stage again and again.</summary>
    /// <param name="tell">Adds what happens in each.</param>
    public Walk WinInPassing(int times, Action<RQStageEndPacketBody>? tell = null)
    {
        const int HEART_TIME = 30 * 60;
        RQBStageStartPacketBody begun = new() { stageId = GameTables.FIRST_STAGE };
        RQStageEndPacketBody won = new() { stageId = GameTables.FIRST_STAGE, result = 1, starScore = 1 };
        tell?.Invoke(won);
        for (int i = 0; i < times; i++)
        {
            bool isOver = false;
            clock.Pass(HEART_TIME);
            WebManager.Instance.Send("api/stage/start", begun, () => WebManager.Instance.Send("api/stage/end", won, () => isOver = true, callback: null), callback: null);
            Await(() => isOver, "a win in passing");
        }
        return this;
    }

    /// <summary>The player is lucky in the stage that begins: so many more of a piece burst.</summary>
    public Walk Burst(int block, int count)
    {
        See<UIWindowStageScreen>();
        for (int i = 0; i < count; i++)
            QuestManager.Instance.AddBlockData(block);
        return this;
    }

    /// <summary>The machine plays the stage that begins, up to its end.</summary>
    public Walk Win()
    {
        See<UIWindowStageScreen>();
        clock.Pass(A_PLAY);
        Player.WinStage(() => Finger?.GoOn(Player, Vector2.Zero));
        lastDeed = "the won stage";
        return this;
    }

    /// <summary>The player touches a piece in the middle of the board.</summary>
    public Walk TapPiece()
    {
        Hand.TapPiece();
        lastDeed = "the chosen piece";
        return this;
    }

    /// <summary>The player makes a move.</summary>
    public Walk Swipe()
    {
        Hand.Swipe();
        lastDeed = "the move";
        return this;
    }

    /// <summary>The player makes his last move, and it isn't enough.</summary>
    public Walk RunOut()
    {
        See<UIWindowStageScreen>();
        Stage.SetLimit(1);
        Hand.Swipe();
        lastDeed = "the last move";
        Finger?.GoOn(Player, Vector2.Zero);
        return this;
    }

    public void Dispose()
    {
        visit?.Dispose();
        room?.Dispose();
        world.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private Walk SetLine(bool isCut)
    {
        Player.IsCut = isCut;
        return this;
    }

    private bool HasNews(LimitedEvent kind) => Visit.Open<UIWindowLobby>()!.Node.GetAll<UIEventWidget>()
        .FirstOrDefault(it => it.Node.Name == $"{kind}".ToLowerInvariant()) is { } sign
        ? sign.mBadge.Active
        : throw new DeadEndException($"{lastDeed} leaves {kind} away");

    /// <summary>Gifts and news of the day lie above the lobby until they are closed.</summary>
    public Walk TakeGreetings()
    {
        double change = Player.App.Now(Clock.Ui);
        bool wasFree = false;
        Player.WaitFor(() =>
        {
            double now = Player.App.Now(Clock.Ui);
            bool isFree = Player.Lobby is { } lobby && Buttons.Hindrance(lobby, lobby.mStageNormalMode.Active ? "play" : "challenge") == "";
            if (isFree != wasFree)
                (wasFree, change) = (isFree, now);
            if (now < change + LOOK)
                return false;
            if (!isFree)
            {
                Finger?.GoOn(Player, Vector2.Zero);
                Touch.Back();
            }
            change = isFree ? change : now;
            return isFree;
        }, "the end of the greetings");
        return this;
    }

    /// <param name="find">Gives the window while it is open.</param>
    /// <param name="seconds">How long it has to be so.</param>
    private T WaitFor<T>(Func<T?> find, float seconds) where T : UIBaseWindow
    {
        double since = double.MaxValue;
        if (!Player.App.StepUntil(() => IsOpenFor(seconds, find() != null, ref since), PATIENCE))
            throw new DeadEndException($"{lastDeed} doesn't lead to {typeof(T).Name} but to {UIManager.Instance.GetTopUI()?.GetType().Name}");
        T window = find()!;
        LookBack();
        Note(window);
        return window;
    }

    private T Tell<T>(string url, PacketBody body) where T : PacketBody
    {
        RSPacket<T>? reply = null;
        WebManager.Instance.Ask<T>(url, body, answer => reply = answer);
        Player.WaitFor(() => reply != null, $"an answer to {url}");
        return reply!.body ?? throw new DeadEndException($"{url} is refused with {reply.code}");
    }

    /// <summary>
    /// What the town was asked for by a press tells whether a finger that only clicks on should be able to make it. It may begin
    /// a stage, right after "Play", and end one that was given up before.
    /// </summary>
    private void LookBack()
    {
        if (isHasty)
            flaws.UnionWith(Player.Asked.Where(asked => Deeds.IsOne(asked) && asked is not ("stage/start" or "stage/end")).Select(asked => $"{lastDeed} isn't dear, but asks for {asked}"));
        isHasty = false;
    }

    private void LookOver(UIBaseWindow window) => flaws.UnionWith(Sights.Flaws(window).Select(flaw => $"{window.Node.Name}{flaw}"));

    private void Note(UIBaseWindow window) => Note(window.Node.Name);

    private void Note(string name)
    {
        passed.Add(name);
        if (pictures == null)
            return;
        foreach ((int width, int height) in sizes)
        {
            string place = sizes.Count > 1 ? Path.Combine(pictures, $"{width}x{height}") : pictures;
            Screenshot.Save(App, Path.Combine(place, $"{passed.Count:00}_{name}.png"), width, height);
        }
    }

    private bool IsOpenFor(float seconds, bool isOpen, ref double since)
    {
        double now = Player.App.Now(Clock.Ui);
        since = isOpen ? Math.Min(since, now) : double.MaxValue;
        return now >= since + seconds;
    }

    /// <summary>The open window, as soon as the player can do something there.</summary>
    private static T? Find<T>() where T : UIBaseWindow => !UIUtils.IsCurtainDown
        && Visit.Open<T>() is { mIsClose: false } window && (window is not UIWindowStageScreen || Stage.IsPlayersTurn)
        ? window
        : null;
}
