namespace Game.Story.Tours;

/// <summary>Shows where an account can be linked.</summary>
[Window(50015)]
public sealed class TutorialStep15 : TutorialStepBase
{
    public override bool IsAble => UIWindowLobby.mInst != null;

    public void OnLobbyOptionClick()
    {
        UIWindowLobby.mInst?.OnOptionClick();
        RunNextStep();
    }

    public void OnShowOptionClick()
    {
        // The options have a tour of their own, which tells why.
        RunNextStep();
        UIWindowLobby.mInst?.mOption.Close();
        UIWindowLobby.mInst?.OnSettingClick();
    }

    protected override void PreRunNextStepAction() => mTypingEndCallback = mStartIndex == 0 ? RunNextStep : null;
}
