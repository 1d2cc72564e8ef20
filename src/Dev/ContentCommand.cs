using Content;

namespace Dev;

public sealed class ContentCommand : ICommand
{
    public string Name => "content";
    public string Help => "builds and checks the content [--all: everything anew]";

    public int Run(string[] arguments) =>
        ContentBuild.Run(ContentPlaces.Find(), Console.Out, anew: new Options(arguments, Help).Has("all")) ? 0 : 1;
}
