using System.Text;

namespace Content.Checks;

/// <summary>A table before anything was made of it: its cells, and the line that each row stands in.</summary>
internal sealed class TableText
{
    public ContentItem Item { get; }
    public List<string> Header { get; }

    /// <summary>Without empty lines.</summary>
    public List<(int Line, List<string> Cells)> Rows { get; }

    public TableText(ContentItem item)
    {
        Item = item;
        string[] lines = Encoding.UTF8.GetString(item.Bytes).TrimStart('\uFEFF').Split('\n');
        Header = CsvReadHelper.GetColumn(lines[0].TrimEnd('\r'));
        Rows = [.. lines.Index().Skip(1).Select(line => (Line: line.Index + 1, Text: line.Item.TrimEnd('\r')))
            .Where(line => line.Text != "").Select(line => (line.Line, CsvReadHelper.GetColumn(line.Text)))];
    }

    public ContentProblem Wrong(int line, string what) => new(Item.Source, line > 1 && Item.Rows is { } rows ? rows[line - 2] : line, what);
}
