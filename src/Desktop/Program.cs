/*
 * Answers a lone --help or -h; otherwise runs Launch and returns Guard's result as exit code.
 */
using Desktop;

if (args is ["--help"] or ["-h"])
{
    Console.WriteLine($"./play {Launch.HELP}");
    return 0;
}
return UsageException.Guard(() => new Launch(new Options(args, Launch.HELP)).Run());
