using System.Globalization;

namespace Content;

/// <summary>A small table of our own: a line of column names, then a line for each row, cells parted by commas.</summary>
public sealed class SourceTable
{
    private readonly string[] columns;

    public string File { get; }
    public IReadOnlyList<Row> Rows { get; }

    private SourceTable(string file)
    {
        File = file;
        string[] lines = System.IO.File.ReadAllLines(file);
        columns = lines.Length == 0 ? [] : lines[0].Split(',');
        Rows = [.. lines.Index().Skip(1).Where(line => line.Item.Length > 0)
            .Select(line => new Row(this, line.Index + 1, line.Item.Split(',')))];
    }

    /// <summary>A missing file is a table without rows.</summary>
    public static IReadOnlyList<Row> Read(string file) => System.IO.File.Exists(file) ? new SourceTable(file).Rows : [];

    /// <summary>The rows by a column in which no two say the same.</summary>
    public static Dictionary<string, Row> ReadBy(string file, string column)
    {
        Dictionary<string, Row> rows = [];
        foreach (Row row in Read(file))
        {
            if (!rows.TryAdd(row[column], row))
                throw row.Wrong($"another row has the {column} \"{row[column]}\"");
        }
        return rows;
    }

    public sealed class Row(SourceTable table, int line, string[] cells)
    {
        public string this[string column]
        {
            get
            {
                int cell = Array.IndexOf(table.columns, column);
                return cell >= 0 && cell < cells.Length ? cells[cell] : "";
            }
        }

        public string[] Names(string column) => this[column].Split(' ', StringSplitOptions.RemoveEmptyEntries);

        public float Number(string column) => Find(column) ?? throw Wrong($"\"{this[column]}\" in {column} is no number");

        /// <summary>Null for an empty cell.</summary>
        public float? Find(string column)
        {
            if (this[column] == "")
                return null;
            return float.TryParse(this[column], CultureInfo.InvariantCulture, out float number)
                ? number
                : throw Wrong($"\"{this[column]}\" in {column} is no number");
        }

        public ContentException Wrong(string message) => new($"{table.File}({line}): {message}");
    }
}
