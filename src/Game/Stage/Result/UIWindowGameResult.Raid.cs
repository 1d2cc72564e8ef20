/*
 * Chooses which nodes a result shows and fills the raid boss panel from the boss and level tables.
 * SetInfo calls SetModeObjects for every mode and SetRaidBossInfoUI for a raid alone, and both
 * rely on mMode and mResultData being set before. The panel is filled at once, then a coroutine
 * counts the points up while the second bar shrinks.
 */
namespace Game.Stage.Result;

// What a raid did to its boss.
public sealed partial class UIWindowGameResult
{
    private const float BEFORE_POINTS = 0.7f;
    private const float POINTS_TIME = 0.5f;
    private const int TEXT_LEVEL = 1002003;

    // How the pictures of bosses end.
    private const string HAPPY = "_happy";
    private const string ANGRY = "_attack";

    /// <summary>Shown after a stage, while the boss still stands, and when it is beaten.</summary>
    public Node[] mNormalObj = [];
    public Node[] mRaidBaseObj = [];
    public Node[] mRaidClearObj = [];
    public Sprite? mRaidBossIcon;
    public Label? mRaidBossName;
    public Label? mRaidBossLevel;
    public Label? mRaidPointLabel;
    public Label? mRaidBossHpCount;
    public Slider? mRaidBossHpBar;

    /// <summary>What there was before the play, which shrinks to what is left.</summary>
    public Slider? mRaidBossInitHpBar;

    /// <summary>A boss that this stage has called up.</summary>
    public UIStageResult_RaidBossSpawn? mRaidBoss;

    private void SetModeObjects()
    {
        Node[] shown = mMode != StageModeType.Raid ? mNormalObj : mResultData.mRemainHp > 0 ? mRaidBaseObj : mRaidClearObj;
        // A node may stand in more than one group, so each is judged by whether the chosen group
        // holds it, not switched off with its own group.
        foreach (Node node in mNormalObj.Concat(mRaidBaseObj).Concat(mRaidClearObj))
            node.Active = shown.Contains(node);
        mRaidBoss?.Close();
    }

    private void SetRaidBossInfoUI()
    {
        // Without a boss or level row the panel keeps its former contents and no count starts.
        if (GameTableManager.Instance.GetRaidBossTableByBossId(Stage.RaidBossBlockIndex) is not { } boss
            || GameTableManager.GetNullableData<RaidLevelTable>(Stage.RaidBossLevel) is not { } level)
            return;
        mRaidBossIcon.SetSprite(boss.img + (mResultData.mRemainHp > 0 ? ANGRY : HAPPY));
        mRaidBossName.SetText(GameTableManager.GetText(boss.name));
        mRaidBossLevel.SetText(UIUtils.StringFormat(TEXT_LEVEL, Stage.RaidBossLevel));
        mRaidBossHpCount.SetText(UIUtils.GetCountOf(mResultData.mRemainHp, level.bossHP));
        float left = Share(mResultData.mRemainHp), before = Share(Stage.RaidBossInitHp);
        mRaidBossHpBar.SetValue(left);
        Run(RaidScoreRoutine(before, left, mResultData.mPoint));

        // The cast keeps the fraction: 250 of 1000 gives 0.25, where whole numbers would give 0.
        float Share(long life) => level.bossHP > 0 ? life / (float)level.bossHP : 0;
    }

    private IEnumerator<Wait> RaidScoreRoutine(float before, float left, int points)
    {
        mRaidPointLabel.SetText("0");
        mRaidBossInitHpBar.SetValue(before);
        yield return Wait.Seconds(BEFORE_POINTS);
        yield return Wait.For(Run(Count(POINTS_TIME, share =>
        {
            mRaidPointLabel.SetText(Part(points, share));
            // With before 0.8 and left 0.5, a share of 0.5 puts the bar at 0.65.
            mRaidBossInitHpBar.SetValue(before + (left - before) * share);
        })));
    }
}
