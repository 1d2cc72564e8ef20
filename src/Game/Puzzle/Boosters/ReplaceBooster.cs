using Game.Puzzle.Board;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Boosters;

/// <summary>Turns pieces into others.</summary>
public class ReplaceBooster : Booster
{
    public List<(Tile tile, int blockID)> mReplaceTiles = [];

    /// <summary>What the caller shows as its targets.</summary>
    public List<Tile> mReplaceTileObjects = [];

    public virtual void SetResolveData(PuzzleBoard board, ReplaceData replaceData, int effectIndex)
    {
        List<int> newBlocks = [.. (replaceData.actionId ?? []).Where(id => id != 0)];
        Dictionary<BlockType, List<int>> byType = [];
        if (newBlocks.Count == 0)
        {
            foreach (BlockType type in replaceData.replaceTypeArray ?? [])
                byType[type] = type == BlockType.Normal
                    ? board.CurrentLevel.GetAvailableColorIndies()
                    : GameTableManager.Instance.GetBlockIndexByType(type);
        }

        int width = board.CurrentLevel.width;
        foreach (int cell in replaceData.tileIndx ?? [])
        {
            if (cell >= 0 && board.GetCenterAvailableTile(cell % width, cell / width) is { } tile)
                Choose(tile);
        }
        List<Tile> candidates =
            [.. (replaceData.blockIndex ?? []).SelectMany(board.CollectTopLayerTilesByID).Distinct().Except(mReplaceTileObjects)];
        while (candidates.Count > 0 && mReplaceTiles.Count < replaceData.replaceCount)
            Choose(board.App.Rng.Take(candidates));

        void Choose(Tile tile)
        {
            List<int> choice = newBlocks.Count > 0
                ? newBlocks
                : byType.GetValueOrDefault(tile.GetBlockType())?.FindAll(id => id != tile.BlockID) ?? [];
            if (choice.Count == 0)
                return;
            tile.SetDamageEffect(effectIndex);
            mReplaceTiles.Add((tile, choice[board.App.Rng.Int(choice.Count)]));
            mReplaceTileObjects.Add(tile);
        }
    }

    /// <summary>Where the chosen pieces are, in world space.</summary>
    public List<Vector2> GetReplaceTilePostion() =>
        [.. mReplaceTileObjects.Where(tile => tile.Exists).Select(tile => tile.Node.WorldPosition)];

    public virtual void Resolve(PuzzleBoard board, Action? callback)
    {
        if (mReplaceTiles.Count == 0)
            callback?.Invoke();
        else
            board.ReplaceGeneratedBooster(mReplaceTiles, ACTION_DELAY, callback);
    }
}
