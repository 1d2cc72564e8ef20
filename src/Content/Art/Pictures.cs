/*
 * Turns each row of pictures.csv into a content item, whose picture is drawn from the row's SVG
 * file unless the kept pieces already hold it.
 */
using System.Text;

namespace Content.Art;

/// <summary>Drawings that the game asks for by path, as whole picture files.</summary>
public static class Pictures
{
    public static List<ContentItem> Read(string folder, KeptPieces kept) =>
        [.. AtOnce.Make(SourceTable.Read(Path.Combine(folder, "pictures.csv")), row => Read(folder, row, kept))];

    private static ContentItem Read(string folder, SourceTable.Row row, KeptPieces kept)
    {
        string file = Path.Combine(folder, row["drawing"] + ".svg");
        if (!File.Exists(file))
            throw row.Wrong($"there is no drawing {row["drawing"]}");
        string svg = File.ReadAllText(file);
        // The key depends on the drawing's text alone, so rows with equal drawings share one piece
        // whatever their bundle or path.
        byte[] png = kept.GetOrMake(KeptPieces.Hash("picture"u8.ToArray(), Encoding.UTF8.GetBytes(svg)), () => Drawing.ToPng(svg));
        return new ContentItem(row["bundle"], ContentFiles.RootOf(row["bundle"]) + row["path"], png, file);
    }
}
