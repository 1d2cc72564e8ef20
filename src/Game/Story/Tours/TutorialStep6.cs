/*
 * Two buttons lead on: one opens the lobby's options, the other closes them for the film.
 */
namespace Game.Story.Tours;

/// <summary>The first film is there to be watched.</summary>
[Window(50006)]
public sealed class TutorialStep6 : TutorialStepBase
{
    public override bool IsAble => UIWindowLobby.mInst != null;

    public void OnLobbyOptionClick()
    {
        UIWindowLobby.mInst?.OnOptionClick();
        RunNextStep();
    }

    public void OnOVAClick()
    {
        RunNextStep();
        UIWindowLobby.mInst?.mOption.Close();
        UIWindowLobby.mInst?.OnClickOva();
    }

    /// <summary>
    /// Index 1 means the second entry, which goes on by itself once spoken.
    /// </summary>
    protected override void PreRunNextStepAction() => mTypingEndCallback = mStartIndex == 1 ? RunNextStep : null;
}
