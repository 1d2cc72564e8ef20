namespace Game.Tools;

/// <summary>Plays stage after stage in the player's place, slowly enough to be watched.</summary>
public sealed class AutoPlayer : Component
{
    private const float THINKING = 0.25f;

    /// <summary>Before the first tap on a target, and again before the second.</summary>
    private const float AIMING = 0.8f;

    /// <summary>How long the end of a stage stays to be read.</summary>
    private const float READING = 2;

    private float rested;
    private float aimed;
    private float read;

    protected override void OnFrame()
    {
        PuzzleStageManager stage = PuzzleStageManager.Instance;
        GoOn(stage);
        Aim(stage);
        if (!stage.IsPlayersTurn)
        {
            rested = 0;
            return;
        }
        rested += App.Delta();
        var board = stage.CurrentPhaseBoard!;
        if (rested < THINKING || !board.CurrentSuggest.IsPossibleRandomMatch(needDetectPossible: false))
            return;
        rested = 0;
        if (SkillManager.Instance.IsUseSkillAbleIs() && App.First<UIStageScreenHelper>() is { mSkillReady.Active: true } helper)
        {
            helper.OnClickSkillUse();
            return;
        }
        stage.SuggestedMatch();
        board.SimulatorInput();
    }

    /// <summary>Taps the best place for a skill that asks for one, and once more to fire.</summary>
    private void Aim(PuzzleStageManager stage)
    {
        if (stage is not { BoosterMode: true, CurrentBoosterState: { } skill, CurrentPhaseBoard: { } board })
        {
            aimed = 0;
            return;
        }
        aimed += App.Delta();
        if (aimed < AIMING)
            return;
        aimed = 0;
        if (SkillManager.Instance.GetInputDataCount() > 0)
            skill.Fire();
        else
            skill.OnInput(SkillAim.Find(board, skill));
    }

    /// <summary>What leads from the end of a stage into the next, or into the same one again.</summary>
    private static Action? FindWayOn() => UIManager.Instance.GetTopUI() switch
    {
        { mIsClose: true } => null,
        UIWindowDialogCommon question => question.OnConfirmClick,
        UIWindowStageReady ready => ready.OnStageStart,
        UIMissionContinuePopup offer => offer.OnStageRestart,
        UIWindowGameResult result => () => result.OnKeyConfirmExcute(),
        _ => null,
    };

    private void GoOn(PuzzleStageManager stage)
    {
        // Who watches may well do something else beside it.
        if (stage.CurrentStageState == StageState.Paused)
            App.First<UIStagePausePopup>()?.OnClickContinueEvent();
        if (!(stage.HasResult || stage.IsEndGame()) || FindWayOn() is not { } way)
        {
            read = 0;
            return;
        }
        read += App.Delta(Clock.Ui);
        if (read < READING)
            return;
        read = 0;
        way();
    }
}
