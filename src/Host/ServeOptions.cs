using System.Globalization;

namespace Host;

/// <param name="Town">The file that keeps the town.</param>
/// <param name="Content">The folder that the content build made.</param>
/// <param name="HasTownsfolk">Whether people live there who are no players.</param>
internal sealed record ServeOptions(int Port, string Town, string Content, bool HasTownsfolk)
{
    public const string HELP = $"[--port 7450 --town town.db --content FOLDER {NO_TOWNSFOLK}]";

    private const string NO_TOWNSFOLK = "--no-townsfolk";

    private const string NAME = "pundlewick";

    private static ServeOptions Usual => new(
        Port: 7450,
        // On a new machine the folder isn't there yet, and has its place all the same.
        Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            NAME, "served", "town.db"),
        Path.Combine(AppContext.BaseDirectory, "content"),
        HasTownsfolk: true);

    /// <summary>Null after a slip of the pen.</summary>
    public static ServeOptions? TryRead(string[] arguments)
    {
        ServeOptions? options = Usual with { HasTownsfolk = !arguments.Contains(NO_TOWNSFOLK) };
        foreach (string[] pair in arguments.Where(it => it != NO_TOWNSFOLK).Chunk(2))
        {
            options = pair switch
            {
                ["--port", var text] when ushort.TryParse(text, CultureInfo.InvariantCulture, out ushort port) => options with { Port = port },
                ["--town", { Length: > 0 } file] => options with { Town = Path.GetFullPath(file) },
                ["--content", { Length: > 0 } folder] => options with { Content = Path.GetFullPath(folder) },
                _ => null,
            };
            if (options == null)
                break;
        }
        return options;
    }
}
