namespace Ways;

/// <summary>
/// A finger that takes over at some press of a way, and clicks on at one place, whatever comes to lie below it. What it began
/// with was meant, all else wasn't.
/// </summary>
/// <param name="seed">For where exactly it lands.</param>
/// <param name="rhythm">Seconds from one press to the next.</param>
/// <param name="start">How many presses the way goes by itself, at least.</param>
public sealed class StubbornFinger(ulong seed, float rhythm, int start = 0)
{
    /// <summary>Seconds for which it goes on, at least. A slow one sees as many windows as a fast one.</summary>
    private const float STUBBORNNESS = 12;
    private const int LEAST_PRESSES = 25;

    /// <summary>So many presses of the same thing lead nowhere else.</summary>
    private const int SAME = 12;

    /// <summary>Design units that it strays from where it began.</summary>
    private const float STRAYING = 12;

    /// <summary>Seconds until there is something to do again.</summary>
    private const float PATIENCE = 60;

    /// <summary>Takes all presses while the town is asked. What is asked then follows from an earlier press.</summary>
    private const string WAITING = "/UIRoot/indicator/cover";

    private readonly Rng chance = new(seed);
    private readonly List<string> course = [];
    private readonly SortedSet<string> mishaps = new(StringComparer.Ordinal);

    /// <summary>Pixels of the window in which it clicks.</summary>
    public (int Width, int Height) Window { get; init; } = (1080, 1920);

    /// <summary>What it begins with, as a part of the path there.</summary>
    public string Button { get; init; } = "";

    /// <summary>Where it goes on after the way's next press, as if it knew what is to come; else it stays there.</summary>
    public Vector2? Ahead { get; init; }

    /// <summary>Whether it begins at any other button than the way's.</summary>
    public bool IsAstray { get; init; }

    /// <summary>Where the way went on by itself.</summary>
    public List<Vector2> Places { get; } = [];

    public int Presses { get; private set; }

    /// <summary>What it did that nobody meant.</summary>
    public IReadOnlyCollection<string> Mishaps => mishaps;

    /// <summary>All that it pressed, and what the game asked of the town by that.</summary>
    public IReadOnlyList<string> Course => course;

    private static App App => App.Current;

    /// <summary>Takes over if it is time for that.</summary>
    /// <param name="at">What the player is about to press.</param>
    /// <exception cref="TakenOverException">It did, and the way ends here.</exception>
    internal void GoOn(Visit visit, Vector2 at)
    {
        if (Places.Count < start || !Describe(Touch.Find(at)).Contains(Button))
        {
            Places.Add(at);
            return;
        }
        if (IsAstray && App.Root.GetAll<Button>().Where(it => Buttons.Hindrance(it) == "").ToArray() is { Length: > 0 } others)
            at = others[chance.Int(others.Length)].Middle;
        bool wantsToPlay = LeadsToStage(at);
        if (Ahead is { } ahead)
        {
            course.Add($"{App.Now(Clock.Ui):0.0} {Describe(Touch.Find(at))}");
            Touch.Tap(at);
            App.StepFor(chance.Float(0, rhythm));
            at = ahead;
            wantsToPlay |= LeadsToStage(at);
        }
        ClickOn(visit, at, wantsToPlay);
        throw new TakenOverException();
    }

    private void ClickOn(Visit visit, Vector2 place, bool wantsToPlay)
    {
        string began = Describe(Touch.Find(place)), last = began;
        bool isMeant = true;
        visit.Asked.Clear();
        for (int i = 0, same = 0; i < Math.Max(LEAST_PRESSES, STUBBORNNESS / rhythm) && same < SAME; i++)
        {
            Press? before = App.Input.Latest;
            Touch.Tap(place + new Vector2(chance.Float(-1, 1), chance.Float(-1, 1)) * STRAYING / App.UNITS_PER_WORLD);
            Presses++;
            if (App.Input.Latest is { } press && press != before && Describe(press.Area) is var now && now != WAITING)
            {
                same = now == last ? same + 1 : 0;
                last = now;
                isMeant = isMeant && (last == began || (wantsToPlay && (last.Contains("/stage_ready/") || last.EndsWith("/town/touch"))));
                course.Add($"{App.Now(Clock.Ui):0.0} {last}");
                if (!isMeant && press.Area is Toggle toggle && toggle.Node.Get<ToggleGroup>(Search.Above) == null)
                    mishaps.Add($"{last} is switched, after {began}");
            }
            App.StepFor(rhythm);
            while (visit.Asked.TryDequeue(out string? asked))
            {
                course.Add($"{App.Now(Clock.Ui):0.0} asks for {asked}");
                // A won stage ends, and a repair goes on, without any press. The first tour leaves no choice.
                if (!isMeant && !last.Contains("/first_stage/") && Deeds.IsOne(asked) && asked != "floor/buy/step" && !(asked == "stage/end" && PuzzleStageManager.Instance.Referee.IsWon))
                    mishaps.Add($"{last} asks for {asked}, after {began}");
            }
        }
        if (!App.StepUntil(() => !App.Input.Locks.Any && !UIUtils.IsCurtainDown, PATIENCE))
            mishaps.Add($"{last} leaves no way on, after {began}");
    }

    /// <summary>Who wants to play may press "Start" right after that.</summary>
    private static bool LeadsToStage(Vector2 at) => Touch.Find(at)?.Node.Name is "play" or "next" or "retry" or "errand" or "fight" or "start";

    private static string Describe(TouchArea? area) => area == null ? "the board" : Buttons.PathOf(area.Node, App.Root);
}
