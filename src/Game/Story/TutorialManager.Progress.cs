namespace Game.Story;

// Lessons that were taken, as this machine and as the server know them.
public sealed partial class TutorialManager
{
    private readonly List<int> mCompletList = [];
    private readonly List<int> mServerComplete = [];

    public void Forget()
    {
        mIsPlay = false;
        mCompletList.Clear();
        mServerComplete.Clear();
    }

    /// <summary>Takes what the save knows, before a login hands it over.</summary>
    public void InitializeCompleteData() => SetCompletList([.. LocalModeManager.Instance.Tutos]);

    public void SetCompletList(List<int> indexList)
    {
        mCompletList.Clear();
        mCompletList.AddRange(indexList);
        LocalModeManager.Instance.UpdateTutos(mCompletList);
    }

    /// <summary>Lessons that the server doesn't know of.</summary>
    public int[] GetLocalTutorialSynchronizeData() => [.. mCompletList.Except(mServerComplete)];

    /// <summary>Tells the server of lessons that it doesn't know of.</summary>
    public void LocalTutorialSynchronize()
    {
        if (GetLocalTutorialSynchronizeData() is { Length: > 0 } lessons)
            WebManager.Instance.RequestTutorialSave(lessons, callback: null);
    }

    /// <summary>Takes what the server knows.</summary>
    public void SetCompleteData(int[]? indexArray)
    {
        mServerComplete.Clear();
        AddCompleteServerIndex(indexArray ?? []);
        SetCompletList([.. mCompletList.Union(mServerComplete)]);
    }

    /// <summary>The server has taken note of lessons.</summary>
    public void AddCompleteServerIndex(int[] index) => mServerComplete.AddRange(index.Except(mServerComplete).ToArray());
}
