namespace Content.Stages;

/// <summary>A stage as its author drew it.</summary>
/// <param name="Line">Where it begins, for messages.</param>
/// <param name="Symmetry">What is alike on both halves of its boards: "mirror" all, "shape" only the holes, "free" nothing.</param>
/// <param name="Colors">One letter for each colour that drops in.</param>
/// <param name="Goals">What each of its boards asks for.</param>
public sealed record StageDrawing(
    int Line, int Number, string Name, int Width, int Height, string Symmetry, string Colors, string Limit, string[][] Goals,
    string Backdrop)
{
    public List<PhaseDrawing> Phases { get; } = [];
}

/// <summary>One board of a stage.</summary>
/// <param name="Goals">What it asks for, such as "red 15" or "vine all".</param>
public sealed record PhaseDrawing(StageDrawing Stage, string[] Goals)
{
    /// <summary>Lines that come before the layers, such as "posts 7 9".</summary>
    public List<(int Line, string Text)> Settings { get; } = [];

    /// <summary>The rows of each layer, cell by cell, and where they stand.</summary>
    public Dictionary<string, List<(int Line, string[] Cells)>> Layers { get; } = [];

    /// <summary>What stands in a cell; nothing on a layer that the drawing lacks.</summary>
    public string At(string layer, int x, int y) => Layers.TryGetValue(layer, out var rows) ? rows[y].Cells[x] : StageSheet.NOTHING;

    public bool IsHole(int x, int y) => At("main", x, y) == StageSheet.NOTHING;

    /// <summary>How many cells of the pieces' layer say the same.</summary>
    public int Count(string code) => Layers["main"].Sum(row => row.Cells.Count(cell => cell == code));

    /// <summary>What a cell says. One of the walls has a sign for each of them.</summary>
    public static IEnumerable<string> Signs(string layer, string code) =>
        layer == "walls" ? code.Where(wall => wall != '.').Select(wall => wall.ToString()) : [code];
}
