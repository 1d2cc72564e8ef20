namespace Game.Player;

// Films that were watched.
public sealed partial class UserManager
{
    /// <summary>A reply that tells of none leaves those that are known.</summary>
    public void SetUserOvaPlayed(int[]? indexList) => SetUserOvaPlayed(indexList?.ToList() ?? Data.mOvaPlayed);

    public void SetUserOvaPlayed(List<int> indexList)
    {
        Data.mOvaPlayed = indexList;
        Save.UpdateOVA(indexList);
    }

    public void AddUserOvaPlayed(int index)
    {
        if (!IsOvaPlay(index))
            Data.mOvaPlayed.Add(index);
        SetUserOvaPlayed(Data.mOvaPlayed);
    }

    public bool IsOvaPlay(int index) => Data.mOvaPlayed.Contains(index);
}
