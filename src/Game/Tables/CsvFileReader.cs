/*
 * Splits one line at a time into cells. ReadRow hands its position by reference to a helper for
 * plain or quoted cells, which leaves it on the next comma or at the line's end.
 */
using System.Text;

namespace Game.Tables;

/// <summary>Reads back what <see cref="CsvFileWriter"/> wrote, cell by cell.</summary>
public sealed class CsvFileReader : StreamReader
{
    public CsvFileReader(string path) : base(path, Encoding.UTF8) { }

    public CsvFileReader(Stream stream) : base(stream, Encoding.UTF8) { }

    /// <summary>Fills the row with the next line; false at the end and on an empty line.</summary>
    public bool ReadRow(CsvRow row)
    {
        row.LineText = ReadLine() ?? "";
        if (row.LineText == "")
            return false;
        row.Clear();
        // The loop's own step passes the comma: in a,,b the second cell starts on a comma and
        // comes out empty.
        for (int at = 0; at < row.LineText.Length; at++)
            row.Add(row.LineText[at] == '"' ? ReadQuoted(row.LineText, ref at) : ReadPlain(row.LineText, ref at));
        return true;
    }

    private static string ReadPlain(string line, ref int at)
    {
        int start = at;
        at = NextComma(line, at);
        return line[start..at];
    }

    private static string ReadQuoted(string line, ref int at)
    {
        StringBuilder cell = new();
        for (at++; at < line.Length; at++)
        {
            // A quote followed by another stands for one quote, and the second is appended; a
            // single one ends the cell. Thus "a""b" reads as a"b.
            if (line[at] == '"' && (++at >= line.Length || line[at] != '"'))
                break;
            cell.Append(line[at]);
        }
        // Anything between the closing quote and the comma is dropped.
        at = NextComma(line, at);
        return cell.ToString();
    }

    private static int NextComma(string line, int from)
    {
        int comma = from < line.Length ? line.IndexOf(',', from) : -1;
        return comma < 0 ? line.Length : comma;
    }
}
