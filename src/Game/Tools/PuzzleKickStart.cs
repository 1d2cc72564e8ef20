/*
 * Starts a chosen puzzle stage directly, with the helper, raid boss and test switches set in its
 * public fields. Showing the component makes it the current Instance, which the static Is… queries
 * read; starting it runs a coroutine that loads the tables, equips the helper, records the stage
 * as last selected, fills in raid data and changes to the stage scene. The tables must come first,
 * because both the helper and the raid defaults are looked up in them.
 */
namespace Game.Tools;

/// <summary>Plays one stage at once, without the scenes that lead there.</summary>
public sealed class PuzzleKickStart : Component
{
    public StageModeType mode;
    public short stageId = GameTables.FIRST_STAGE;

    /// <summary>The helper that comes along.</summary>
    public short charcterIndex = 120;
    public short charcterLevel = 1;

    // Switches for trying out skills and items.
    public bool skillAllBlockCoolTime;
    public bool skillCoolTimeMax;
    public bool startSkillCoolTimeMax;
    public bool effectSkillUse;
    public bool useStageItem;

    /// <summary>The boss of a raid; 0 for the stage's own.</summary>
    public int raidBossId;
    public int raidBossLevel;

    /// <summary>0 for all that it has.</summary>
    public int raidBossInitHp;

    /// <summary>The first level of the stage, once it has started.</summary>
    public int levelId { get; private set; }

    /// <summary>The one that is switched on.</summary>
    public static PuzzleKickStart? Instance
    {
        // Kept in a service reached through App.Current rather than in a static field, so it goes
        // with that App.
        get => App.Current.Service<Present>().Starter.Live;
        private set => App.Current.Service<Present>().Starter = value;
    }

    public static bool IsInstance() => Instance != null;
    /// <summary>
    /// With no Instance the pattern fails on null, so this and the switches below read false.
    /// </summary>
    public static bool IsSkillAllBlockCoolTime() => Instance is { skillAllBlockCoolTime: true };
    public static bool IsSkillCoolTimeMax() => Instance is { skillCoolTimeMax: true };
    public static bool IsStartSkillCoolTimeMax() => Instance is { startSkillCoolTimeMax: true };
    public static bool IsEffectSkillUse() => Instance is { effectSkillUse: true };
    public static bool IsUseStateItem() => Instance is { useStageItem: true };

    /// <summary>Gives the player the helper.</summary>
    public void SettingCharcter()
    {
        // A helper index without a table row leaves the user's equipment and inventory untouched.
        if (!GameTableManager.IsContainsData<CharacterTable>(charcterIndex))
            return;
        UserManager user = UserManager.Instance;
        user.SetEquip(charcterIndex);
        user.SetUseSkill(true);
        user.SetInvenInfo(ItemType.Character, charcterIndex, new Character { mIndex = charcterIndex, mLevel = charcterLevel });
    }

    protected override void OnShown() => Instance = this;

    protected override void OnHidden()
    {
        // If another starter has been shown since, hiding this one must not clear it.
        if (Instance == this)
            Instance = null;
    }

    protected override void OnStart() => Run(Start());

    private IEnumerator<Wait> Start()
    {
        WebManager.PlayForNobody();
        GameTableManager tables = GameTableManager.Instance;
        yield return Wait.For(Run(tables.LoadResourcesTables()));
        yield return Wait.For(Run(tables.LoadBundleTables()));
        LocailManager.Instance.LoadFont();
        yield return Wait.Frame;
        SettingCharcter();
        TutorialManager.Instance.IsOff = true;
        PuzzleStageManager stages = PuzzleStageManager.Instance;
        stages.LastSelectedStage = stageId;
        stages.LastStageType = mode;
        UserManager.Instance.SetLastSelectStage(mode, stageId);
        SetRaid(stages);
        GameSceneManager.Instance.ChangeScene(GameSceneType.StageScene, StageScene.Data(stages));
        // The map's ids arrive only after the scene change; waiting for a non-empty array makes
        // index 0 below valid, and levelId stays 0 until then.
        yield return Wait.Until(() => stages.CurrentMap.mapId is { Length: > 0 });
        levelId = stages.CurrentMap.mapId![0];
    }

    private void SetRaid(PuzzleStageManager stages)
    {
        if (mode == StageModeType.Raid)
        {
            // A found default is written back to the field, so a later read sees the table's
            // value; without a row for raidBossLevel it stays 0.
            if (raidBossInitHp == 0)
                raidBossInitHp = GameTableManager.GetNullableData<RaidLevelTable>(raidBossLevel)?.bossHP ?? 0;
            if (raidBossId == 0)
                raidBossId = (GameTableManager.Instance.GetStageTable(mode, stageId) as RaidStageTable)?.bossId ?? 0;
        }
        // Runs for other modes too, passing the raid fields just as they were set.
        stages.SetRaidInfo(mode, raidBossId, raidBossLevel, raidBossInitHp, charcterIndex, charcterLevel, bossKey: 0);
    }

    private sealed class Present
    {
        public PuzzleKickStart? Starter;
    }
}
