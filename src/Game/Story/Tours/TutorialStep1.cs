/*
 * Passes the player's clicks on to the lobby and then the stage window, and moves the tour on only
 * if that window is active; otherwise the click does nothing.
 */
using Game.Town.Tower;

namespace Game.Story.Tours;

/// <summary>The first visit: two people say hello, and the way leads into the first stage.</summary>
[Window(50001)]
public sealed class TutorialStep1 : TutorialStepBase
{
    public void OnClickStageReady()
    {
        if (UIManager.Instance.FindUIWindow<UIWindowLobby>(active: true) is not { } lobby)
            return;
        lobby.OnStageEnter();
        RunNextStep();
    }

    public void OnClickStageStart()
    {
        if (UIManager.Instance.FindUIWindow<UIWindowStageReady>(active: true) is not { } ready)
            return;
        ready.OnStageStart();
        RunNextStep();
    }

    protected override void PreRunNextStepAction()
    {
        if (mStartIndex == 0)
            LobbyBGManager.Instance.SetTutorialData();
        // The object is hidden at steps 0 and 1 and shown from 2 on.
        UIWindowLobbyBG.mInst?.ShowBuyObject(mStartIndex >= 2);
    }
}
