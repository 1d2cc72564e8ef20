namespace Game.Puzzle.Boosters;

/// <summary>What a <see cref="ReplaceBooster"/> is to replace, and by what.</summary>
/// <param name="replaceTypeArray">Pieces become others of these types when actionId names none.</param>
/// <param name="replaceCount">How many; given cells are taken all the same.</param>
/// <param name="tileIndx">Cells whose pieces are replaced in any case.</param>
/// <param name="blockIndex">Blocks among which the rest is drawn.</param>
/// <param name="actionId">The blocks that the pieces become.</param>
public readonly record struct ReplaceData(
    List<BlockType> replaceTypeArray, int replaceCount, List<int> tileIndx, List<int> blockIndex, List<int> actionId);
