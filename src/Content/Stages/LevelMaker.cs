using Game.Puzzle.Goals;
using Game.Puzzle.Levels;

namespace Content.Stages;

/// <summary>Turns a drawn board into a level of the game.</summary>
public sealed class LevelMaker
{
    private const string RANDOM = "oo";
    private const string EMPTY = "__";
    private const string MIXED = "??";

    /// <summary>The rest of a piece that is larger than a cell.</summary>
    private const string CONTINUED = "\"\"";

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

    /// <summary>Where the author has to look if something is wrong.</summary>
    private int line;

    public LevelMaker(StageSheet sheet, StagePieces pieces, PhaseDrawing phase)
    {
        this.sheet = sheet;
        this.pieces = pieces;
        this.phase = phase;
        settings = new PhaseSettings(sheet, pieces, phase);
        railway = new Railway(phase, pieces);
        level = new Level { width = phase.Stage.Width, height = phase.Stage.Height };
        line = phase.Stage.Line;
    }

    public Level Make()
    {
        foreach (char letter in phase.Stage.Colors)
        {
            if (!Colors.TryGetValue(letter, out BlockColor color))
                throw Wrong($"\"{letter}\" is no colour, but {string.Join(", ", Colors.Select(known => $"{known.Key} {known.Value}"))}");
            level.availableColors.Add(color);
            level.availableProbs[color] = COLOR_WEIGHT;
        }
        if (level.availableProbs.Count < 2)
            throw Wrong("with one colour the board never comes to rest");
        railway.Follow();
        foreach (var (number, line) in railway.Lines.Index())
            level.trainRailGroups[number + 1] = line;
        foreach (string layer in phase.Layers.Keys)
            PlaceLayer(layer);
        level.goalposts = [.. settings.Posts.Select(Lowest)];
        AddSpawners();
        level.goals = [.. phase.Goals.Select(MakeGoal)];
        return level;
    }

    private void PlaceLayer(string layer)
    {
        for (int y = 0; y < level.height; y++)
        {
            line = phase.Layers[layer][y].Line;
            for (int x = 0; x < level.width; x++)
            {
                string code = phase.At(layer, x, y);
                if (layer == "walls")
                    PlaceWalls(code, x, y);
                else if (layer == "main" && code == StageSheet.NOTHING)
                    Place(TileLayer.Center, new HoleTile { x = x, y = y });
                else if (layer == "main" && code == RANDOM)
                    Place(TileLayer.Center, new ColorTile { x = x, y = y, color = BlockColor.Random, index = RandomBlock });
                else if (layer == "floor" && Railway.IsTrack(code))
                    Place(TileLayer.Lower, Track(x, y));
                else if (code is not (StageSheet.NOTHING or EMPTY or MIXED or CONTINUED))
                    PlaceCode(code, x, y);
            }
        }
        line = phase.Stage.Line;
    }

    private int RandomBlock => pieces.Blocks.Values.First(row => row.sub == BlockSubType.Random).index;

    private void PlaceWalls(string code, int x, int y)
    {
        foreach (string wall in Signs("walls", code).Where(sign => sign != "."))
            PlaceCode(wall, x, y);
    }

    private TrainRailTile Track(int x, int y) => railway.Tracks.GetValueOrDefault(x + y * level.width)
        ?? throw Wrong($"the track at column {x + 1}, row {y + 1} belongs to no line");

    private void PlaceCode(string code, int x, int y)
    {
        var (block, step) = pieces.FindCode(code) ?? throw Wrong($"\"{code}\" stands for nothing");
        LevelTile tile = Record(block, step, x, y);
        (tile.x, tile.y, tile.index) = (x, y, block.index);
        if (block.sub == BlockSubType.VendingMachine || block.IsBoss)
            tile.shield = settings.Hits.TryGetValue(block.baseID, out int hits)
                ? hits - 1
                : throw Wrong($"how many hits does \"{code}\" take?");
        if (block.sub == BlockSubType.Bucket && settings.Want == 0)
            throw Wrong($"how many pieces does \"{code}\" want?");
        level.existGoalCollectBlock |= block.sub == BlockSubType.GoalCollect;
        level.existGeneratorBlock |= block.sub == BlockSubType.Generator;
        level.existProliferationBlock |= block.sub == BlockSubType.Proliferation;
        Place(block.layer, tile);
    }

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

    private int LineAt(int x, int y)
    {
        int line = railway.Lines.FindIndex(cells => cells.Contains(x + y * level.width));
        return line < 0 ? throw Wrong($"the train at column {x + 1}, row {y + 1} stands on no line") : line + 1;
    }

    // A bucket bears the colour that it wants in the name of its drawing.
    private int BucketColor(BlockData bucket) => pieces.Blocks.Values
        .First(row => row.type == BlockType.Normal && bucket.resource.EndsWith($"_{row.color}", StringComparison.OrdinalIgnoreCase))
        .index;

    private void Place(TileLayer layer, LevelTile tile)
    {
        if (!level.tileLayers.TryGetValue(layer, out var tiles))
            level.tileLayers[layer] = tiles = [.. new LevelTile?[level.GetTileCount()]];
        int cell = level.GetCoord(tile.x, tile.y);
        if (tiles[cell] != null)
            throw Wrong($"two things stand at column {tile.x + 1}, row {tile.y + 1}");
        tiles[cell] = tile;
    }

    private void AddSpawners()
    {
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
                .Where(cell => phase.At("main", cell % level.width, cell / level.width) == MIXED);
            AddSpawner([.. cells],
                new RandomLevelSpawner { mainBlockID = mix.Block, mainBlockCount = mix.Count, subBlockIDs = [.. mix.Others] });
        }
        foreach (int block in Placed().Select(row => row.index).Distinct().ToArray())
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

    private void AddSpawner(List<int> cells, LevelSpawner spawner)
    {
        spawner.groupID = level.spawners.Count + 1;
        level.spawners.Add(spawner);
        if (cells.Count > 0)
            level.spawnerGroups[spawner.groupID] = cells;
    }

    private int Highest(int column) => level.GetCoord(column, level.GetFirstColumn(column));

    private int Lowest(int column)
    {
        int row = level.height - 1;
        while (row > 0 && level.IsHole(column, row))
            row--;
        return level.GetCoord(column, row);
    }

    private IEnumerable<BlockData> Placed() => level.tileLayers.Values.SelectMany(tiles => tiles)
        .Where(tile => tile is { index: > 0 }).Select(tile => pieces.Blocks[tile!.index]);

    private Goal MakeGoal(string goal)
    {
        int space = goal.LastIndexOf(' ');
        string name = goal[..Math.Max(space, 0)];
        bool isAll = goal.EndsWith(" all", StringComparison.Ordinal);
        int amount = 0;
        if (!isAll && (!int.TryParse(goal[(space + 1)..], out amount) || amount < 1))
            throw Wrong($"the goal \"{goal}\" needs a number behind it, or \"all\"");
        if (name == "score")
            return new ReachScoreGoal { score = amount };
        if (pieces.FindName(name) is not { } block)
            throw Wrong($"nothing is called \"{name}\"");
        if (isAll)
        {
            int there = Placed().Count(row => row.baseID == block.baseID);
            return there > 0 ? new DestroyAllProliferationGoal { collect = block.index, amount = there }
                : throw Wrong($"the goal \"{goal}\" has nothing to destroy");
        }
        CollectBlockGoal made = block.type switch
        {
            BlockType.Normal => new CollectColorBlockGoal(),
            BlockType.Special => new CollectSpecialBlockGoal(),
            BlockType.Rainbow => new CollectRainbowBlockGoal(),
            _ => new CollectObstacleBlockGoal(),
        };
        made.collect = ShownVariant(block).index;
        made.amount = amount;
        CheckReachable(goal, block, made.amount);
        return made;
    }

    /// <summary>
    /// Every variant counts, but the goal shows one that the stage has: where there are only red ones, a red one. The
    /// first block of a kind that has colours bears a picture without any, for several at once.
    /// </summary>
    private BlockData ShownVariant(BlockData block)
    {
        BlockData[] drawn =
        [
            .. phase.Stage.Phases.SelectMany(board => board.Layers)
                .SelectMany(layer => layer.Value.SelectMany(row => row.Cells).SelectMany(code => Signs(layer.Key, code)))
                .Select(code => pieces.FindCode(code)?.Block).OfType<BlockData>()
                .Where(row => row.baseID == block.baseID)
                .GroupBy(row => row.icon).OrderByDescending(same => same.Count()).Select(same => same.First()),
        ];
        bool standsForAll = drawn.Length != 1 && drawn.All(row => row.icon.StartsWith($"{block.icon}_"));
        return standsForAll || drawn.Any(row => row.icon == block.icon) ? block : drawn[0];
    }

    /// <summary>A cell has a sign for each of its walls.</summary>
    private static IEnumerable<string> Signs(string layer, string code) =>
        layer == "walls" ? code.Select(wall => wall.ToString()) : [code];

    // Only what is drawn and never added to can be counted beforehand.
    private void CheckReachable(string goal, in BlockData block, int amount)
    {
        int baseID = block.baseID;
        bool grows = level.availableColors.Contains(block.color) || settings.Climbs.Count > 0
            || Placed().Any(row => row.cloneBlockID > 0 && pieces.Blocks[row.cloneBlockID].baseID == baseID);
        int mixed = settings.Mix is { } mix && mix.Others.Append(mix.Block).Any(id => pieces.Blocks[id].baseID == baseID)
            ? level.GetTileCount() : 0;
        int there = Placed().Count(row => row.baseID == baseID) + mixed
            + settings.Drops.Where(drop => pieces.Blocks[drop.Block].baseID == baseID).Sum(drop => drop.Count);
        if (!grows && there < amount)
            throw Wrong($"the goal \"{goal}\" asks for more than the {there} there are");
    }

    private ContentException Wrong(string message) => sheet.Wrong(line, $"stage {phase.Stage.Number}: {message}");
}
