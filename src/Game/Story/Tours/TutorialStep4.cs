/*
 * Before its first entry it puts the tour's town in place, two buttons then move it on, and
 * closing gives the town back.
 */
using Game.Town.Tower;

namespace Game.Story.Tours;

/// <summary>The first floor is whole, and the next one is built on top of it.</summary>
[Window(50004)]
public sealed class TutorialStep4 : TutorialStepBase
{
    public void OnClickExpandBtn()
    {
        UIWindowLobbyBG.mInst?.OnClickExpandFloor();
        RunNextStep();
    }

    public void ThemeChange()
    {
        AttributionManager.Instance.SendEvent("tm_cafeteria");
        RunNextStep();
    }

    public override void Close()
    {
        // A second close must not give the town back again.
        if (mIsClose)
            return;
        base.Close();
        LobbyBGManager.Instance.ReturnFormTutorialLobbyBG();
        UIManager.Instance.FindUIWindow<UIWindowMapTheme>(active: true)?.Close();
    }

    protected override void PreRunNextStepAction()
    {
        // The index is 0 only before the first entry is taken.
        if (mStartIndex != 0)
            return;
        LobbyBGManager.Instance.SetTutorial4Data();
        UIWindowLobbyBG.mInst?.ZoomMinScale();
    }
}
