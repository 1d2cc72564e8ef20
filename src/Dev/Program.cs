using Dev;

var commands = typeof(ICommand).Assembly.GetTypes()
    .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(ICommand)))
    .Select(type => (ICommand)Activator.CreateInstance(type)!)
    .OrderBy(command => command.Name, StringComparer.Ordinal)
    .ToList();

if (args.Length > 0 && commands.Find(command => command.Name == args[0]) is { } chosen)
    return chosen.Run(args[1..]);

if (args.Length > 0)
    Console.Error.WriteLine($"There is no command \"{args[0]}\".");
foreach (ICommand command in commands)
    Console.WriteLine($"  {command.Name,-10} {command.Help}");
return args.Length > 0 ? 2 : 0;
