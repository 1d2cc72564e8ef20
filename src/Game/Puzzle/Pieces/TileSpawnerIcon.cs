using Game.Puzzle.Board;
using Game.Puzzle.Pieces.Obstacles;
using Game.Puzzle.Spawners;

namespace Game.Puzzle.Pieces;

/// <summary>Shows above a cell what will drop into it: a still copy of the piece.</summary>
public sealed class TileSpawnerIcon : Component
{
    private const int ORDER = 60;

    /// <summary>Where the copy hangs.</summary>
    public Node? mIconAnchor;

    private Node? mIconObject;
    private TilePools? pools;

    public void Initialize(TileSpawner tileSpawner, int blockID)
    {
        pools = tileSpawner.CurrentBoard.GetTilePools();
        mIconObject = CreateBlockIconObject(blockID);
    }

    public Node? CreateBlockIconObject(int blockID)
    {
        if (GameTableManager.Instance.GetBlockData(blockID) is not { } row
            || pools?.CreateInstance(row.resource) is not { } icon)
            return null;
        icon.SetParent(mIconAnchor ?? Node);
        if (icon.Get<Tile>() is { } tile)
        {
            tile.SetSprites();
            tile.SetSorting(ORDER);
            if (tile is ObstacleBlock && PuzzleBlockExtension.GetTransitionAnimStep(row, 1) is >= 1 and var step
                && icon.Get<Animator>(Search.BelowWithHidden) is { } animator)
            {
                TileAnimation.Play(animator, BlockAnimType.Reset, BlockAnchor.Center);
                animator.Set(ObstacleBlock.TRANSITION_STEP, step);
            }
            // A copy must never act as a piece.
            icon.Remove(tile);
        }
        if (icon.Get<TileTextRenderer>(Search.BelowWithHidden) is { } text)
            text.Node.Active = false;
        return icon;
    }

    /// <summary>Something drops in below.</summary>
    public void Nod()
    {
        if (Node.Get<Animator>(Search.BelowWithHidden) is { } animator)
            TileAnimation.Play(animator, BlockAnimType.Blast, BlockAnchor.Center);
    }

    public void Destroy()
    {
        mIconObject.Live?.Destroy();
        mIconObject = null;
    }
}
