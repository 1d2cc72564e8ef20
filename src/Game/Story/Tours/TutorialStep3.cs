using Game.Town.Tower;

namespace Game.Story.Tours;

/// <summary>The first repair: what stars are for.</summary>
[Window(50003)]
public sealed class TutorialStep3 : TutorialStepBase
{
    /// <summary>Springs up, waits to be counted and goes.</summary>
    public Motion mStars = null!;

    /// <summary>How many stars there are to spend.</summary>
    public Label mStarCount = null!;

    /// <summary>Whether the repair was made.</summary>
    private bool isPaid;

    private static UIWindowLobbyBG? Town => UIWindowLobbyBG.mInst;

    /// <summary>The stars have been counted.</summary>
    public void OnEndStep1FadeIn() => RunNextStep();

    public void OnClickStarObject()
    {
        Town?.OnClickBuyStep();
        RunNextStep();
    }

    public void OnClickBuyAction()
    {
        isPaid = true;
        UIWindowMapDeco.TutorialBuyStep(remainStar: 0, RunNextStep);
    }

    public override void Close()
    {
        bool isOpen = !mIsClose;
        base.Close();
        if (isOpen && !isPaid)
            LobbyBGManager.Instance.ReturnFormTutorialLobbyBG();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Own(mStars.Ended.Add(OnEndStep1FadeIn), forLife: true);
    }

    protected override void PreRunNextStepAction()
    {
        if (mStartIndex == 0)
        {
            isPaid = false;
            LobbyBGManager.Instance.SetTutorialData();
            mStarCount.Text = $"{LobbyBGManager.Instance.mStar}";
        }
        mTypingEndCallback = mStartIndex == 0 ? RunNextStep : null;
        Town?.ShowBuyObject(mStartIndex >= 2);
    }
}
