namespace Game.Story;

// Tours that were seen, as this machine and as the server know them.
public sealed partial class TutorialManager
{
    private readonly List<int> mCompletList = [];
    private readonly List<int> mServerComplete = [];

    public bool IsCompleteStep(int index) => mCompletList.Contains(index);

    public void Forget()
    {
        Drop();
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

    /// <summary>Tours that the server doesn't know of.</summary>
    public int[] GetLocalTutorialSynchronizeData() => [.. mCompletList.Except(mServerComplete)];

    /// <summary>Tells the server of tours that it doesn't know of.</summary>
    public void LocalTutorialSynchronize()
    {
        if (GetLocalTutorialSynchronizeData() is { Length: > 0 } tours)
            WebManager.Instance.RequestTutorialSave(tours, callback: null);
    }

    [Hears]
    private static void Hear(RSLoginPacketBody login) => Instance.SetCompleteData(login.tutorials);

    /// <summary>Takes what the server knows.</summary>
    public void SetCompleteData(int[]? indexArray)
    {
        mServerComplete.Clear();
        mServerComplete.AddRange(indexArray ?? []);
        if (mServerComplete.Except(mCompletList).Any())
            SetCompletList([.. mCompletList.Union(mServerComplete)]);
    }

    /// <summary>The server has taken note of tours.</summary>
    public void AddCompleteServerIndex(int[] index)
    {
        foreach (int tour in index.Except(mServerComplete).ToArray())
        {
            mServerComplete.Add(tour);
            if (GameTableManager.GetNullableData<TutorialTable>(tour) is { } row)
                AttributionManager.Instance.SendEvent($"complete_{row.className.ToLowerInvariant()}");
        }
    }

    internal void AddCompleteIndex(int[]? index)
    {
        if (index is { Length: > 0 })
            SetCompletList([.. mCompletList.Union(index)]);
    }
}
