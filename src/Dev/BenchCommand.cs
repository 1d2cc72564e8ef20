using Bench;

namespace Dev;

public sealed class BenchCommand : ICommand
{
    public string Name => "bench";
    public string Help => "measures what must be quick [NAME ...]";

    public int Run(string[] arguments)
    {
        List<IBench> all = Kinds.All<IBench>(bench => bench.Name);
        if (arguments.FirstOrDefault(name => !all.Exists(bench => bench.Name == name)) is { } unknown)
            throw new UsageException($"There is no measurement \"{unknown}\", but {string.Join(", ", all.Select(bench => bench.Name))}.");
        foreach (IBench bench in all.Where(bench => arguments.Length == 0 || arguments.Contains(bench.Name)))
        {
            Console.WriteLine($"{bench.Name}:");
            bench.Run(Console.Out);
        }
        return 0;
    }
}
