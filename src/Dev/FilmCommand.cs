using Game.Puzzle.Board;
using Game.Shell;
using Game.Stage;

namespace Dev;

/// <summary>
/// Lays pictures of a stage side by side, a few hundredths of a second apart: the way to judge how something moves.
/// </summary>
public sealed class FilmCommand : ICommand
{
    private const float PATIENCE = 60;
    private const float LONGEST_PLAY = 600;

    /// <summary>What --do can do, each with the numbers that it needs.</summary>
    private static readonly Dictionary<string, int> Known = new()
    { ["put"] = 3, ["press"] = 2, ["tap"] = 2, ["swap"] = 4, ["wait"] = 1, ["size"] = 2, ["click"] = 0 };

    public string Name => "film";
    public string Help =>
        "shows a stage in motion [--stage 10012 --helper 110 --seed 7 --do \"put 3,3,1101 swap 3,3,4,3 wait 300 size 1920,1080 click pause\" --when start|next|won --after 0 --every 0.05 --count 24 "
        + "--columns 8 --auto --part 0,420,1080,1100 --size 360x640 --out film.png]";

    public int Run(string[] arguments)
    {
        Options options = new(arguments, Help);
        FilmStrip strip = new(options);
        var deeds = Deeds.Read(options["do"], Known);
        string? when = options.Choice("when", ["start", "next", "won"]);
        int stageId = options.Count("stage", 10012, most: short.MaxValue);
        short? helper = options.Helper;
        float after = options.Number("after", 0);
        using App app = new(options.Seed) { IsHeadless = false };
        (int width, int height) = options.Has("size") ? options.Size : (360, 640);
        app.Screen.Resize(width, height);
        GameSceneManager.Instance.Initialize();
        Node tools = new("tools", app.Root) { Kept = true };
        PuzzleKickStart start = tools.Add<PuzzleKickStart>();
        start.stageId = (short)stageId;
        start.charcterIndex = helper ?? start.charcterIndex;
        start.startSkillCoolTimeMax = helper != null;
        PuzzleStageManager stage = PuzzleStageManager.Instance;
        if (!app.StepUntil(() => when == "start" ? stage.CurrentScroller != null : stage.IsPlayersTurn, PATIENCE))
        {
            Console.Error.WriteLine("No stage came up.");
            return 1;
        }
        if (when != "start")
            app.Step(50);
        if (options.Has("auto") || when is "next" or "won")
            tools.Add<AutoPlayer>();
        if (when is "next" or "won" && !app.StepUntil(() => when == "won" ? stage.Referee.IsWon
            : stage.CurrentStageState == StageState.PhaseTransStarted, LONGEST_PLAY))
        {
            Console.Error.WriteLine("The player didn't get so far; another --seed may help.");
            return 1;
        }
        foreach (var (word, what, numbers) in deeds)
            Do(app, stage.CurrentPhaseBoard!, word, what, numbers);
        app.StepFor(after);
        strip.Save(app);
        return 0;
    }

    private static void Do(App app, PuzzleBoard board, string word, string what, int[] n)
    {
        switch (word)
        {
            case "put":
                board.Put(n[0], n[1], n[2]);
                break;
            case "press":
                Touch.Hold(board.Cell(n[0], n[1]));
                break;
            case "tap":
                Touch.Tap(board.Cell(n[0], n[1]));
                break;
            case "swap":
                Touch.Hold(board.Cell(n[0], n[1]));
                Touch.Release(board.Cell(n[2], n[3]));
                break;
            case "wait":
                app.StepFor(n[0] / 1000f);
                break;
            case "size":
                app.Screen.Resize(n[0], n[1]);
                break;
            case "click":
                Touch.Click(app.Root.GetAll<TouchArea>().FirstOrDefault(button => button.Node.Name == what)?.Node
                    ?? throw new UsageException($"There is no {what} to click."));
                break;
        }
    }
}
