/*
 * Lists tutorials in rows and shows the chosen one on a story page. SetInfo gathers them and lets
 * the list ask OnScrollUpdateItem for its rows; a chosen row comes back through OnSelectedItem,
 * which changes the page and redraws the rows. Rows and page share mSelectedCount, which is reset
 * before the list is filled.
 */
namespace Game.Stage.Popups;

/// <summary>Explains once more what the player has met so far, the latest first.</summary>
[Window(40016)]
public sealed class UITutorialList : UIClosableWindow
{
    [Required]
    public UITutorialPopupStory? mPage;
    public UIListView? mScroll;

    private List<TutorialTable> mShowTutorialsList = [];
    private List<TutorialTable> mTutorials = [];

    /// <summary>Which row is shown.</summary>
    public int mSelectedCount { get; private set; }

    public override void SetInfo(IUIInfoData? data)
    {
        mTutorials = GameTableManager.Instance.GetStageStartTutorials();
        mShowTutorialsList = [.. mTutorials.Where(UIScrollItemTutorial.IsKnown).OrderByDescending(lesson => lesson.tutorialStart)];
        mSelectedCount = 0;
        if (mScroll is { } list)
        {
            list.OnUpdateItem = OnScrollUpdateItem;
            list.Init();
            list.SetItemCount(mTutorials.Count, UIListView.ItemInitType.Reset);
        }
        SetStoryIndex();
        base.SetInfo(data);
    }

    public void OnSelectedItem(int index)
    {
        mSelectedCount = index;
        SetStoryIndex();
        mScroll?.Refresh();
    }

    public override bool IsKeyEscapeExcute() => true;

    /// <summary>What is known comes first, and then what is still to come.</summary>
    private void OnScrollUpdateItem(int index, Node row)
    {
        if (row.Get<UIScrollItemTutorial>() is not { } item || !mTutorials.IsInOfRange(index))
            return;
        // With 5 lessons of which 2 are known, rows 0 and 1 come from mShowTutorialsList and rows
        // 2 to 4 from mTutorials under the same index, which counts on the known ones lying at its
        // front.
        TutorialTable lesson = mShowTutorialsList.IsInOfRange(index) ? mShowTutorialsList[index] : mTutorials[index];
        item.SetInfo(index, mSelectedCount, lesson, OnSelectedItem);
    }

    private void SetStoryIndex()
    {
        // The page keeps what it shows when the row has no known lesson, or the lesson no step.
        if (mShowTutorialsList.IsInOfRange(mSelectedCount)
            && mShowTutorialsList[mSelectedCount].step is [var first, ..]
            && GameTableManager.GetNullableData<TutorialStepTable>(first) is { } step)
            mPage!.SetStoryIndex(step.dialogue, endCallback: null);
    }
}
