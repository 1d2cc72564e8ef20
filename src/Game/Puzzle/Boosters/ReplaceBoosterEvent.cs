using Game.Puzzle.Board;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Boosters;

/// <summary>The gift of a running event: a stage begins with some colour blocks turned into bombs.</summary>
public sealed class ReplaceBoosterEvent
{
    private const int FIRST_ROW = 1000;

    private ReplaceBooster? mReplaceBooster;

    /// <summary>Chooses the blocks and tells where they are, in world space; null when there is no gift.</summary>
    /// <param name="level">The player's grade in the event.</param>
    public List<Vector2>? StartBoosterEvent(PuzzleBoard? board, int level)
    {
        if (board?.CurrentLevel is not { availableColors.Count: > 0 } current
            || GameTableManager.GetNullableData<EventBoosterTable>(level + FIRST_ROW) is not { } row)
            return null;
        mReplaceBooster = new ReplaceBooster();
        return GetReplaceRandom(board, row, current.availableColors);
    }

    public void Resolve(PuzzleBoard board, Action? callback)
    {
        if (mReplaceBooster == null)
            callback?.Invoke();
        else
            mReplaceBooster.Resolve(board, callback);
    }

    private List<Vector2> GetReplaceRandom(PuzzleBoard board, in EventBoosterTable row, List<BlockColor> colors)
    {
        List<Tile> candidates = board.CollectTopLayerTilesByColor([.. colors], isAvailableColorCheck: true);
        List<int> cells = [];
        List<BlockType> types = [];
        while (candidates.Count > 0 && cells.Count < row.bombCount)
        {
            Tile block = board.App.Rng.Take(candidates);
            cells.Add(block.GetCoord());
            types.Add(block.GetBlockType());
        }
        mReplaceBooster!.SetResolveData(board, new ReplaceData([.. types.Distinct()], 1, cells, [], [.. row.bomb ?? []]), 0);
        return mReplaceBooster.GetReplaceTilePostion();
    }
}
