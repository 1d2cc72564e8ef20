using Ways;

namespace Dev;

public sealed class WalkCommand : ICommand
{
    public string Name => "walk";
    public string Help => "goes a way through the windows as a player does, or all, and tells dead ends [NAME --lang vn --out FOLDER --size 1080x1920,1920x1080]";

    public int Run(string[] arguments)
    {
        string? wanted = arguments.Length > 0 && !arguments[0].StartsWith('-') ? arguments[0] : null;
        Options options = new(wanted == null ? arguments : arguments[1..], Help);
        var ways = WayAttribute.All();
        if (wanted != null && !ways.ContainsKey(wanted))
            throw new UsageException($"There is no way \"{wanted}\", but {string.Join(", ", ways.Keys)}.");
        List<string> deadEnds = [];
        SortedSet<string> flaws = new(StringComparer.Ordinal);
        foreach ((string name, Action<Walk> way) in ways.Where(way => wanted == null || way.Key.Equals(wanted, StringComparison.OrdinalIgnoreCase)))
        {
            string? folder = options["out"] is { } pictures ? Path.Combine(pictures, name) : null;
            using Walk walk = new(folder, options.Sizes, options.Language);
            string end = "";
            try
            {
                way(walk);
            }
            catch (DeadEndException deadEnd)
            {
                end = " - dead end";
                deadEnds.Add($"{name}: {deadEnd.Message}");
            }
            flaws.UnionWith(walk.Flaws);
            Console.WriteLine($"{name}: {string.Join(" > ", walk.Passed)}{end}");
        }
        if (flaws.Count > 0)
            Console.WriteLine($"Worth a look:\n  {string.Join("\n  ", flaws)}");
        Console.WriteLine(deadEnds.Count == 0 ? "No dead ends." : $"Dead ends:\n  {string.Join("\n  ", deadEnds)}");
        return deadEnds.Count == 0 ? 0 : 1;
    }
}
