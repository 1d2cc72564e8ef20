using Bench;

namespace Dev;

public sealed class BenchCommand : ICommand
{
    public string Name => "bench";
    public string Help => "measures what must be quick [NAME ...]";

    public int Run(string[] arguments)
    {
        IEnumerable<IBench> all = typeof(IBench).Assembly.GetTypes()
            .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(IBench)))
            .Select(type => (IBench)Activator.CreateInstance(type)!)
            .Where(bench => arguments.Length == 0 || arguments.Contains(bench.Name))
            .OrderBy(bench => bench.Name, StringComparer.Ordinal);
        foreach (IBench bench in all)
        {
            Console.WriteLine($"{bench.Name}:");
            bench.Run(Console.Out);
        }
        return 0;
    }
}
