namespace Game.Town;

/// <summary>How much a machine can be asked to draw.</summary>
public enum GameSpecification_Type
{
    None,
    Low,
    High,
}

// Other towns: with furniture to try, as it could be one day, and those of other players. The player's own isn't touched.
public sealed partial class LobbyBGManager
{
    private const long BYTES_IN_MB = 1024 * 1024;

    /// <summary>What a town could look like, as long as no table says so.</summary>
    private static readonly int[] Dream = [90100, 91100, 92100, 93100, 94000, 95100, 96100, 97100];

    private List<int>? shownFloors;
    private bool wasShown;
    private GameSpecification_Type mGameSpecificationType;

    /// <summary>Where the player looked before another town was shown.</summary>
    public int mLastShowLobbyFloor { get; private set; }

    /// <summary>Whether only the top floor is another than the player's.</summary>
    public bool mIsPreviewingTheme { get; private set; }

    /// <summary>Whether another town than the player's is shown.</summary>
    public bool IsDreaming => shownFloors != null;

    public List<int> ImagineThemes => [.. GameTableManager.Instance.ContentsConf?.imagineThemes is { Length: > 0 } themes ? themes : Dream];

    /// <summary>Tries furniture on the top floor; a negative id shows a whole town.</summary>
    public void GoToDream(int previewThemeID)
    {
        mIsPreviewingTheme = previewThemeID >= 0;
        Show(mIsPreviewingTheme ? [.. ownFloors.SkipLast(1), .. ownFloors.TakeLast(1).Select(_ => previewThemeID)] : ImagineThemes);
        View?.RefreshAll(focusMaxTheme: false, bOtherTheme: true);
    }

    public void ReturnFromDream()
    {
        EndPreview();
        SetCurMaxFloor(ownFloors.Count);
        View?.RefreshAll(focusMaxTheme: false, bOtherTheme: false);
        ReturnLobbyUI(isShown: true);
    }

    /// <summary>Visits the town of another player.</summary>
    public void GoToOtherTown(List<int> floors)
    {
        if (!IsDreaming)
            wasShown = View?.Node.Active == true;
        mIsPreviewingTheme = false;
        Show([.. floors]);
        View?.Node.Active = true;
        View?.RefreshAll(focusMaxTheme: true, bOtherTheme: true);
    }

    public void ReturnFromOtherTown()
    {
        View?.Node.Active = wasShown;
        EndPreview();
        SetCurMaxFloor(ownFloors.Count);
        View?.RefreshAll(focusMaxTheme: true, bOtherTheme: false);
        ReturnLobbyUI(isShown: true);
    }

    public GameSpecification_Type GetGameSpecificationType()
    {
        if (mGameSpecificationType == GameSpecification_Type.None)
            mGameSpecificationType = (GameSpecification_Type)LocalPrefs.GetIntFromKey(LocalPrefs.PREFS_SPECIFICATION_TYPE, 0);
        if (mGameSpecificationType == GameSpecification_Type.None)
        {
            long memory = GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / BYTES_IN_MB;
            SetGameSpecificationType(
                memory < GameTableManager.Instance.ContentsConf?.checkRam ? GameSpecification_Type.Low : GameSpecification_Type.High);
        }
        return mGameSpecificationType;
    }

    public void SetGameSpecificationType(GameSpecification_Type eType)
    {
        mGameSpecificationType = eType;
        LocalPrefs.SetIntFromKey(LocalPrefs.PREFS_SPECIFICATION_TYPE, (int)eType);
    }

    /// <summary>Shows or hides what lies around the town.</summary>
    public static void ReturnLobbyUI(bool isShown) => View?.ShowLobby(isShown);

    private void Show(List<int> floors)
    {
        // From one preview to the next he still comes back to where he was.
        if (!IsDreaming)
            mLastShowLobbyFloor = mCurFloorIDX;
        shownFloors = floors;
        SetCurMaxFloor(floors.Count);
        ReturnLobbyUI(isShown: false);
    }

    private void EndPreview()
    {
        shownFloors = null;
        mIsPreviewingTheme = false;
    }
}
