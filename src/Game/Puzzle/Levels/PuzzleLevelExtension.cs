/*
 * Answers questions about levels and tiles that may be null, and treats a list of LevelSpawnerData
 * as a set keyed by tileIndex, with Find as the lookup behind the other list methods.
 */
namespace Game.Puzzle.Levels;

/// <summary>Small questions about levels and their records.</summary>
public static class PuzzleLevelExtension
{
    public static bool IsEqual(this Level? level, int id) => level != null && level.id == id;

    public static bool IsRandomTileColor(this LevelTile? levelTile) =>
        levelTile is ColorTile { color: BlockColor.Random };

    /// <summary>
    /// Two Random tiles don't count as equal, nor does a pair with a null or another kind of tile.
    /// </summary>
    public static bool IsEqualTileColor(this LevelTile? toTile, LevelTile? fromTile) =>
        toTile is ColorTile to && fromTile is ColorTile from && to.color == from.color && to.color != BlockColor.Random;

    public static bool Contains(this List<LevelSpawnerData> list, int tileIndex) => list.Find(tileIndex) >= 0;

    /// <summary>
    /// A second entry for a cell is dropped even when its iconCheck differs; the first one stays.
    /// </summary>
    public static void AddIfNotContains(this List<LevelSpawnerData> list, LevelSpawnerData data)
    {
        if (!list.Contains(data.tileIndex))
            list.Add(data);
    }

    public static bool Remove(this List<LevelSpawnerData> list, int tileIndex)
    {
        int at = list.Find(tileIndex);
        if (at >= 0)
            list.RemoveAt(at);
        return at >= 0;
    }

    public static int Find(this List<LevelSpawnerData> list, int tileIndex) =>
        list.FindIndex(data => data.tileIndex == tileIndex);
}
