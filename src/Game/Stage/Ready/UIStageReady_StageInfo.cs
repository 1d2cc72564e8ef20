namespace Game.Stage.Ready;

/// <summary>What a stage asks for, and by turns its colours and its obstacles.</summary>
public sealed class UIStageReady_StageInfo : Component
{
    /// <summary>One for each goal that there is room for.</summary>
    public UIStageGoal[] mGoals = [];
    public Table? mGoalTable;

    /// <summary>Plays on goals that grow, of which nobody knows how many there will be.</summary>
    public Template? mBossEffect;

    /// <summary>Their title and mark, one for each page.</summary>
    public Node[] mPageTitles = [];
    public Node[] mPageMarks = [];
    public Sprite[] mBlockIcons = [];
    public Table? mBlockTable;
    public Node? mNotBlockText;

    /// <summary>Arrows and dots, which nobody needs for one page.</summary>
    public Node[] mTurning = [];

    /// <summary>How long a page stays, in seconds.</summary>
    public float mShowColorBlockTime = 2;
    public float mShowObstacleBlockTime = 2;

    private readonly List<Node> mBossEffectList = [];
    private List<int> mColorBlockList = [];
    private List<int> mObstacleBlockList = [];
    private int mShowBlockIndex;
    private Routine? mBlockInfoCoroutine;

    private int Pages => mObstacleBlockList.Count > 0 ? 2 : 1;

    public void SetBlockData(IEnumerable<UIWindowStageReady.GoalCondition> goals, List<int> colors, List<int> obstacles)
    {
        mColorBlockList = colors;
        mObstacleBlockList = obstacles;
        UIWindowStageReady.GoalCondition[] shown = [.. goals];
        UIStageGoal.Show(mGoals, shown);
        mGoalTable?.Reposition();
        ShowEffects([.. mGoals.Zip(shown).Where(it => it.Second.mCount == 0).Select(it => it.First.mIcon!.Node)]);
    }

    public void BlockInfoInitialized() => TurnTo(0);
    public void OnClikBlockInfoNext() => TurnTo((mShowBlockIndex + 1) % Pages);
    public void OnClikBlockInfoPre() => TurnTo((mShowBlockIndex + Pages - 1) % Pages);

    /// <summary>Each effect is made once and then moves to where it is wanted.</summary>
    private void ShowEffects(Node[] growing)
    {
        while (mBossEffectList.Count < growing.Length && mBossEffect?.Create(Node) is { } effect)
            mBossEffectList.Add(effect);
        for (int i = 0; i < mBossEffectList.Count; i++)
        {
            mBossEffectList[i].Active = i < growing.Length;
            if (i < growing.Length)
                mBossEffectList[i].SetParent(growing[i]);
        }
    }

    private void TurnTo(int page)
    {
        mShowBlockIndex = page;
        mBlockInfoCoroutine?.Stop();
        mBlockInfoCoroutine = Run(TurnPages());
    }

    private IEnumerator<Wait> TurnPages()
    {
        while (true)
        {
            ShowPage();
            yield return Wait.Seconds(mShowBlockIndex == 0 ? mShowColorBlockTime : mShowObstacleBlockTime, Clock.Ui);
            // A lesson speaks of the colours.
            mShowBlockIndex = TutorialManager.Instance.IsTutorialPlay() ? 0 : (mShowBlockIndex + 1) % Pages;
        }
    }

    private void ShowPage()
    {
        mPageTitles.ShowGroupArrayObject(mShowBlockIndex);
        mPageMarks.ShowGroupArrayObject(Pages > 1 ? mShowBlockIndex : -1);
        foreach (Node turning in mTurning)
            turning.Active = Pages > 1;
        List<int> blocks = mShowBlockIndex == 0 ? mColorBlockList : mObstacleBlockList;
        mNotBlockText.SetActiveSelf(blocks.Count == 0);
        for (int i = 0; i < mBlockIcons.Length; i++)
        {
            BlockData? block = i < blocks.Count ? GameTableManager.GetNullableData<BlockData>(blocks[i]) : null;
            mBlockIcons[i].Node.Active = block != null;
            mBlockIcons[i].SetSprite(Path.GetFileNameWithoutExtension(block?.icon));
        }
        mBlockTable?.Reposition();
    }
}
