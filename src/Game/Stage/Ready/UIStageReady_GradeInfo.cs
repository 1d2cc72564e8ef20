/*
 * Fills the head of the window before a stage according to its mode. SetStageIndex looks up the
 * stage, switches on the node group of the mode, shows stars and clock, and then hands over to the
 * method for a numbered stage, an errand or a raid. SetCharInfo is separate, as the damage in a
 * raid depends on the helper and changes with him. Stage progress, errands and raids are read from
 * their managers at the time of the call, so the head has to be set again to follow them.
 */
using Game.Events.Boosters;

namespace Game.Stage.Ready;

/// <summary>The head of the window before a stage: which one it is, and what is special about its kind.</summary>
public sealed class UIStageReady_GradeInfo : Component
{
    private const int TEXT_BOOSTER_STEP = 1019010;

    // How the pictures of people begin.
    private const string STANDING = "char_";
    private const string PORTRAIT = "portrait_";

    /// <summary>Units for each star of an errand.</summary>
    private const float STAR_STEP = 145;

    /// <summary>One for each <see cref="StageModeType"/>.</summary>
    public Node[] mGradeObject = [];
    public Node? mBossMode;
    public UIStageClock mClock = null!;

    /// <summary>The number of a normal stage, a hard one and a challenge.</summary>
    public Label[] mStage = [];

    /// <summary>The stars that were earned there.</summary>
    public Node[] mStars = [];
    public Node? mStarGroup;

    public Label? mSubMissionTime;

    /// <summary>Who asks for the errand.</summary>
    public Sprite? mSubMissionPerson;
    public Node? mSubMissionRewardGroup;
    public UISubMissionReward[] mSubMissionRewardArray = [];
    /// <summary>
    /// A bar whose width alone shows the progress; see ShowSubMission.
    /// </summary>
    public Widget? mSubMissionProgress;

    public Node? mBoosterEventGroup;

    /// <summary>Without a step, and with one.</summary>
    public Node[] mBoosterEventStepObject = [];
    public Sprite? mBoosterEventIcon;
    public Label? mBoosterEventLabel;

    public UIRaidBossImageHelper? mBossIcon;
    public Label? mBossName;
    /// <summary>
    /// Filled by SetCharInfo, not by SetStageIndex: the damage when the helper's skill can be used,
    /// a dash in a raid otherwise, and nothing in other modes.
    /// </summary>
    public Label? mRaidDamage;
    public Sprite? mBonusColorIcon;

    private static UserManager User => UserManager.Instance;

    /// <param name="retry">The stage is played again from within.</param>
    public void SetStageIndex(StageModeType mode, short stageIndex, bool retry)
    {
        // An unknown stage leaves the head as it was.
        if (GameTableManager.Instance.GetStageTable(mode, stageIndex) is not { } stage)
            return;
        // The mode's number is the place in the array, so the nodes have to stand in the order of
        // the enum.
        mGradeObject.ShowGroupArrayObject((int)mode);
        // Off for all modes at first; the branch for normal and hard stages may turn it on again.
        mBoosterEventGroup.SetActiveSelf(false);
        ShowStars(mode, stageIndex);
        mClock.Show(stage);
        switch (mode)
        {
            case StageModeType.Normal or StageModeType.Hard:
                // For these two modes the number of the mode is also the place of the label in
                // mStage. The challenge takes place 2 explicitly.
                ShowStage(mode, (int)mode, User.ConvertStageNum(stageIndex));
                // On a retry the event is shown as if at step 0, without label or icon, whatever
                // step the player had reached.
                if (HasBoosterEvent(mode, stageIndex))
                    ShowBoosterEvent(retry ? 0 : User.GetEventStep(LimitedEvent.BOOSTER));
                break;
            case StageModeType.Mission:
                ShowSubMission();
                break;
            case StageModeType.Challenge:
                // The number shown is the player's challenge stage, not the index that was passed
                // in.
                ShowStage(mode, 2, User.GetChallengeStage());
                break;
            case StageModeType.Raid:
                ShowRaid();
                break;
        }
        if (GameTableManager.GetNullableData<StageMapTable>(stage.stage) is { } map)
            mBossMode.SetActiveSelf(map.bossStage == 1);
    }

    /// <param name="character">None where nobody comes along.</param>
    public void SetCharInfo(StageModeType mode, CharacterWrapping? character) => mRaidDamage.SetText(
        mode != StageModeType.Raid ? ""
        : character is { mIsRaidBonus: true } ? UIUtils.GetCountComma(character.mRaidDamage)
        : "-");

    /// <summary>Explains the event and its steps.</summary>
    public void OnBoosterEventClick() => UIUtils.ShortcutsUI(Shortcuts.BOOSTER);

    private void ShowStage(StageModeType mode, int place, int number)
    {
        // A missing label is passed over instead of failing.
        if (mStage.IsInOfRange(place))
            mStage[place].SetText(UIUtils.GetStageName(mode, number));
    }

    private void ShowStars(StageModeType mode, short stageIndex)
    {
        bool isRoad = mode is StageModeType.Normal or StageModeType.Hard;
        mStarGroup.SetActiveSelf(mode is not (StageModeType.Mission or StageModeType.Raid));
        // Stars are looked up for normal and hard stages, and one not yet cleared counts as 0. A
        // challenge shows the group with no star lit; errands and raids hide it.
        int grade = isRoad ? User.GetClearStage(stageIndex)?.mGrade ?? 0 : 0;
        for (int i = 0; i < mStars.Length; i++)
            mStars[i].Active = i < grade;
    }

    /// <summary>
    /// The event needs the server and applies to the player's best stage of the mode. A normal
    /// stage must also lie beyond eventStart: if that is 20, stage 20 has no event and 21 may have
    /// one. Without the configuration the comparison with null is false, so normal stages get none.
    /// </summary>
    private static bool HasBoosterEvent(StageModeType mode, short stageIndex) =>
        !LocalModeManager.IsLocal && User.IsOpenedEvent(LimitedEvent.BOOSTER) > 0 && stageIndex == User.GetBestStage(mode)
        && (mode == StageModeType.Hard || stageIndex > GameTableManager.Instance.ContentsConf?.eventStart);

    private void ShowBoosterEvent(int step)
    {
        mBoosterEventGroup.SetActiveSelf(true);
        // Place 0 is the picture without a step, place 1 the one with it.
        mBoosterEventStepObject.ShowGroupArrayObject(step > 0 ? 1 : 0);
        if (step < 1)
            return;
        mBoosterEventLabel.SetText(UIUtils.StringFormat(TEXT_BOOSTER_STEP, step));
        mBoosterEventIcon.SetSprite(UIUtils.GetBoosterSpriteName(step));
    }

    private void ShowSubMission()
    {
        LobbyBGManager town = LobbyBGManager.Instance;
        // There may be no errand under the last id; then the reward group is hidden and the rest
        // isn't filled.
        SubMissionData? errand = town.GetSubMissionData(town.mLastSubMissionID);
        mSubMissionRewardGroup.SetActiveSelf(errand != null);
        if (errand == null)
            return;
        SubMissionTable row = errand.tableData;
        // The portrait's name is made from the standing picture's: char_5 becomes portrait_5.
        // Without a provider no name is passed.
        mSubMissionPerson.SetSprite(
            GameTableManager.GetNullableData<CharacterTable>(row.provider)?.standPath.Replace(STANDING, PORTRAIT, StringComparison.Ordinal));
        // The rewards share one item and differ in count. A place without a count shows 0, and
        // those below errand.done are marked as earned.
        for (int i = 0; i < mSubMissionRewardArray.Length; i++)
            mSubMissionRewardArray[i].SetInfo(row.reward, row.count.IsInOfRange(i) ? row.count[i] : 0, i < errand.done);
        mSubMissionTime.SetText(UIUtils.GetRemainTime(town.mTimeExpireSubMission - User.GetCurrentServerTimeLong(), oneLine: true));
        // Two finished steps give a width of 2 * 145 = 290; the height is kept.
        mSubMissionProgress?.Size = mSubMissionProgress.Size with { X = errand.done * STAR_STEP };
    }

    private void ShowRaid()
    {
        // Boss id 0 is looked up when no raid is chosen. If no row is found, the name stays empty
        // and the picture is set to boss 0.
        RaidBossTable? found = GameTableManager.Instance.GetRaidBossTableByBossId(GuildManager.Instance.GetChosenRaidData()?.bossId ?? 0);
        mBossName.SetText(found is { } boss ? GameTableManager.GetText(boss.name) : "");
        // An attribution of 0 or less means that the boss has no weak colour, and the icon is then
        // hidden.
        BlockData? hated = found is { attribution: > 0 and var block } ? GameTableManager.GetNullableData<BlockData>(block) : null;
        mBonusColorIcon.SetActiveSelf(hated != null);
        mBonusColorIcon.SetSprite(Path.GetFileNameWithoutExtension(hated?.icon));
        mBossIcon?.SetInfo(found?.bossId ?? 0);
    }
}
