using System.Globalization;

namespace Host;

/// <param name="Town">The file that keeps the town.</param>
/// <param name="Content">The folder that the content build made.</param>
internal sealed record ServeOptions(int Port, string Town, string Content)
{
    public const string HELP = "[--port 7450 --town town.db --content FOLDER]";

    private const string NAME = "pundlewick";

    private static ServeOptions Usual => new(
        Port: 7450,
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), NAME, "served", "town.db"),
        Path.Combine(AppContext.BaseDirectory, "content"));

    /// <summary>Null after a slip of the pen.</summary>
    public static ServeOptions? TryRead(string[] arguments)
    {
        ServeOptions? options = Usual;
        foreach (string[] pair in arguments.Chunk(2))
        {
            options = pair switch
            {
                ["--port", var text] when ushort.TryParse(text, CultureInfo.InvariantCulture, out ushort port) => options with { Port = port },
                ["--town", var file] => options with { Town = Path.GetFullPath(file) },
                ["--content", var folder] => options with { Content = Path.GetFullPath(folder) },
                _ => null,
            };
            if (options == null)
                break;
        }
        return options;
    }
}
