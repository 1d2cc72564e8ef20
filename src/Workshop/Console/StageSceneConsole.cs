/*
 * Adds a command to the shared console for as long as a stage needs it; the command switches
 * UsesUpMoves of the PuzzleStageManager.
 */
namespace Workshop.Console;

/// <summary>What can be typed in a stage.</summary>
public static class StageSceneConsole
{
    public const string MOVETURN_COUNT_STATE = "턴카운트상태";
    private static readonly Color Done = Color.Parse("#00ff00");

    private static ConsoleManager Console => ConsoleManager.Instance;

    public static void RegisterCommands()
    {
        Console.Initialize();
        Console.Commands.Register(new ConsoleCommand(
            MOVETURN_COUNT_STATE, "이동 턴 카운트 상태를 제어한다.", "1:활성 상태, 0:비활성 상태", MoveTurnCount));
    }

    public static void UnRegisterCommands() => Console.Commands.Unregister(MOVETURN_COUNT_STATE);

    /// <summary>Sets whether moves use up turns.</summary>
    public static string MoveTurnCount(string[] args)
    {
        if (args.Length == 0)
            return Console.Commands.Help(MOVETURN_COUNT_STATE);
        // Only a word that parses as 0 switches the counting off. 1 and 7 switch it on, and so
        // does a word that is no number, since TryParse then fails.
        bool isOn = !int.TryParse(args[0], out int number) || number != 0;
        PuzzleStageManager.Instance.UsesUpMoves = isOn;
        return (isOn ? "이동 턴 카운트 상태를 활성시킵니다." : "이동 턴 카운트 상태를 비활성시킵니다.")
            .ToColorTag(Done);
    }
}
