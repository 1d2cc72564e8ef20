namespace Game.Story.Movies;

/// <summary>Says whether films are kept on this computer. Who no longer wants that is asked before they are deleted.</summary>
public sealed class UIOvaSaveSwitch : Component
{
    private const int TEXT_DELETE = 1013009;

    public Toggle mToggleSaveOva = null!;

    /// <summary>The player has chosen the other way.</summary>
    [Authored("change")]
    public Signal Changed { get; } = new();

    public void OnTurn()
    {
        MoviePlayerManager movies = MoviePlayerManager.Instance;
        if (movies.mIsUseStreaming || !movies.IsExistOvaFiles())
        {
            Switch();
            return;
        }
        // It turns only when the player agrees.
        mToggleSaveOva.Show(true);
        UIWindowDialogCommon.Open(DialogButtonOptionType.EdgeAndButtonTwo, TEXT_DELETE, answer =>
        {
            if (answer != DialogButtonClickType.Confirm)
                return;
            movies.DeleteOvaFiles();
            Switch();
        });
    }

    protected override void OnShown() => mToggleSaveOva.Show(!MoviePlayerManager.Instance.mIsUseStreaming);

    private void Switch()
    {
        MoviePlayerManager movies = MoviePlayerManager.Instance;
        movies.mIsUseStreaming = !movies.mIsUseStreaming;
        mToggleSaveOva.Show(!movies.mIsUseStreaming);
        Changed.Raise();
    }
}
