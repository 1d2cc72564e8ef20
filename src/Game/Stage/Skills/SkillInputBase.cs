/*
 * Decides where a skill may be aimed and which tiles it would hit from there. CreateClass picks
 * the rule by the row's action and hands it the row; the bomb rule reads its range from that row
 * on each call, so a rule has to come from CreateClass to work. An action without a rule of its
 * own accepts any place and previews nothing.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Boosters;
using Game.Puzzle.Pieces;

namespace Game.Stage.Skills;

/// <summary>What an action allows as its target, and what it would hit there.</summary>
public class SkillInputBase
{
    protected SkillTable mSkillTable { get; private set; }

    public static SkillInputBase CreateClass(in SkillTable row)
    {
        SkillInputBase rule = row.action switch
        {
            SkillActionType.Destroy => new SkillInputDestory(),
            SkillActionType.Bomb => new SkillInputBomb(),
            _ => new SkillInputBase(),
        };
        rule.mSkillTable = row;
        return rule;
    }

    public virtual bool AvailableInput(Tile? tile, int level) => true;
    public virtual List<Tile> GetExplosionList(PuzzleBoard board, int level) => [];
    public virtual bool IsPartitionHighlight(int level) => false;
}

public sealed class SkillInputDestory : SkillInputBase
{
    public override bool AvailableInput(Tile? tile, int level) => tile != null && tile.HasFlag(TileFlags.Destructable);
}

public sealed class SkillInputBomb : SkillInputBase
{
    /// <summary>A range that needs something to hit in its middle.</summary>
    private const int RANGE_OF_ONE = 5000;

    public override bool AvailableInput(Tile? tile, int level)
    {
        int range = mSkillTable.GetBombRange(level);
        // An empty cell passes at once. On a tile, range 5000 or a self-exploding range demands
        // Destructable; with any other range the tile's flags don't matter.
        return tile == null || (range != RANGE_OF_ONE && !GameTableManager.Instance.IsSelfExplodeRange(range))
            || tile.HasFlag(TileFlags.Destructable);
    }

    /// <summary>
    /// Works from the picks SkillManager holds at the moment of the call, so the choice has to be
    /// recorded there first.
    /// </summary>
    public override List<Tile> GetExplosionList(PuzzleBoard board, int level) =>
        new BombBooster().GetExplosiveArea(board, SkillManager.Instance.GetInputTileIndex(), mSkillTable.GetBombRange(level));

    public override bool IsPartitionHighlight(int level) =>
        !GameTableManager.Instance.IsSelfExplodeRange(mSkillTable.GetBombRange(level));
}
