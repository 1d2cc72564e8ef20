/*
 * Builds the Level for one board of a drawn stage, and throws a ContentException where the drawing
 * doesn't hold together. The constructor reads the settings; Make then fills one shared level in
 * steps that build on each other. The railway is followed first, since tiles take their tracks and
 * line numbers from it, and posts, spawners and goals come after the tiles they are worked out
 * from. Make serves once: a second call would find the colours already there and throw.
 */
using Game.Puzzle.Levels;

namespace Content.Stages;

/// <summary>Turns a drawn board into a level of the game.</summary>
public sealed class LevelMaker
{
    /// <summary>Colours come equally often.</summary>
    private const int COLOR_WEIGHT = 100;

    private static readonly Dictionary<char, BlockColor> Colors = new()
    {
        ['b'] = BlockColor.Blue, ['g'] = BlockColor.Green, ['o'] = BlockColor.Orange, ['p'] = BlockColor.Purple,
        ['r'] = BlockColor.Red, ['y'] = BlockColor.Yellow, ['n'] = BlockColor.Brown, ['w'] = BlockColor.White,
        ['k'] = BlockColor.Black,
    };

    private readonly StageSheet sheet;
    private readonly StagePieces pieces;
    private readonly PhaseDrawing phase;
    private readonly PhaseSettings settings;
    private readonly Railway railway;
    private readonly Level level;

    public LevelMaker(StageSheet sheet, StagePieces pieces, PhaseDrawing phase)
    {
        this.sheet = sheet;
        this.pieces = pieces;
        this.phase = phase;
        settings = new PhaseSettings(sheet, pieces, phase);
        railway = new Railway(sheet, phase, pieces);
        level = new Level { width = phase.Stage.Width, height = phase.Stage.Height };
    }

    public Level Make()
    {
        LayerCheck layers = new(sheet, pieces, phase, settings);
        layers.CheckCells();
        foreach (char letter in phase.Stage.Colors)
        {
            if (!Colors.TryGetValue(letter, out BlockColor color))
                throw Wrong($"\"{letter}\" is no colour, but {string.Join(", ", Colors.Select(known => $"{known.Key} {known.Value}"))}");
            if (!level.availableProbs.TryAdd(color, COLOR_WEIGHT))
                throw Wrong($"the colour \"{letter}\" is there twice");
            level.availableColors.Add(color);
        }
        if (level.availableProbs.Count < 2)
            throw Wrong("with one colour the board never comes to rest");
        railway.Follow();
        // Groups count from 1, and LineAt gives trains the same numbers, so the two must change
        // together.
        foreach (var (number, line) in railway.Lines.Index())
            level.trainRailGroups[number + 1] = line;
        foreach (string layer in phase.Layers.Keys)
            PlaceLayer(layer);
        CheckMeans();
        level.goalposts = [.. settings.Posts.Select(Lowest)];
        AddSpawners();
        level.goals = new GoalMaker(sheet, pieces, phase, settings, level).Make();
        layers.CheckSymmetry();
        return level;
    }

    /// <summary>
    /// A hole in main gets a tile of its own, so it is tested before the codes that leave a cell
    /// empty. Cells marked MIXED stay empty here, and AddSpawners hands them to a spawner. Tracks
    /// come ready-made from the railway, because their drawing depends on the cell before too.
    /// </summary>
    private void PlaceLayer(string layer)
    {
        for (int y = 0; y < level.height; y++)
        {
            for (int x = 0; x < level.width; x++)
            {
                string code = phase.At(layer, x, y);
                if (layer == "walls")
                    PlaceWalls(code, x, y);
                else if (layer == "main" && phase.IsHole(x, y))
                    Place(TileLayer.Center, new HoleTile { x = x, y = y });
                else if (layer == "main" && code == StageSheet.RANDOM)
                    Place(TileLayer.Center, new ColorTile { x = x, y = y, color = BlockColor.Random, index = RandomBlock });
                else if (layer == "floor" && Railway.IsTrack(code))
                    Place(TileLayer.Lower, railway.Tracks[x + y * level.width]);
                else if (code is not (StageSheet.NOTHING or StageSheet.EMPTY or StageSheet.MIXED or StageSheet.CONTINUED))
                    PlaceCode(code, x, y);
            }
        }
    }

    private int RandomBlock => pieces.Blocks.Values.First(row => row.sub == BlockSubType.Random).index;

    private void PlaceWalls(string code, int x, int y)
    {
        foreach (string wall in PhaseDrawing.Signs("walls", code))
            PlaceCode(wall, x, y);
    }

    private void PlaceCode(string code, int x, int y)
    {
        // The code must be known by now: for an unknown one FindCode gives null, and Value would
        // throw without saying which cell is meant.
        var (block, step) = pieces.FindCode(code)!.Value;
        LevelTile tile = Record(block, step, x, y);
        (tile.x, tile.y, tile.index) = (x, y, block.index);
        // The shield is one less than the hits, so "hits drizzle 9" gives 8. The lookup throws if
        // Hits has no entry for the block's base id.
        if (StagePieces.HasHitsOfStage(block))
            tile.shield = settings.Hits[block.baseID] - 1;
        level.existGoalCollectBlock |= block.sub == BlockSubType.GoalCollect;
        level.existGeneratorBlock |= block.sub == BlockSubType.Generator;
        level.existProliferationBlock |= block.sub == BlockSubType.Proliferation;
        Place(block.layer, tile);
    }

    /// <summary>
    /// The type decides first, then the sub type, and what neither names becomes a plain
    /// ObstacleTile. Position and index are left to PlaceCode.
    /// </summary>
    private LevelTile Record(in BlockData block, int step, int x, int y) => block.type switch
    {
        BlockType.Normal => new ColorTile { color = block.color },
        BlockType.Special => new SpecialTile(),
        BlockType.Rainbow => new RainbowTile(),
        BlockType.Partition => new PartitionTile(),
        _ => block.sub switch
        {
            BlockSubType.GeneralTrainHead or BlockSubType.ExpressTrainHead =>
                new TrainHeadTile { group = LineAt(x, y), tailCount = settings.Wagons },
            BlockSubType.GeneralTrainTail or BlockSubType.ExpressTrainTail => new ObstacleTile { group = LineAt(x, y) },
            BlockSubType.PieceCollect => new CollectTile(),
            BlockSubType.LockTransform => new LockTransformTile { startStep = step },
            BlockSubType.Bucket => new BucketTile { collectBlock = BucketColor(block), collectCount = settings.Want },
            _ => new ObstacleTile(),
        },
    };

    /// <summary>
    /// With 9 columns, column 3 of row 2 is cell 21; if the second line holds it, the group is 2. A
    /// cell on no line would give 0, but Railway.Follow has already refused trains in main that
    /// stand off the tracks.
    /// </summary>
    private int LineAt(int x, int y) => 1 + railway.Lines.FindIndex(cells => cells.Contains(x + y * level.width));

    // A bucket bears the colour that it wants in the name of its drawing.
    private int BucketColor(BlockData bucket) => pieces.Blocks.Values
        .First(row => row.type == BlockType.Normal && bucket.resource.EndsWith($"_{row.color}", StringComparison.OrdinalIgnoreCase))
        .index;

    /// <summary>
    /// Finds the cell from tile.x and tile.y, so both must be set before the call. A layer holds
    /// one tile per cell, and a second one is refused instead of replacing the first. The array of
    /// a layer is made with its first tile.
    /// </summary>
    private void Place(TileLayer layer, LevelTile tile)
    {
        if (!level.tileLayers.TryGetValue(layer, out var tiles))
            level.tileLayers[layer] = tiles = [.. new LevelTile?[level.GetTileCount()]];
        int cell = level.GetCoord(tile.x, tile.y);
        if (tiles[cell] != null)
            throw Wrong($"two things stand at column {tile.x + 1}, row {tile.y + 1}");
        tiles[cell] = tile;
    }

    /// <summary>Whether there is what the obstacles ask for.</summary>
    private void CheckMeans()
    {
        int missing = railway.Tracks.Values.Count(track => track.isDynamic);
        // Tools on the board and tools that drop in count together: three tracks with ~ pass with
        // one "ri" drawn and a drop of two.
        int tools = pieces.On(level).Count(row => row.sub == BlockSubType.TrainRailItem)
            + settings.Drops.Where(drop => pieces.Blocks[drop.Block].sub == BlockSubType.TrainRailItem).Sum(drop => drop.Count);
        if (tools < missing)
            throw Wrong($"each track with ~ needs a tool \"ri\": there are {missing} of them, but {tools} tools");
        BlockColor[] there = [.. level.availableColors, .. pieces.On(level).Select(row => row.color)];
        foreach (BlockData row in pieces.On(level))
        {
            // BucketColor gives the index of a block, not a colour, hence the lookup. For other
            // pieces the smaller of the two match values is taken: values from Random up count as
            // no particular colour, so a real colour in either field wins.
            BlockColor wanted = row.sub == BlockSubType.Bucket ? pieces.Blocks[BucketColor(row)].color
                : (BlockColor)Math.Min((int)row.nearExplodeMatch, (int)row.overlapExplodeMatch);
            if (wanted < BlockColor.Random && !there.Contains(wanted))
                throw Wrong($"a {pieces.NameOf(row)} wants {wanted}, which isn't among the colours {phase.Stage.Colors}");
        }
    }

    private void AddSpawners()
    {
        // Pace has two meanings: for a drop it limits how many are active at once, for a climber
        // below it is the number of turns between spawns.
        foreach (PhaseSettings.Arrival drop in settings.Drops)
        {
            level.existGoalCollectBlock |= pieces.Blocks[drop.Block].sub == BlockSubType.GoalCollect;
            AddSpawner([.. drop.Columns.Select(Highest)],
                new AssignmentLevelSpawner { blockID = drop.Block, maxSpawnCount = drop.Count, activityLimitCount = drop.Pace });
        }
        foreach (PhaseSettings.Arrival climb in settings.Climbs)
        {
            AddSpawner([.. climb.Columns.Select(Lowest)], new ClimbLevelSpawner
            {
                isStarted = true, blockID = climb.Block, spawnTileCount = climb.Count, spawnTurnCount = climb.Pace,
                activityLimitCount = climb.Count,
            });
        }
        if (settings.Mix is { } mix)
        {
            var cells = Enumerable.Range(0, level.GetTileCount())
                .Where(cell => phase.At("main", cell % level.width, cell / level.width) == StageSheet.MIXED);
            AddSpawner([.. cells],
                new RandomLevelSpawner { mainBlockID = mix.Block, mainBlockCount = mix.Count, subBlockIDs = [.. mix.Others] });
        }
        // One spawner serves each kind of block, however many of its tiles there are. ToArray
        // finishes reading the level before the loop adds spawners to it.
        foreach (int block in pieces.On(level).Select(row => row.index).Distinct().ToArray())
        {
            BlockSubType sub = pieces.Blocks[block].sub;
            if (sub == BlockSubType.Generator)
                AddSpawner([], new GeneratorLevelSpawner { blockID = block, maxSpawnCount = settings.Butterflies });
            else if (sub == BlockSubType.Proliferation)
                AddSpawner([], new ProliferationLevelSpawner { blockID = block });
            else if (sub == BlockSubType.TrainRailItem)
                AddSpawner([], new TrainRailLevelSpawner { itemBlockID = block });
        }
        // Last, so that the others find room first.
        AddSpawner([.. Enumerable.Range(0, level.width).Where(x => level.GetFirstColumn(x) >= 0).Select(Highest)], new ColorLevelSpawner());
    }

    /// <summary>
    /// The id is taken before the spawner is added, so ids run 1, 2, 3 in the order of the calls. A
    /// spawner without cells is listed, but gets no entry in spawnerGroups.
    /// </summary>
    private void AddSpawner(List<int> cells, LevelSpawner spawner)
    {
        spawner.groupID = level.spawners.Count + 1;
        level.spawners.Add(spawner);
        if (cells.Count > 0)
            level.spawnerGroups[spawner.groupID] = cells;
    }

    private int Highest(int column) => level.GetCoord(column, level.GetFirstColumn(column));

    /// <summary>
    /// Goes up from the bottom row past the holes: with 9 rows and holes in rows 7 and 8 it ends at
    /// row 6. It stops at row 0 even if that is a hole, but PhaseSettings lets no column through
    /// that has nothing but holes.
    /// </summary>
    private int Lowest(int column)
    {
        int row = level.height - 1;
        while (row > 0 && level.IsHole(column, row))
            row--;
        return level.GetCoord(column, row);
    }

    private ContentException Wrong(string message) => sheet.Wrong(phase.Stage.Line, $"stage {phase.Stage.Number}: {message}");
}
