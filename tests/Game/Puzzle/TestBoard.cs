/*
 * Builds a playable level from a drawing and runs it without a screen. The constructor parses the
 * picture, makes level records from the letters, fills the game's tables, mounts the level and its
 * prefabs as texts, and has a PuzzleBoard load them. Tests then act on Board or on pieces from At
 * and Find, call Settle to step the App until all is quiet, and compare Draw with After. Both are
 * written by Join, so they can be compared as plain strings.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;

namespace Tests.Game.Puzzle;

/// <summary>
/// A board drawn as text, played by hand without a screen and drawn back. Cells stand apart by spaces, rows by lines:
/// a dot is an empty cell, # no cell. Letters are those of <see cref="TestPiece"/>; a cell may have several, one for
/// each layer, so "Rc" is a red piece under a cover and "R]" one with a wall on its right. What stands behind ">" is
/// kept as <see cref="After"/>.
/// </summary>
public sealed class TestBoard : IDisposable
{
    /// <summary>
    /// Names the level file in BuildAssets and the level that the board loads, so the two have to
    /// agree.
    /// </summary>
    private const int LEVEL = 1;
    private const char EMPTY = '.';
    private const char HOLE = '#';
    /// <summary>
    /// Sets the order of the letters in a drawn cell and the order in which Find searches. Only
    /// these layers get cells in BuildLevel.
    /// </summary>
    private static readonly TileLayer[] Drawn =
        [TileLayer.Center, TileLayer.Upper, TileLayer.Lower, TileLayer.Lowest, TileLayer.Row, TileLayer.Column];

    private readonly Dictionary<int, TestPiece> pieces;

    public TestBoard(string picture, params TestPiece[] kinds) : this(picture, refill: false, seed: 1, kinds) { }

    /// <param name="refill">Whether new pieces drop in from the top.</param>
    public TestBoard(string picture, bool refill, ulong seed = 1, params TestPiece[] kinds)
        : this(picture, level => Refill(level, refill), seed, kinds) { }

    /// <param name="arrange">Adds to the level what no drawing can say: spawners, tracks, goals.</param>
    public TestBoard(string picture, Action<Level> arrange, ulong seed = 1, params TestPiece[] kinds)
    {
        App = App.Headless(seed);
        Errors = App.KeepErrors();
        // The last piece with a letter wins, so a test can replace a common piece by passing its
        // own kind with the same letter.
        pieces = TestPiece.Common.Concat(kinds).GroupBy(piece => piece.Id).ToDictionary(same => same.Key, same => same.Last());
        (string[][] before, After) = Parse(picture);
        Level level = BuildLevel(before);
        arrange(level);
        // Tables and assets have to be in place before LoadLevel, which comes last.
        FillTables();
        App.Assets.UseNothingPackaged();
        App.Assets.Mount(BuildAssets(level));
        Board = new Node("board", App.Root).Add<PuzzleBoard>();
        Board.Initialize(Stage);
        Board.LoadLevel(LEVEL);
    }

    public App App { get; }
    public PuzzleBoard Board { get; }
    public TestStage Stage { get; } = new();

    public List<string> Errors { get; }

    /// <summary>The drawing behind ">", written as <see cref="Draw"/> does.</summary>
    public string After { get; }

    /// <summary>
    /// The layer is the centre unless given, so covers, walls and track have to be asked for by
    /// their layer.
    /// </summary>
    public Tile? At(int x, int y, TileLayer layer = TileLayer.Center) => Board.GetTile(layer, x, y);

    /// <summary>The first piece of a class, row by row from the top.</summary>
    public T Find<T>() where T : Tile => Drawn
        .SelectMany(layer => Board.GetLayer(layer) ?? [])
        .Select(tile => tile.GetAvailableTile())
        .OfType<T>().First();

    /// <summary>Exchanges two neighbours as a player would, and lets the board come to rest.</summary>
    public void Swap(int x, int y, int toX, int toY)
    {
        Board.MoveOnto(At(x, y)!, At(toX, toY)!);
        Settle();
    }

    /// <summary>Lets moves pass that touch nothing.</summary>
    public void Pass(int moves = 1)
    {
        for (int i = 0; i < moves; i++)
        {
            Stage.SetLimit(Stage.CurrentLimit - 1);
            Board.ExplodeGeneratedTiles([], 0);
            Settle();
        }
    }

    /// <summary>Runs until nothing moves any more.</summary>
    public void Settle()
    {
        // Input must be possible after three steps in a row, and a busy step starts the count
        // again, so a short pause between two movements doesn't pass for rest. The limit of 5000
        // steps turns a board that never stops into a failure that shows its state. Errors kept so
        // far fail the test here too.
        int quiet = 0;
        for (int i = 0; quiet < 3; i++)
        {
            Assert.True(i < 5000, $"The board doesn't come to rest ({Board.DescribeConditions()}):\n{Draw()}");
            App.Step();
            quiet = Board.CurrentlyHandleInput() ? quiet + 1 : 0;
        }
        Assert.Empty(Errors);
    }

    public string Draw()
    {
        Level level = Board.CurrentLevel;
        return Join(Enumerable.Range(0, level.height).Select(y =>
            Enumerable.Range(0, level.width).Select(x => DrawCell(x, y))));
    }

    public void Dispose() => App.Dispose();

    /// <summary>
    /// A hole is drawn before any piece is looked for. Layers without an available piece add
    /// nothing, so a cell with a red piece under a cover gives "Rc", and one with nothing at all
    /// gives a dot.
    /// </summary>
    private string DrawCell(int x, int y)
    {
        if (Board.CurrentLevel.IsHole(x, y))
            return $"{HOLE}";
        string letters = string.Concat(Drawn
            .Select(layer => At(x, y, layer).GetAvailableTile()).OfType<Tile>()
            .Select(tile => (char)tile.BlockID));
        return letters.Length > 0 ? letters : $"{EMPTY}";
    }

    /// <summary>
    /// Each line is split at "&gt;" and then at spaces. Cells of the right half are joined with
    /// single spaces, so pictures may be aligned freely: "Rc W G  &gt;  Rc . k" gives three cells
    /// and "Rc . k". Without any "&gt;" the second result is empty.
    /// </summary>
    private static (string[][] Before, string After) Parse(string picture)
    {
        string[][] halves = [.. picture.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(line => line.Split('>'))];
        return ([.. halves.Select(half => Cells(half[0]))], Join(halves.Where(half => half.Length > 1).Select(half => Cells(half[1]))));
    }

    private static string[] Cells(string line) => line.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private static string Join(IEnumerable<IEnumerable<string>> rows) =>
        string.Join('\n', rows.Select(row => string.Join(' ', row)));

    /// <summary>
    /// The first row sets the width and the others must match it, so a cell left out in a picture
    /// fails here.
    /// </summary>
    private Level BuildLevel(string[][] rows)
    {
        Level level = new() { width = rows[0].Length, height = rows.Length };
        foreach (TileLayer layer in Drawn)
            level.tileLayers[layer] = [.. new LevelTile?[level.GetTileCount()]];
        for (int y = 0; y < level.height; y++)
        {
            Assert.Equal(level.width, rows[y].Length);
            for (int x = 0; x < level.width; x++)
            {
                foreach (char letter in rows[y][x])
                    Place(level, letter, x, y);
            }
        }
        // Gives every common colour the same probability. The list of available colours isn't
        // filled, so tests that need it do so in their callback.
        foreach (TestPiece piece in TestPiece.Common.Where(piece => piece.Row.type == BlockType.Normal))
            level.availableProbs[piece.Row.color] = 1;
        return level;
    }

    private static void Refill(Level level, bool refill)
    {
        if (!refill)
            return;
        // The level's own colours stay empty, or a picture without a move would be reshuffled at once.
        level.spawnerGroups[1] = [.. Enumerable.Range(0, level.width)];
        // Group 1 is the top row set above, whose cell numbers are the columns.
        level.spawners.Add(new ColorLevelSpawner { groupID = 1 });
    }

    private void Place(Level level, char letter, int x, int y)
    {
        if (letter == EMPTY)
            return;
        if (letter == HOLE)
        {
            level.tileLayers[TileLayer.Center][level.GetCoord(x, y)] = new HoleTile { x = x, y = y };
            return;
        }
        Assert.True(pieces.TryGetValue(letter, out TestPiece? piece), $"Nobody says what '{letter}' is");
        // A piece's own factory comes before the default for its type. It is called for each
        // letter placed, so that no two cells have to share a record.
        LevelTile record = piece.Record?.Invoke() ?? piece.Row.type switch
        {
            BlockType.Normal => new ColorTile { color = piece.Row.color },
            BlockType.Special => new SpecialTile(),
            BlockType.Rainbow => new RainbowTile(),
            BlockType.Partition => new PartitionTile(),
            _ => new ObstacleTile(),
        };
        (record.x, record.y, record.index) = (x, y, piece.Id);
        // There is one record for each layer and cell: of two letters on the same layer, the later
        // one replaces the earlier.
        level.tileLayers[piece.Row.layer][level.GetCoord(x, y)] = record;
    }

    private void FillTables()
    {
        GameTableManager tables = GameTableManager.Instance;
        // The resource is the class name, which is also the name of the prefab in BuildAssets. A
        // piece without a base ID becomes its own base.
        tables.mTableMap[typeof(BlockData)] = pieces.Values.ToDictionary(piece => piece.Id, piece =>
            piece.Row with { index = piece.Id, resource = piece.Class.Name, baseID = piece.Row.baseID == 0 ? piece.Id : piece.Row.baseID });
        // Keyed by position, because the indexes 6 and 8 occur twice and would clash as keys.
        tables.mTableMap[typeof(BlockMatchData)] = new BlockMatchData[]
        {
            new() { index = 1, type = BlockMatchType.Horizontal, coordinate = [3, 0], priority = 1 },
            new() { index = 2, type = BlockMatchType.Vertical, coordinate = [0, 3], priority = 1 },
            new() { index = 4, type = BlockMatchType.Vertical, coordinate = [0, 4], priority = 3 },
            new() { index = 5, type = BlockMatchType.Horizontal, coordinate = [4, 0], priority = 3 },
            new() { index = 6, type = BlockMatchType.TShape, coordinate = [3, 3], priority = 4 },
            new() { index = 6, type = BlockMatchType.LShape, coordinate = [3, 3], priority = 4 },
            new() { index = 7, type = BlockMatchType.Square, coordinate = [2, 2], priority = 2 },
            new() { index = 8, type = BlockMatchType.Horizontal, coordinate = [5, 0], priority = 5 },
            new() { index = 8, type = BlockMatchType.Vertical, coordinate = [0, 5], priority = 5 },
            new() { index = 9, type = BlockMatchType.Swap, coordinate = [2, 2], priority = 6 },
        }.Index().ToDictionary(rule => rule.Index, rule => rule.Item);
        tables.mTableMap[typeof(BlockExplodeRangeData)] = new BlockExplodeRangeData[]
        {
            new() { index = 1, coordinate1 = [new Vector4(0, -1, 0, 1)] },
            new() { index = 2, coordinate1 = [new Vector4(0, 1, 0, -1)] },
            new() { index = 3, coordinate1 = [new Vector4(0, 2, 0, 2)] },
            new() { index = 4, coordinate1 = [new Vector4(0, 1, 0, 1)] },
        }.ToDictionary(range => range.index);
        // Called once the three tables above are filled.
        tables.WrapPuzzleTable();
    }

    /// <summary>
    /// The level goes through its file format, so LoadLevel reads it as text. Several letters may
    /// share a class, hence Distinct: one prefab for each class is enough.
    /// </summary>
    private AssetTexts BuildAssets(Level level)
    {
        AssetTexts assets = new() { [$"levels/{LEVEL}.json"] = LevelFile.Write(level) };
        foreach (Type type in pieces.Values.Select(piece => piece.Class).Distinct())
            assets[$"tiles/prefabs/{type.Name}.prefab"] = $"""<template name="{type.Name}"><component type="{type.Name}"/></template>""";
        assets["tiles/prefabs/puzzle_goal_icon.prefab"] = "<template/>";
        return assets;
    }
}
