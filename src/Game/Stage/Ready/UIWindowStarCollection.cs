/*
 * Lists the stages that were won on two tabs, one for all and one for those that still lack stars,
 * with a count of stars above. OnCreated ties each list view to its list of stages, and
 * SetChangeStageSceneEvent then gathers the stages, sets the item counts and opens a tab. Each row
 * is given its stage and the callback that plays it.
 */
namespace Game.Stage.Ready;

/// <summary>All stages that were won, to win them with more stars.</summary>
[Window(40000)]
public sealed class UIWindowStarCollection : UIClosableWindow
{
    private const int TEXT_FOUND = 4801207;
    private const int TEXT_MISSING = 4801208;
    private const int ALL = 0;
    private const int INCOMPLETE = 1;
    private static readonly Vector2 ItemSize = new(220, 214);

    /// <summary>All stages, and those with stars still to give.</summary>
    public UIListView[] mListViewArray = [];
    public Node? mAllClearGroupObject;
    public Node[] mTabOnGroup = [];
    public Node[] mTabOffGroup = [];

    /// <summary>Says how many stars there are.</summary>
    public Label? mCount;

    /// <summary>
    /// Both lists are cleared and refilled, not replaced, because the row callbacks made in
    /// OnCreated hold on to these very objects.
    /// </summary>
    private readonly List<StageClearInfo> mAllClearList = [];
    private readonly List<StageClearInfo> mIncompleteClearList = [];
    private Action<StageModeType, short>? mPlayCallBack;
    private int mStarCollectionTabIndx = -1;

    public override bool HasBanner => true;

    /// <param name="tab">0 for all stages, otherwise those with missing stars.</param>
    public void SetChangeStageSceneEvent(Action<StageModeType, short> playCallBack, int tab)
    {
        // Must be set before the item counts, since rows read it when they are drawn.
        mPlayCallBack = playCallBack;
        Gather();
        mListViewArray[ALL].SetItemCount(mAllClearList.Count, UIListView.ItemInitType.Reset);
        mListViewArray[INCOMPLETE].SetItemCount(mIncompleteClearList.Count, UIListView.ItemInitType.Reset);
        // No tab has this number, so ShowTab can't return early and the count is renewed even if
        // the same tab was open before.
        mStarCollectionTabIndx = -1;
        ShowTab(tab == ALL ? ALL : INCOMPLETE);
    }

    public void OnAllTabClick() => ShowTab(ALL);
    public void OnIncompleteTabClick() => ShowTab(INCOMPLETE);

    public override bool IsKeyEscapeExcute() => true;

    protected override void OnCreated()
    {
        base.OnCreated();
        for (int tab = 0; tab < mListViewArray.Length; tab++)
        {
            // Declared inside the loop, so that each callback keeps the list of its own tab.
            List<StageClearInfo> stages = tab == ALL ? mAllClearList : mIncompleteClearList;
            mListViewArray[tab].OnUpdateItem = (index, row) =>
            {
                if (stages.IsInOfRange(index))
                    row.Get<UIScrollItemStarCollect>()?.SetInfo(stages[index], mPlayCallBack);
            };
            mListViewArray[tab].Init(ItemSize.X, ItemSize.Y);
        }
    }

    /// <summary>
    /// Keeps only stages with a row in NormalStageTable, ordered by index. The second list is
    /// filtered from the first, so it must be filled after it and inherits its order.
    /// </summary>
    private void Gather()
    {
        mAllClearList.Clear();
        mAllClearList.AddRange(UserManager.Instance.GetClearStageList().Values
            .Where(stage => GameTableManager.IsContainsData<NormalStageTable>(stage.mIndex)).OrderBy(stage => stage.mIndex));
        mIncompleteClearList.Clear();
        mIncompleteClearList.AddRange(mAllClearList.Where(stage => stage.mGrade != StagePay.ALL_STARS));
    }

    private void ShowTab(int tab)
    {
        if (mStarCollectionTabIndx == tab)
            return;
        mStarCollectionTabIndx = tab;
        mAllClearGroupObject.SetActiveSelf(tab == INCOMPLETE && mIncompleteClearList.Count == 0);
        for (int i = 0; i < mListViewArray.Length; i++)
            mListViewArray[i].Node.Active = i == tab;
        mTabOnGroup.ShowGroupArrayObject(tab);
        for (int i = 0; i < mTabOffGroup.Length; i++)
            mTabOffGroup[i].Active = i != tab;
        // Both tabs reckon over all won stages. If ALL_STARS were 3, ten stages with 24 stars
        // would give 24 of 30 on the first tab and 6 missing on the second.
        int found = mAllClearList.Sum(stage => stage.mGrade), most = StagePay.ALL_STARS * mAllClearList.Count;
        mCount.SetText(tab == ALL ? UIUtils.StringFormat(TEXT_FOUND, found, most) : UIUtils.StringFormat(TEXT_MISSING, most - found));
    }
}
