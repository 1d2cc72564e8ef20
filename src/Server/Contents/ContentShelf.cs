using System.Text;
using System.Text.Json.Nodes;

namespace Server.Contents;

/// <summary>Packaged content for games that lack it. Only what is listed is handed out, so no path leads anywhere else.</summary>
internal sealed class ContentShelf(string folder)
{
    public const string PATH = "/content";

    /// <summary>Under which part of the address a folder lies.</summary>
    private static readonly (string Path, string Folder)[] Places =
        [("/aos/", "assetbundles"), ("/video/", "videoclips"), ("/films/", Path.Combine("server", "films"))];

    /// <summary>Notes of the content build, of no use to a game.</summary>
    private const string STAMP = ".made";

    private const string PICTURES = PATH + "/img/";
    private const string CLIPS = PATH + "/video/";

    /// <summary>Names all bundles. Games fetch those that they have otherwise.</summary>
    private const string BUNDLES = PATH + "/aos/version.txt";

    private readonly Lazy<Dictionary<string, string>> files = new(() => List(folder));

    /// <summary>The list of bundles as the world found it; null when there was none.</summary>
    private readonly string? found = ReadBundles(folder);

    public Reply Fetch(string path)
    {
        // An update builds into the folder of a town that is still open. What it made fits neither the town nor the games that play there.
        if (path == BUNDLES && found != null)
            return new Reply(200, Encoding.UTF8.GetBytes(ReadBundles(folder) == found ? found : ListNone(found)));
        if (files.Value.TryGetValue(WithoutVersion(path), out string? file))
            return new Reply(200, [], file);
        return path.StartsWith(PICTURES) && PackedPictures.Read(folder, path[PICTURES.Length..]) is { } picture
            ? new Reply(200, picture)
            : Reply.None(404);
    }

    private static string? ReadBundles(string folder)
    {
        try
        {
            return File.ReadAllText(Path.Combine(folder, "assetbundles", "version.txt"));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>Whoever reads such a list plays with what he has.</summary>
    private static string ListNone(string bundles)
    {
        JsonNode list = JsonNode.Parse(bundles)!;
        list["mBuildHash"] = new JsonArray();
        return list.ToJsonString();
    }

    private static Dictionary<string, string> List(string folder)
    {
        Dictionary<string, string> files = [];
        foreach ((string path, string place) in Places)
        {
            string from = Path.Combine(folder, place);
            if (!Directory.Exists(from))
                continue;
            foreach (string file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories).Where(file => !file.EndsWith(STAMP)))
                files[PATH + path + Path.GetRelativePath(from, file).Replace('\\', '/')] = file;
        }
        return files;
    }

    /// <summary>A game asks for clips under the version that it came with, whichever the town has.</summary>
    private static string WithoutVersion(string path) =>
        path.StartsWith(CLIPS) && path.IndexOf('/', CLIPS.Length) is > 0 and int end ? CLIPS + path[(end + 1)..] : path;
}
