using Game.Puzzle.Goals;
using Game.Puzzle.Levels;

namespace Game.Stage.Ready;

/// <summary>What lies on the boards of a stage and what they ask for, as far as a player wants to know it beforehand.</summary>
public sealed class StageBlocks
{
    private const string SCORE_PICTURE = "icon_trophy";
    private const string NOTHING_TO_SEE = "empty";

    /// <summary>Where so many colours fall, the moves run out before one of them has filled a skill.</summary>
    private const int TOO_MANY_COLORS = 5;

    /// <summary>Every kind of piece on the boards.</summary>
    public List<int> Bases { get; } = [];
    public List<int> Colors { get; } = [];
    public List<int> Obstacles { get; } = [];

    /// <summary>What is to be collected, over all boards.</summary>
    public Dictionary<int, int> Goals { get; } = [];

    /// <summary>The score that is to be reached; 0 for none.</summary>
    public int Score { get; private set; }

    /// <param name="map">None leaves everything empty.</param>
    public void Read(StageMapTable? map)
    {
        Bases.Clear();
        Colors.Clear();
        Obstacles.Clear();
        Goals.Clear();
        Score = 0;
        foreach (int mapId in map?.mapId ?? [])
        {
            try
            {
                Add(LevelFile.Load(mapId));
            }
            catch (Exception error) when (error is IOException or InvalidDataException)
            {
                Log.Error($"A board can't be shown beforehand: {error.Message}");
            }
        }
    }

    /// <summary>Whether the skill fills up in time, and then finds something to do.</summary>
    public bool Suit(in SkillTable skill) =>
        (skill.chargingId ?? []).Count(Colors.Contains) * TOO_MANY_COLORS > Colors.Count(IsColored)
        && (skill.targetValue is not [nameof(BlockType.Obstacle)] || Obstacles.Exists(IsBreakable));

    /// <summary>The goals as icons and counts. Where nobody knows the count it is 0.</summary>
    public IEnumerable<UIWindowStageReady.GoalCondition> Conditions()
    {
        foreach ((int block, int count) in Goals)
        {
            if (GameTableManager.Instance.GetBlockData(block) is { } row)
                yield return new(Path.GetFileNameWithoutExtension(row.icon), row.sub == BlockSubType.Generator ? 0 : count);
        }
        if (Score > 0)
            yield return new(SCORE_PICTURE, Score);
    }

    private void Add(Level level)
    {
        foreach (CollectBlockGoal goal in level.goals.OfType<CollectBlockGoal>())
            Goals[goal.collect] = Goals.GetValueOrDefault(goal.collect) + (goal is DestroyAllProliferationGoal ? 0 : goal.amount);
        Score = Math.Max(Score, level.goals.OfType<ReachScoreGoal>().Select(goal => goal.score).DefaultIfEmpty().Max());
        foreach (BlockColor color in level.availableColors)
        {
            if (GameTableManager.Instance.GetBlockIndexByColor(color) is { } block)
                AddColor(block);
        }
        foreach (LevelTile tile in level.tileLayers.Values.SelectMany(tiles => tiles).OfType<LevelTile>())
        {
            if (!tile.IsHole())
                AddTile(tile.index);
        }
        foreach (int block in level.spawners.SelectMany(BlocksOf))
            AddSpawned(block);
    }

    /// <summary>What comes onto a board during play.</summary>
    public static IEnumerable<int> BlocksOf(LevelSpawner spawner) => spawner switch
    {
        AssignmentLevelSpawner drop => [drop.blockID],
        ClimbLevelSpawner climb => [climb.blockID],
        RandomLevelSpawner mix => [mix.mainBlockID, .. mix.subBlockIDs],
        _ => [],
    };

    private void AddTile(int index)
    {
        if (Find(index) is not { } block)
            return;
        if (block.type is BlockType.Obstacle or BlockType.Partition)
        {
            // A machine is known by what it makes.
            if (block.sub == BlockSubType.Generator && block.cloneBlockID != index)
                AddTile(block.cloneBlockID);
            else
                Obstacles.AddIfNotContains(block.baseID);
        }
        Bases.AddIfNotContains(block.baseID);
    }

    private void AddSpawned(int index)
    {
        if (Find(index) is not { } block)
            return;
        if (block.type == BlockType.Normal)
            AddColor(block.baseID);
        else if (block.type == BlockType.Obstacle)
            Obstacles.AddIfNotContains(block.baseID);
    }

    private void AddColor(int block)
    {
        Colors.AddIfNotContains(block);
        Bases.AddIfNotContains(block);
    }

    /// <summary>Colour changers fall among the colours, but are none.</summary>
    private static bool IsColored(int block) => GameTableManager.Instance.GetBlockData(block) is { color: not BlockColor.None };

    /// <summary>Balloons and padlocks don't break at a blow: they wait for their colour.</summary>
    private static bool IsBreakable(int block) =>
        GameTableManager.Instance.GetBlockData(block) is { IsInReach: true, specialExplodeCheck: > 0 };

    private static BlockData? Find(int index) =>
        GameTableManager.Instance.GetBlockData(index) is { } block && block.icon?.Contains(NOTHING_TO_SEE) != true ? block : null;
}
