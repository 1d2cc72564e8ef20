namespace Ways;

/// <summary>
/// Presses each button as soon as a finger gets there, whatever is still on its way to him. In the end he is where he wanted to
/// be, nothing lies above that, and he has all that is his.
/// </summary>
public sealed class HastyPlayer : Resident
{
    /// <summary>Seconds in which any button can be reached, also when an answer is late.</summary>
    private const float PATIENCE = 60;

    /// <summary>Seconds after which nothing comes any more that was asked on the way.</summary>
    private const float REST = 3;

    /// <summary>Seconds in which he sees what lies before him.</summary>
    private const float LOOK = 0.5f;

    /// <summary>What is still there after so many isn't closed by the back key.</summary>
    private const int MOST_BACKS = 3;

    private readonly List<string> calls = [];
    private Fate fate;
    private double nextLook;

    /// <summary>What lay in his way, and how often he has gone back from it.</summary>
    private UIBaseWindow? last;
    private int backs;

    /// <summary>What was lost has led him elsewhere.</summary>
    private bool isAstray;

    public HastyPlayer(SharedTown town) : base(town, seed: 1, won: 12) => Settle();

    /// <summary>Goes a way from home, and home again.</summary>
    /// <returns>What was asked of the town on it.</returns>
    /// <exception cref="DeadEndException">It leads elsewhere, or something is lost on it.</exception>
    public string[] Go(Action<HastyPlayer> way, Fate fate)
    {
        // By then he has hearts again.
        Town.Pass(TimeSpan.FromHours(1));
        calls.Clear();
        (this.fate, isAstray, last) = (fate, false, null);
        way(this);
        App.Http.Delay = null;
        Settle();
        return [.. calls];
    }

    /// <summary>From now on answers may be late.</summary>
    public HastyPlayer SetOut()
    {
        App.Http.Delay = Decide;
        return this;
    }

    public HastyPlayer OpenAnew()
    {
        Restart();
        return this;
    }

    /// <summary>Here he may hesitate.</summary>
    public HastyPlayer Hesitate()
    {
        Step((int)(fate.Pause * 1_000_000 / App.STEP_MICROS));
        return this;
    }

    /// <summary>He has signed in on another computer.</summary>
    public HastyPlayer SignInElsewhere()
    {
        Town.Meet(SystemManager.DeviceID).SignIn();
        return this;
    }

    public HastyPlayer Await(Func<bool> done, string what)
    {
        for (double end = Played + PATIENCE; !isAstray && !done(); Step(1))
        {
            if (Played > end && fate.IsHeard)
                throw Fail($"{fate}: {what} doesn't come");
            isAstray = Played > end;
            PutAside<UIBaseWindow>();
        }
        return this;
    }

    public HastyPlayer Press<T>(string button, int place = 0) where T : UIBaseWindow
    {
        for (double end = Played + PATIENCE; !isAstray && !TryPress<T>(button, place); Step(1))
        {
            if (Played < end)
                PutAside<T>();
            else if (fate.IsHeard)
                throw Fail($"{fate}: {button} of {typeof(T).Name} can't be reached");
            else
                isAstray = true;
        }
        return this;
    }

    /// <summary>Takes his time for what he is told, and agrees.</summary>
    public HastyPlayer ReadNews() => Await(() => Visit.Open<UIWindowDialogCommon>() != null, "the news")
        .Hesitate()
        .Press<UIWindowDialogCommon>("confirm");

    /// <summary>Presses the back key, whatever is there.</summary>
    public HastyPlayer GoBack()
    {
        Touch.Back();
        Count("back");
        return this;
    }

    /// <summary>Something happens that isn't his doing.</summary>
    public HastyPlayer Do(Action<SharedTown, Visit> deed)
    {
        if (!isAstray)
            deed(Town, Visit);
        return this;
    }

    /// <summary>He is where he wanted to be, and stays there whatever still comes.</summary>
    public void Stay<T>() where T : UIBaseWindow
    {
        string hindrance = "he is elsewhere";
        double calm = Played;
        // One answer may lead to the next question.
        for (double end = Played + PATIENCE; !isAstray && Played < Math.Min(end, calm + REST + (calls.Count * fate.Latest)); Step(1))
        {
            hindrance = Hindrance<T>();
            if (hindrance == "")
                continue;
            calm = Played;
            // Nobody is greeted at the title.
            if (typeof(T) != typeof(UIWindowLogin))
                PutAside<T>();
        }
        if (hindrance != "" && fate.IsHeard)
            throw Fail($"{fate}: he doesn't stay in {typeof(T).Name}, since {hindrance}");
    }

    private float Decide(Uri address)
    {
        calls.Add(address.AbsolutePath);
        if (calls.Count - 1 != fate.Answer)
            return fate.Pause > 0 ? Fate.LAG : 0;
        Visit.LostAnswers = fate.Lost;
        return fate.Delay;
    }

    private bool TryPress<T>(string button, int place) where T : UIBaseWindow
    {
        if (Visit.Open<T>() is not { mIsClose: false } window || Buttons.Hindrance(window, button, place) != "")
            return false;
        Touch.Tap(Buttons.Find(window.Node, button, place)!.Middle);
        Count($"{button} of {window.Node.Name}");
        return true;
    }

    private string Hindrance<T>() where T : UIBaseWindow => UIUtils.IsCurtainDown ? "it is dark"
        : App.Input.Locks.Any ? "nothing can be touched"
        : UIIndicator.Instance.IsShown ? "he waits for an answer"
        : typeof(T) == typeof(UIWindowLogin) && UserManager.Instance.IsHaveUserkey() ? "somebody plays behind it"
        : typeof(T) == typeof(UIWindowLobby) && !UserManager.Instance.IsAtRest ? "he isn't greeted yet"
        : UIManager.Instance.FindFromTop(window => !window.mIsClose && window is not (UIWindowFade or UIWindowTopWidget or UIWindowStageText)) is not T and var top
            ? $"{top?.Node.Name ?? "nothing"} is there"
        : "";

    /// <summary>Closes what he has to read, and what covers the window that he wants.</summary>
    private void PutAside<T>() where T : UIBaseWindow
    {
        if (Played < nextLook || UIIndicator.Instance.IsShown || UIManager.Instance.GetSeenUI() is not { mIsClose: false } seen)
            return;
        nextLook = Played + LOOK;
        bool isInTheWay = seen is UIWindowDialogOffline or UINetworkErrorPopup || (seen is not T && Visit.Open<T>() is { mIsClose: false });
        if (!isInTheWay)
            return;
        if (seen != last)
            (last, backs) = (seen, 0);
        // Some questions have to be answered.
        if (++backs > MOST_BACKS && seen.Node.GetAll<Button>().LastOrDefault(it => Buttons.Hindrance(it) == "") is { } answer)
            Touch.Tap(answer.Middle);
        else
            GoBack();
    }
}
