using System.Text;

namespace Content;

/// <summary>Changes with any source file, and with the program that builds and checks them.</summary>
public static class SourceStamp
{
    public static string Of(string folder)
    {
        var text = new StringBuilder();
        // The check reads the game's types; a renamed field can break a template.
        foreach (var type in new[] { typeof(SourceStamp), typeof(Game.Shell.Bundles.BundleManifest), typeof(Engine.Contents.Assets) })
            text.Append(type.Module.ModuleVersionId).Append('\n');
        IEnumerable<FileInfo> files = new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories);
        foreach (FileInfo file in files.OrderBy(file => file.FullName, StringComparer.Ordinal))
            text.Append($"{Path.GetRelativePath(folder, file.FullName)}\t{file.Length}\t{file.LastWriteTimeUtc.Ticks}\n");
        return KeptPieces.Hash(Encoding.UTF8.GetBytes(text.ToString()));
    }
}
