using Game.Puzzle.Board;
using Game.Puzzle.Resume;

namespace Game.Puzzle.Pieces.Obstacles;

/// <summary>A cell that a climber's rope crosses. Hitting the rope there brings the climber down.</summary>
public sealed class ClimbTailBlock : ObstacleBlock
{
    private ClimbHeadBlock? mClimbHeadBlock;

    public void SetHead(ClimbHeadBlock head) => mClimbHeadBlock = head;

    public override void Create(
        PuzzleBoard board, int x, int y, int index, int group, int shield, TileLayer layer = TileLayer.Center)
    {
        mClimbHeadBlock = null;
        base.Create(board, x, y, index, group, shield, layer);
    }

    /// <summary>Its climber stores it.</summary>
    public override void CreateCache() { }

    public override void CreateFromCache(PuzzleBoard board, TileCache tileCache) { }

    protected override void OnLeaving() => mClimbHeadBlock = null;

    public override List<Tile> Explode(bool isHandleMatches)
    {
        List<Tile> taken = base.Explode(isHandleMatches);
        if (mClimbHeadBlock is { } head && head.IsAvailable())
            head.OnExplodeTailTile(taken);
        return taken;
    }
}
