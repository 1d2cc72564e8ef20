/*
 * Edits a PuzzleSimulateTask in a form. OnShown fills in defaults and readies the form for a new
 * task; InitializeModifyTask, called after that, loads a known one over them. Adding and modifying
 * both go through TryStore, which checks the input and writes it into the task's property, and on
 * success Close leads back to the main screen. The Choices are made in OnShown, so nothing that
 * reads them may run earlier.
 */
using Game.Simulation;

namespace Workshop.Simulator;

/// <summary>The settings of one task, new or known.</summary>
public sealed class PuzzleSimulatorSettingUI : Component
{
    private const float OFF_ALPHA = 0.3529412f;

    public PuzzleSimulatorMainUI MainUI = null!;
    public TextInput StartStageInputText = null!;
    public TextInput EndStageInputText = null!;
    public TextInput AssignmentStageInputInputText = null!;
    public DropDown StageRepeatMode = null!;
    public DropDown StageMode = null!;
    public DropDown StageRepeatCount = null!;
    public TextInput CustomStageRepeatCountInputText = null!;
    public DropDown StageTurnMode = null!;
    public UICustomToggleObject CharacterUseToggle = null!;
    public TextInput CharacterIDInputText = null!;
    public TextInput CharacterLevelInputText = null!;
    public Label CharacterName = null!;
    public DropDown CharacterSkillTimingType = null!;
    public Node mAddBtn = null!;
    public Node mModifyBtn = null!;

    private Choices<StageStepType> mdisplayedStageRepeatModeOptions = null!;
    private Choices<StageModeType> mdisplayedStageModeOptions = null!;
    private Choices<StageLoopType> mdisplayedStageRepeatCountOptions = null!;
    private Choices<StageLimitTurnType> mdisplayedStageTurnModeOptions = null!;
    private Choices<SkillTimingType> mdisplayedCharacterSkillTimingType = null!;

    /// <summary>The task that is being changed.</summary>
    private PuzzleSimulateTask? mModifyTask;

    /// <summary>Loads a task.</summary>
    public void InitializeModifyTask(PuzzleSimulateTask task)
    {
        mModifyTask = task;
        PuzzleSimulateProperty property = task.CurrentProperty;
        mdisplayedStageRepeatModeOptions.Value = property.mStageStepType;
        // Setting a choice from code tells nobody, so the fields that hang on it are switched by
        // hand.
        OnChangeStageStep();
        StartStageInputText.Show($"{property.mStageStepRange[0]}");
        // A Sequence takes the first two entries of the range as its start and end, an Assignment
        // the whole range as its list of stages.
        if (property.mStageStepType == StageStepType.Sequence)
            EndStageInputText.Show($"{property.mStageStepRange[1]}");
        if (property.mStageStepType == StageStepType.Assignment)
            AssignmentStageInputInputText.Show(string.Join(',', property.mStageStepRange));
        mdisplayedStageModeOptions.Value = property.mStageModeType;
        mdisplayedStageRepeatCountOptions.Value = property.mStageLoopType;
        // This empties the field for the count, so the stored count may be written into it only
        // afterwards.
        OnChangeRepeatCountType();
        mdisplayedStageTurnModeOptions.Value = property.mStageLimitTurnType;
        if (property.mStageLoopType == StageLoopType.Custom)
            CustomStageRepeatCountInputText.Show($"{property.mStageLoopCount}");
        // Only the first helper is loaded. Without one, the toggle and its fields keep what
        // OnShown gave them.
        if (property.mCharSetData is [var helper, ..])
        {
            CharacterUseToggle.SetToggleActive(true);
            CharacterIDInputText.Show($"{helper.ID}");
            CharacterLevelInputText.Show($"{helper.level}");
            mdisplayedCharacterSkillTimingType.Value = helper.skillTiming;
            OnChangeCharactorID();
        }
        mAddBtn.Active = false;
        mModifyBtn.Active = true;
    }

    /// <summary>Shows the fields that the choice asks for.</summary>
    public void OnChangeStageStep()
    {
        // Single asks for a start, Sequence for a start and an end, and Assignment for a list
        // alone.
        StageStepType step = mdisplayedStageRepeatModeOptions.Value;
        StartStageInputText.Node.Active = step != StageStepType.Assignment;
        EndStageInputText.Node.Active = step == StageStepType.Sequence;
        AssignmentStageInputInputText.Node.Active = step == StageStepType.Assignment;
    }

    public void OnChangeRepeatCountType()
    {
        // The count can be typed only for Custom; with the fixed choices the field is emptied,
        // locked and paled.
        bool isTyped = mdisplayedStageRepeatCountOptions.Value == StageLoopType.Custom;
        CustomStageRepeatCountInputText.Show("");
        CustomStageRepeatCountInputText.Enabled = isTyped;
        CustomStageRepeatCountInputText.Node.Get<Sprite>()?.Alpha = isTyped ? 1 : OFF_ALPHA;
    }

    public void OnCharacterUse() => CharacterUseToggle.Toggle();

    /// <summary>
    /// Looks the typed ID up in the character table; an ID without a row shows Error ID in place of
    /// a name.
    /// </summary>
    public void OnChangeCharactorID() =>
        CharacterName.Text = GameTableManager.GetNullableData<CharacterTable>(CharacterIDInputText.Number()) is { } helper
            ? GameTableManager.GetText(helper.name)
            : "Error ID";

    public void OnClickAddTask()
    {
        // The task joins the list only once TryStore has accepted the input. If it is refused, the
        // new task is dropped and the form stays open.
        PuzzleSimulateTask task = new();
        if (!TryStore(task.CurrentProperty))
            return;
        PuzzleSimulator.Instance.mPSimulateTasks.Add(task);
        Close();
    }

    public void OnClickModifyTask()
    {
        // mModifyTask is null when the form was opened for a new task, and then nothing happens.
        if (mModifyTask != null && TryStore(mModifyTask.CurrentProperty))
            Close();
    }

    /// <summary>
    /// Leaves through OnFixCallBack, which serialises the tasks, shows the main screen and redraws
    /// its list. OnClickClose goes the same way without TryStore, so what was typed isn't taken
    /// over.
    /// </summary>
    public void Close() => MainUI.OnFixCallBack();
    public void OnClickClose() => Close();

    protected override void OnShown()
    {
        // Forgets the task of an earlier visit; InitializeModifyTask names one again when a known
        // task is opened.
        mModifyTask = null;
        mdisplayedStageRepeatModeOptions = new(StageRepeatMode, StageStepType.Single,
            ("단일진행", StageStepType.Single), ("연속진행", StageStepType.Sequence), ("지정진행", StageStepType.Assignment));
        StartStageInputText.Show("10001");
        EndStageInputText.Show("10002");
        AssignmentStageInputInputText.Show("10001,10002");
        OnChangeStageStep();

        mdisplayedStageModeOptions = new(StageMode, StageModeType.Normal,
            ("노멀", StageModeType.Normal), ("하드", StageModeType.Hard), ("미션", StageModeType.Mission), ("챌린지", StageModeType.Challenge), ("보스", StageModeType.Raid));
        mdisplayedStageRepeatCountOptions = new(StageRepeatCount, StageLoopType.Thousand,
            ("직접입력", StageLoopType.Custom), ("1,000번", StageLoopType.Thousand), ("2,500번", StageLoopType.TwoThousandFiveHundred),
            ("5,000번", StageLoopType.FiveThousand), ("10,000번", StageLoopType.TenThousand));
        mdisplayedStageTurnModeOptions = new(StageTurnMode, StageLimitTurnType.None,
            ("할당턴수", StageLimitTurnType.None), ("스테이지턴수", StageLimitTurnType.Limit));
        // Reads the repeat choices, so it has to come after they are made. The default isn't
        // Custom, so the count starts empty and locked.
        OnChangeRepeatCountType();

        CharacterUseToggle.SetToggleActive(false);
        CharacterIDInputText.Show("100");
        CharacterLevelInputText.Show("1");
        mdisplayedCharacterSkillTimingType = new(CharacterSkillTimingType, SkillTimingType.Default,
            ("즉시시전", SkillTimingType.Default), ("랜덤시전", SkillTimingType.Random), ("제한시전", SkillTimingType.Limited));
        OnChangeCharactorID();
        mAddBtn.Active = true;
        mModifyBtn.Active = false;
    }

    /// <summary>Takes over what was set, all or nothing: a task needs a stage to begin with.</summary>
    private bool TryStore(PuzzleSimulateProperty property)
    {
        StageStepType step = mdisplayedStageRepeatModeOptions.Value;
        // A copy, so that refused input leaves the task's own range as it was.
        List<int> range = [.. property.mStageStepRange];
        // A list needs at least two stages: 10001,10002 replaces the range, while 10001 alone
        // leaves the old one in place. The other steps overwrite single entries: with an old range
        // of 5, 6, 7 and a start of 10, Single stores 10, 6, 7 and its form shows the 10.
        if (step == StageStepType.Assignment)
            range = AssignmentStageInputInputText.Numbers() is { Count: > 1 } stages ? stages : range;
        else
            range[0] = StartStageInputText.Number();
        // Needs a range of at least two entries. An Assignment stored here keeps to that, since a
        // shorter list isn't taken over.
        if (step == StageStepType.Sequence)
            range[1] = EndStageInputText.Number();
        // Checks the first stage before anything is written to the property, so a result of false
        // means that the task hasn't changed.
        if (range[0] < 1)
            return false;
        (property.mStageStepType, property.mStageStepRange) = (step, range);
        property.mStageModeType = mdisplayedStageModeOptions.Value;
        property.mStageLoopType = mdisplayedStageRepeatCountOptions.Value;
        property.mStageLimitTurnType = mdisplayedStageTurnModeOptions.Value;
        // For the other loop types the typed count is ignored, and the field for it is empty
        // anyway.
        if (property.mStageLoopType == StageLoopType.Custom)
            property.mStageLoopCount = CustomStageRepeatCountInputText.Number();
        // A helper that is switched off is stored as an empty list, which InitializeModifyTask
        // takes to mean that there is none.
        property.mCharSetData = !CharacterUseToggle.mIsActive ? [] :
        [
            new CharSetData
            {
                ID = CharacterIDInputText.Number(), level = CharacterLevelInputText.Number(), skillTiming = mdisplayedCharacterSkillTimingType.Value,
            },
        ];
        return true;
    }
}
