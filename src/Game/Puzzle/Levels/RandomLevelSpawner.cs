namespace Game.Puzzle.Levels;

/// <summary>Hides a few of one block among others when the board is built.</summary>
public sealed class RandomLevelSpawner : LevelSpawner
{
    public int mainBlockID;
    public int mainBlockCount = 1;
    public List<int> subBlockIDs = [];

    public override string ToString() => $"[{groupID}] Random ({mainBlockID})";
}
