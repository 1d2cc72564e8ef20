namespace Game.Story;

/// <summary>
/// Plays a tour entry by entry: scenes, bubbles, pages, and things to touch. All the while everything is closed but what it
/// points at.
/// </summary>
public abstract partial class TutorialStepBase : UIBaseWindow
{
    /// <summary>Bubbles, pages and things to touch, each shown in its turn.</summary>
    public Node[] mObjectArray = [];

    /// <summary>Darkens what isn't talked about.</summary>
    public UITourShade mShade = null!;

    /// <summary>There only on tours that may be left.</summary>
    public Node? mSkip;

    private TutorialTable mTable;
    private Action<int>? mEndCallback;

    /// <summary>How many of the objects were taken.</summary>
    private int mObjectArrayIndex;

    /// <summary>The bubble and the page that are read.</summary>
    private UITutorialStory? words;
    private UITutorialPopupStory? page;

    public enum TutorialStepType : short
    {
        None,
        StroyLobby,
        StroyTutorial,
        StroyPopup,
    }

    /// <summary>Whether there is what the tour leads to. One that can't begin yet comes another time.</summary>
    public virtual bool IsAble => true;

    /// <summary>How many entries were taken.</summary>
    protected int mStartIndex { get; private set; }

    /// <summary>Called when somebody has finished speaking; without it the tour waits for a button.</summary>
    protected Action<bool>? mTypingEndCallback { get; set; }

    protected bool IsThingNext => mStartIndex < Entries.Length && Entries[mStartIndex] == 0;

    private static bool IsStageCelebrated =>
        UIManager.Instance.FindUIWindow<UIWindowGameResult>(active: false) is { mIsClose: false, IsCelebrating: true };

    private int[] Entries => mTable.step ?? [];

    /// <param name="closeCallBack">Is given the tour's number once it has ended.</param>
    public virtual void Play(TutorialTable table, Action<int> closeCallBack)
    {
        (mTable, mEndCallback) = (table, closeCallBack);
        (mStartIndex, mObjectArrayIndex) = (0, 0);
        words = null;
        HideObjects(but: null);
        mSkip.SetActiveSelf(false);
        if (Entries.Length == 0 || (LocalModeManager.IsLocal && table.skipOffline == 1))
            Close();
        else if (IsStageCelebrated)
            Run(AfterCelebration());
        else
            RunNextStep();
    }

    public void RunNextStep() => RunNextStep(isPerformMove: false);

    /// <summary>Goes on with the next entry. What can't be shown is passed over.</summary>
    public void RunNextStep(bool isPerformMove)
    {
        // The buttons of a tour that fades away can still be hit.
        while (mEndCallback != null)
        {
            PreRunNextStepAction();
            if (mEndCallback == null)
                return;
            // What was said about a thing can still be read while it waits to be touched.
            if (!IsThingNext || mShade.Spot != null)
                words = null;
            page = null;
            HideObjects(but: words?.Node);
            mSkip.SetActiveSelf(mTable.skip == 1);
            if (mStartIndex >= Entries.Length)
            {
                Close();
                return;
            }
            int entry = Entries[mStartIndex++];
            bool isShown = entry == 0
                ? ShowNextObject() != null
                : GameTableManager.GetNullableData<TutorialStepTable>(entry) is { } step && Show(step);
            if (isShown)
                return;
        }
    }

    /// <summary>Closes the window without telling anybody that the tour has ended.</summary>
    public virtual void OnStop()
    {
        mEndCallback = null;
        HideObjects(but: null);
        Close();
    }

    public override void Close()
    {
        (mStartIndex, mObjectArrayIndex) = (0, 0);
        Once.Call(ref mEndCallback, mTable.index);
        base.Close();
    }

    public void OnSkipClick()
    {
        if (mTable.skip != 1 || mEndCallback == null)
            return;
        HideObjects(but: null);
        Close();
    }

    /// <summary>Somebody touched what is closed: he wants to go on, or hasn't found the way.</summary>
    public void OnTouch()
    {
        if (mStartIndex == 0)
            RunNextStep();
        else if (mShade.Spot != null)
            mShade.CallAttention();
        else
            words?.OnTypeerSkip();
    }

    public override bool OnKeyEscapeExcute()
    {
        OnSkipClick();
        return true;
    }

    public override bool IsKeyEscapeExcute() => true;

    /// <summary>Touches what is pointed at, or lets the friend go on.</summary>
    public override bool OnKeyConfirmExcute()
    {
        if (mShade.Spot.Live is { } spot)
            spot.Click();
        else if (page != null)
            page.OnConfirmClick();
        else
            words?.OnTypeerSkip();
        return true;
    }

    /// <summary>Whoever goes to another page leaves the tour. It must not lie there when he comes back.</summary>
    public override void PreDeactive() => Close();

    /// <summary>What has to happen before the next entry; also once before the end.</summary>
    protected virtual void PreRunNextStepAction() { }

    /// <summary>Goes on after some time, unless the tour has ended by then.</summary>
    protected void RunNextInvoke(float time, Clock clock = Clock.Game) => Run(Wake(time, clock));

    private IEnumerator<Wait> AfterCelebration()
    {
        yield return Wait.Until(() => mStartIndex > 0 || !IsStageCelebrated);
        if (mStartIndex == 0)
            RunNextStep();
    }

    private IEnumerator<Wait> Wake(float time, Clock clock)
    {
        yield return Wait.Seconds(time, clock);
        RunNextStep();
    }

    private bool Show(TutorialStepTable step)
    {
        switch ((TutorialStepType)step.type)
        {
            case TutorialStepType.StroyLobby when step.dialogue != 0:
                var scene = UIManager.Instance.OpenModalWindow<UIWindowStoryLobby>(null, mCurrentLayer, mCurrentOrder);
                scene?.SetStoryIndex(step.dialogue, RunNextStep);
                // It has a button of its own.
                mSkip.SetActiveSelf(scene == null && mTable.skip == 1);
                return scene != null;
            case TutorialStepType.StroyTutorial when ShowNextObject()?.Get<UITutorialStory>() is { } bubble:
                words = bubble;
                mShade.Coming = IsThingNext ? mObjectArray.ElementAtOrDefault(mObjectArrayIndex)?.Get<UITourSpot>(Search.BelowWithHidden) : null;
                // Where something is to be touched, the words needn't be touched as well.
                Action<bool>? then = IsThingNext ? RunNextStep : mTypingEndCallback;
                bubble.SetAutoTyperEndCallback(mTypingEndCallback == null || IsThingNext ? bubble.OnNext : null);
                bubble.SetStoryIndex(step.dialogue, then);
                return true;
            case TutorialStepType.StroyPopup when ShowNextObject()?.Get<UITutorialPopupStory>() is { } shown:
                page = shown;
                page.SetStoryIndex(step.dialogue, mTypingEndCallback);
                return true;
            default:
                return false;
        }
    }

    private Node? ShowNextObject()
    {
        Node? next = mObjectArray.ElementAtOrDefault(mObjectArrayIndex);
        mObjectArrayIndex++;
        if (next == null)
            return null;
        next.Active = true;
        // An empty one lets the player watch what goes on by itself.
        mShade.Node.Active = next.Get<Component>(Search.Below) != null;
        return next;
    }

    private void HideObjects(Node? but)
    {
        foreach (Node thing in mObjectArray.Where(thing => thing != but))
            thing.Active = false;
        mShade.Node.Active = but != null;
    }
}
