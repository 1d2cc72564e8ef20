using System.Text;
using System.Text.RegularExpressions;

namespace Game.Tables;

// Files that no row type describes.
public static partial class CSVReader
{
    /// <summary>
    /// The rows of a table that is packaged with the game, each as values by the name of their column: whole numbers,
    /// truths, numbers or texts. Rows without a first cell are left out.
    /// </summary>
    public static List<Dictionary<string, object>> Read(string file)
    {
        List<Dictionary<string, object>> rows = [];
        if (ResourcesManager.LoadResource<string>(file) is not { } text)
            return rows;
        string[] lines = LINE_SPLIT_RE().Split(text);
        string[] header = SPLIT_RE().Split(lines[0]);
        foreach (string line in lines.Skip(1))
        {
            string[] cells = SPLIT_RE().Split(line);
            if (cells[0] == "")
                continue;
            Dictionary<string, object> row = [];
            for (int i = 0; i < header.Length && i < cells.Length; i++)
                row[header[i]] = Value(cells[i].Trim('"').Replace("\\", ""));
            rows.Add(row);
        }
        return rows;
    }

    /// <summary>The lines of a file, or null and a line in the log when it can't be opened.</summary>
    public static string[]? ReadCSV(string file)
    {
        try
        {
            return LINE_SPLIT_RE().Split(File.ReadAllText(file, Encoding.UTF8));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{error.Message} : File not exist!!!");
            return null;
        }
    }

    private static object Value(string cell) =>
        int.TryParse(cell, out int whole) ? whole
        : bool.TryParse(cell, out bool truth) ? truth
        : float.TryParse(cell, out float number) ? number
        : cell;

    /// <summary>Commas outside quotes: an even number of quotes follows them.</summary>
    [GeneratedRegex(@",(?=(?:[^""]*""[^""]*"")*(?![^""]*""))")]
    private static partial Regex SPLIT_RE();

    [GeneratedRegex(@"\r\n|\n\r|\n|\r")]
    private static partial Regex LINE_SPLIT_RE();
}
