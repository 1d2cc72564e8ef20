namespace Game.Story.Tours;

/// <summary>Special furniture stands on a floor for the first time.</summary>
[Window(50023)]
public sealed class TutorialStep23 : TalkingTour
{
    /// <summary>The feast for the floor has waited for what there was to say.</summary>
    public override void Close()
    {
        if (mIsClose)
            return;
        base.Close();
        LobbyBGManager.Instance.CheckThemeComplete(isComplete: false);
    }
}
