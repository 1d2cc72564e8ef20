using Dev;

List<ICommand> commands = Kinds.All<ICommand>(command => command.Name);

if (args.Length > 0 && commands.Find(command => command.Name == args[0]) is { } chosen)
{
    if (args[1..] is not (["--help"] or ["-h"]))
        return UsageException.Guard(() => chosen.Run(args[1..]));
    Console.WriteLine($"./dev {chosen.Name}: {chosen.Help}");
    return 0;
}

bool isMistaken = args.Length > 0 && args is not (["--help"] or ["-h"]);
if (isMistaken)
    Console.Error.WriteLine($"There is no command \"{args[0]}\".");
foreach (ICommand command in commands)
    Console.WriteLine($"  {command.Name,-10} {command.Help}");
return isMistaken ? 2 : 0;
