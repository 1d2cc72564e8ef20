namespace Game.Tables;

/// <summary>The cells of one line.</summary>
public sealed class CsvRow : List<string>
{
    /// <summary>The line as it was last written or read.</summary>
    public string LineText { get; set; } = "";
}
