using Host;

if (args is ["--help"] or ["-h"])
{
    Console.WriteLine($"./serve {ServeOptions.HELP}");
    return 0;
}
if (ServeOptions.TryRead(args) is not { } options)
{
    Console.Error.WriteLine($"What is possible:\n  ./serve {ServeOptions.HELP}");
    return 2;
}
return await new TownServer(options).Run() ? 0 : 1;
