namespace Game.Story.Tours;

/// <summary>Special furniture stands on a floor for the first time.</summary>
[Window(50023)]
public sealed class TutorialStep23 : TutorialStepBase
{
    /// <summary>The feast for the floor had to wait for what there was to say.</summary>
    private void OnOpenThemeChangePopup(bool isPerformMove)
    {
        RunNextStep();
        LobbyBGManager.Instance.CheckThemeComplete(isComplete: false);
    }

    protected override void PreRunNextStepAction() => mTypingEndCallback = OnOpenThemeChangePopup;
}
