namespace Game.Stage.Popups;

/// <summary>One thing that can be looked up, or a lock where the player hasn't come that far.</summary>
public sealed class UIScrollItemTutorial : Component
{
    private const int TEXT_LOCKED = 1011021;

    /// <summary>It is the one on show.</summary>
    public Node? mOnObject;
    public Node? mNonObject;
    public Sprite? mIcons;

    /// <summary>Says on the lock which stage opens it.</summary>
    public Label? mStage;

    private Action<int>? mClickAction;
    private int mIndex;
    private int mSelectIndex;
    private TutorialTable mTable;

    /// <summary>Whether the player has come to the stage where it is first met.</summary>
    public static bool IsKnown(TutorialTable lesson) => UserManager.Instance.GetBestStageNormal() >= lesson.tutorialStart;

    public void SetInfo(int index, int selected, in TutorialTable lesson, Action<int> clicked)
    {
        (mIndex, mSelectIndex, mTable, mClickAction) = (index, selected, lesson, clicked);
        bool isKnown = IsKnown(lesson);
        mIcons.SetSprite(lesson.iconimg);
        mIcons.SetActiveSelf(isKnown);
        mOnObject.SetActiveSelf(isKnown && index == selected);
        mNonObject.SetActiveSelf(!isKnown);
        mStage.SetText(UIUtils.StringFormat(TEXT_LOCKED, UserManager.Instance.ConvertStageNum(lesson.tutorialStart - 1)));
    }

    public void OnClick()
    {
        if (mIndex != mSelectIndex && IsKnown(mTable))
            mClickAction?.Invoke(mIndex);
    }
}
