namespace Game.Story;

/// <summary>
/// Plays a tour entry by entry: scenes, bubbles, pages, and things to touch. It keeps everything closed but what it points
/// at.
/// </summary>
public abstract class TutorialStepBase : UIBaseWindow
{
    /// <summary>Bubbles, pages and things to touch, each shown in its turn.</summary>
    public Node[] mObjectArray = [];

    /// <summary>Darkens what isn't talked about.</summary>
    public UITourShade mShade = null!;

    /// <summary>There only on tours that may be left.</summary>
    public Node mSkip = null!;

    private Action<int>? mCloseCallback;
    private Node? words;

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

    /// <summary>How many of the objects were taken.</summary>
    protected int mObjectArrayIndex { get; private set; }
    protected TutorialTable mTable { get; private set; }

    /// <summary>Called when somebody has finished speaking; without it the tour waits for a button.</summary>
    protected Action<bool>? mTypingEndCallback { get; set; }

    private int[] Entries => mTable.step ?? [];

    /// <param name="closeCallBack">Is given the tour's number once it has ended.</param>
    public virtual void Play(TutorialTable table, Action<int> closeCallBack)
    {
        (mTable, mCloseCallback) = (table, closeCallBack);
        (mStartIndex, mObjectArrayIndex) = (0, 0);
        mSkip.Active = table.skip == 1;
        HideObjects();
        if (Entries.Length == 0 || (LocalModeManager.IsLocal && table.skipOffline == 1))
            Close();
        else
            RunNextStep();
    }

    public void RunNextStep() => RunNextStep(isPerformMove: false);

    /// <summary>Goes on with the next entry. What can't be shown is passed over.</summary>
    public void RunNextStep(bool isPerformMove)
    {
        // The buttons of a tour that fades away can still be hit.
        while (mCloseCallback != null)
        {
            PreRunNextStepAction();
            Node? explained = words;
            HideObjects();
            if (mStartIndex >= Entries.Length)
            {
                Close();
                return;
            }
            int entry = Entries[mStartIndex++];
            if (entry == 0 ? Show(explained) : GameTableManager.GetNullableData<TutorialStepTable>(entry) is { } step && Show(step))
                return;
        }
    }

    /// <summary>Closes the tour without telling anybody.</summary>
    public virtual void OnStop()
    {
        mCloseCallback = null;
        HideObjects();
        Close();
    }

    public override void Close()
    {
        (mStartIndex, mObjectArrayIndex) = (0, 0);
        Action<int>? told = mCloseCallback;
        mCloseCallback = null;
        told?.Invoke(mTable.index);
        base.Close();
    }

    public void OnSkipClick()
    {
        if (mTable.skip != 1 || mCloseCallback == null)
            return;
        HideObjects();
        Close();
    }
