namespace Workshop.Console;

/// <param name="Callback">Is given the words behind the command, and says what came of it.</param>
public sealed record ConsoleCommand(string Name, string Description, string Usage, Func<string[], string> Callback)
{
    public string Help => $"{Name} : {Description}\n{Usage}";
}

/// <summary>The commands that can be typed now.</summary>
public sealed class ConsoleCommands
{
    public const string HELP = "도움말";
    private const string UNKNOWN = "등록되지 않은 코맨드 : {0}";

    private readonly SortedDictionary<string, ConsoleCommand> commands = new(StringComparer.Ordinal);

    public void Register(ConsoleCommand command) => commands[command.Name] = command;
    public void Unregister(string name) => commands.Remove(name);

    /// <summary>Runs what was typed. Whoever doesn't know the commands sees them.</summary>
    public string Run(string line)
    {
        string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        if (words.Length == 0)
            return "";
        return commands.TryGetValue(words[0], out ConsoleCommand? command)
            ? command.Callback(words[1..])
            : $"{string.Format(UNKNOWN, words[0])}\n{Help()}";
    }

    /// <summary>How one command is used; without a name, all there are.</summary>
    public string Help(params string[] names) => names.Length == 0
        ? string.Join("\n", commands.Values.Select(command => $"{command.Name} : {command.Description}"))
        : commands.TryGetValue(names[0], out ConsoleCommand? command) ? command.Help : string.Format(UNKNOWN, names[0]);
}
