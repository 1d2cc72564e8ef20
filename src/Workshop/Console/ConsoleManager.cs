/*
 * Ties the console window to the table of commands. Initialize creates the window and hands it
 * Commands.Run, so a typed line goes from the window to its command and the reply comes back the
 * same way. Output, Clean and Toggle do nothing while there is no window, so Initialize has to
 * come first.
 */
namespace Workshop.Console;

/// <summary>Switches of a developer. There is none yet.</summary>
[Flags]
public enum CheatKey;

/// <summary>Answers commands that a developer types into the running game.</summary>
public sealed class ConsoleManager : MonoSingleton<ConsoleManager>
{
    private const string CLEAN = "콘솔정리";
    private static readonly Color NoteColor = Color.Parse("#ffeb04");

    private CheatKey mConsoleCheat;
    private ConsoleWindow? mConsoleWindow;

    public ConsoleCommands Commands { get; } = new();
    public ConsoleWindow? Window => mConsoleWindow.Live;

    /// <summary>Puts the console up, once.</summary>
    public void Initialize()
    {
        if (Window != null)
            return;
        mConsoleWindow = WorkshopTemplates.Create("console", Node).Get<ConsoleWindow>()!;
        mConsoleWindow.Typed = Commands.Run;
        Commands.Register(new ConsoleCommand(ConsoleCommands.HELP, "등록된 코맨드 리스트 출력", "도움말 [코맨드]", Commands.Help));
        Commands.Register(new ConsoleCommand(CLEAN, "콘솔창 텍스트 초기화", CLEAN, CleanConsole));
    }

    /// <summary>
    /// Without args the text isn't formatted, so it may hold braces. OutputColor relies on that: it
    /// formats first and passes its result on without args.
    /// </summary>
    public void Output(string text, params object?[] args) => Window?.mOutput.Add(args.Length > 0 ? string.Format(text, args) : text);

    public void OutputColor(Color color, string text, params object?[] args) =>
        Output((args.Length > 0 ? string.Format(text, args) : text).ToColorTag(color));

    public void Clean() => Window?.mOutput.Clear();
    public void Toggle() => Window?.Toggle();

    public void AddCheat(CheatKey cheat) => mConsoleCheat |= cheat;
    public void RemoveCheat(CheatKey cheat) => mConsoleCheat &= ~cheat;
    public static bool HasCheat(CheatKey cheat) => IsInstance() && (Instance.mConsoleCheat & cheat) != 0;

    /// <summary>
    /// The window adds the reply after the command has run, so this note is what remains on the
    /// emptied paper.
    /// </summary>
    private string CleanConsole(string[] args)
    {
        Clean();
        return "입력된 코맨드 키워드 정리".ToColorTag(NoteColor);
    }
}
