using Content;

namespace Dev;

public sealed class ContentCommand : ICommand
{
    public string Name => "content";
    public string Help => "builds and checks the content [--all: everything anew]";

    public int Run(string[] arguments) =>
        ContentBuild.Run(ContentPlaces.Find(), Console.Out, anew: arguments.Contains("--all")) ? 0 : 1;
}
