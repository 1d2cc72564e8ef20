namespace Content.Stages;

/// <summary>Slips in the layers of a drawing, of which the game would make another board than its author sees.</summary>
internal sealed class LayerCheck(StageSheet sheet, StagePieces pieces, PhaseDrawing phase, PhaseSettings settings)
{
    private const string WALLS = "walls";

    /// <summary>What kind of thing is seen in each cell. A larger piece is seen in all of its own.</summary>
    private readonly Dictionary<(string Layer, int X, int Y), string> seen = [];

    /// <summary>Comes first, since nothing else can be made of what isn't right here.</summary>
    public void CheckCells()
    {
        foreach (var (layer, x, y) in Cells())
        {
            if (FindFault(layer, x, y) is { } fault)
                throw sheet.Wrong(phase, layer, x, y, fault);
        }
    }

    public void CheckSymmetry()
    {
        foreach (var (layer, x, y) in Cells())
        {
            if (!IsAsCalled(layer, x, y))
                throw sheet.Wrong(phase, layer, x, y, $"the other side differs, but the stage is called \"{phase.Stage.Symmetry}\": "
                    + "write \"shape\" where only the holes are alike on both sides, and \"free\" where they aren't either");
        }
    }

    private IEnumerable<(string Layer, int X, int Y)> Cells() =>
        from layer in phase.Layers.Keys
        from y in Enumerable.Range(0, phase.Stage.Height)
        from x in Enumerable.Range(0, phase.Stage.Width)
        select (layer, x, y);

    private string? FindFault(string layer, int x, int y)
    {
        string code = phase.At(layer, x, y);
        bool isContinued = code == StageSheet.CONTINUED;
        if (isContinued != seen.ContainsKey((layer, x, y)))
            return isContinued ? "no larger piece goes on at this \"\"" : $"a larger piece goes on here: write \"\" instead of \"{code}\"";
        if (isContinued)
            return null;
        if (layer != "main" && code != StageSheet.NOTHING && phase.IsHole(x, y))
            return $"\"{code}\" lies over a hole of the layer main";
        seen[(layer, x, y)] = code;
        if (code == StageSheet.MIXED && settings.Mix == null)
            return Lacks(code, "what else it may be", "mix p1 5 | c1 c2");
        if (layer == WALLS)
            return code is "_|" or "|_" || code.Replace('.', ' ').Trim() is "" or "_" or "|" ? null
                : $"\"{code}\" is no wall: _ stands for one below the cell, | for one to its right";
        if (code == StageSheet.NOTHING || (layer == "floor" && Railway.IsTrack(code))
            || (layer == "main" && code is StageSheet.RANDOM or StageSheet.EMPTY or StageSheet.MIXED))
            return null;
        if (pieces.FindCode(code)?.Block is not { } block)
            return StagePieces.UnknownCode(code);
        if (LayerOf(block) != layer)
            return $"\"{code}\" belongs into the layer {LayerOf(block)}";
        return Cover(layer, x, y, block) ? FindLack(code, x, y, block) : $"\"{code}\" takes {block.size![0]}x{block.size[1]} cells, for which there is no room here";
    }

    /// <summary>What a piece can't do without.</summary>
    private string? FindLack(string code, int x, int y, in BlockData block) => block switch
    {
        { sub: BlockSubType.MoveCollect, refID: var box } when pieces.FindCode(phase.At("cover", x, y))?.Block.baseID != box =>
            $"\"{code}\" hides in a {pieces.NameOf(pieces.Blocks[box])}: draw one above it in the layer cover",
        _ when StagePieces.HasHitsOfStage(block) && !settings.Hits.ContainsKey(block.baseID) => Lacks(code, "how many hits it takes", $"hits {pieces.NameOf(block)} 9"),
        { sub: BlockSubType.Bucket } when settings.Want == 0 => Lacks(code, "how many pieces it wants", "want 40"),
        { sub: BlockSubType.Generator } when settings.Butterflies == 0 => Lacks(code, "how many butterflies come", "butterflies 14"),
        _ => null,
    };

    private static string Lacks(string code, string what, string example) =>
        $"\"{code}\" must be told {what}: write a line such as \"{example}\" before the layers";

    /// <summary>Notes a piece in each of its cells. False when they aren't free.</summary>
    private bool Cover(string layer, int x, int y, in BlockData block)
    {
        seen.Remove((layer, x, y));
        var (width, height) = block.size is [var across, var down] ? (across, down) : (1, 1);
        for (int cell = 0; cell < width * height; cell++)
        {
            var (right, below) = (x + cell % width, y + cell / width);
            if (right >= phase.Stage.Width || below >= phase.Stage.Height || !seen.TryAdd((layer, right, below), $"{block.baseID}"))
                return false;
        }
        return true;
    }

    // Bosses lie above the pieces, but nothing else stands where they are.
    private static string LayerOf(in BlockData block) => block.IsBoss ? "main" : block.layer switch
    {
        TileLayer.Lower => "floor",
        TileLayer.Lowest => "under",
        TileLayer.Upper => "cover",
        TileLayer.Row or TileLayer.Column => WALLS,
        _ => "main",
    };

    /// <summary>Whether a cell is as its opposite, as far as the stage's first line says so.</summary>
    private bool IsAsCalled(string layer, int x, int y)
    {
        int opposite = phase.Stage.Width - 1 - x;
        return phase.Stage.Symmetry switch
        {
            "shape" => phase.IsHole(x, y) == phase.IsHole(opposite, y),
            "mirror" when layer == WALLS => HasWall('_', x, y) == HasWall('_', opposite, y)
                // A wall on the right of a cell is on the left of the next.
                && (opposite == 0 || HasWall('|', x, y) == HasWall('|', opposite - 1, y)),
            "mirror" => seen[(layer, x, y)] == seen[(layer, opposite, y)],
            _ => true,
        };
    }

    private bool HasWall(char wall, int x, int y) => phase.At(WALLS, x, y).Contains(wall);
}
