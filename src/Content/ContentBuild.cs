using System.Diagnostics;
using Content.Art;
using Content.Checks;
using Content.Stages;

namespace Content;

/// <summary>Turns the sources into what the game mounts, and refuses sources that don't fit together.</summary>
public static class ContentBuild
{
    private const string STAMP = "sources.stamp";

    /// <summary>False when something is wrong with the content; the log then says what and where.</summary>
    public static bool Run(ContentPlaces places, TextWriter log, bool anew = false)
    {
        var watch = Stopwatch.StartNew();
        string stamp = SourceStamp.Of(places.Sources);
        string stampFile = Path.Combine(places.Output, STAMP);
        var server = new ServerFiles(places);
        if (!anew && BundleWriter.HasAll(places.Output) && server.AreThere
            && File.Exists(stampFile) && File.ReadAllText(stampFile) == stamp)
        {
            log.WriteLine("The content is up to date.");
            return true;
        }

        try
        {
            List<ContentItem> items =
            [
                .. ReadArt(places, anew),
                .. ContentFiles.Read(places.Sources),
                .. StageFiles.Read(places.Sources),
                .. Fonts.Read(places.Sources, log),
            ];
            var clips = new ClipFiles(places.Sources, places.Output);
            if (!Check(items, [.. server.Read(), .. clips.Read()], places, log))
                return false;
            string version = File.ReadAllText(Path.Combine(places.Sources, "version.txt")).Trim();
            new BundleWriter(places.Output, version).Write(items, clips.Write());
            server.Write();
            File.WriteAllText(stampFile, stamp);
            log.WriteLine($"Built {items.Count} assets in {watch.Elapsed.TotalSeconds:0.0} s.");
            return true;
        }
        catch (ContentException error)
        {
            log.WriteLine(error.Message.Replace(Path.GetDirectoryName(places.Sources) + Path.DirectorySeparatorChar, ""));
            return false;
        }
    }

    private static bool Check(List<ContentItem> items, List<ContentItem> server, ContentPlaces places, TextWriter log)
    {
        List<ContentProblem> problems = ContentCheck.Run(items, server);
        string house = Path.GetDirectoryName(places.Sources)!;
        foreach (ContentProblem problem in problems)
            log.WriteLine(problem with { File = Path.GetRelativePath(house, Path.Combine(house, problem.File)) });
        return problems.Count == 0;
    }

    private static List<ContentItem> ReadArt(ContentPlaces places, bool anew)
    {
        string folder = Path.Combine(places.Sources, "art");
        var kept = new KeptPieces(places.Kept, anew);
        kept.DropOld();
        List<AtlasSource> atlases = new ArtSources(folder).Read();
        List<PackedFile>[] files = AtOnce.Make(atlases, atlas => new Atlas(atlas).GetOrMake(kept));
        return
        [
            .. Pictures.Read(folder, kept),
            .. atlases.Zip(files).SelectMany(made => made.Second.Select(file =>
                new ContentItem(made.First.Bundle, file.Name, file.Bytes, Path.Combine(folder, made.First.Name)))),
        ];
    }
}
