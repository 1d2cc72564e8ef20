/*
 * Plays one stage against the clock and follows its seconds through running, pause, a skill that
 * waits for its target, the end and a continuation. The stage comes from a table that the test
 * mounts itself, so its length is known. Table and mode have to be set before the first wait,
 * which loads the stage.
 */
using Game.Tools;

namespace Tests.Game.Stage;

public class TimedStageTests
{
    private const int SECONDS = 12;

    [Fact]
    public void TheClockStopsForWindowsButNotForWhoeverCannotDecide()
    {
        using StageGame game = new(seed: 3, stage: 7, helper: 110);
        // Row 7 borrows the board of stage 10012 and limits it by time instead of moves.
        game.App.Assets.Mount(new AssetTexts { ["tables/stage_hard.csv"] = $"index,limitType,stage,limitValue\n7,Time,10012,{SECONDS}" });
        game.App.First<PuzzleKickStart>()!.mode = StageModeType.Hard;
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins");
        PuzzleStageManager stage = StageGame.Stage;
        game.App.StepFor(2.5f);
        // Only whole seconds count: 2.5 of them take 2 from 12 and leave 10.
        Assert.Equal(SECONDS - 2, stage.CurrentLimit);

        stage.OnPauseButtonPressed();
        game.App.StepFor(5);
        Assert.Equal(SECONDS - 2, stage.CurrentLimit);
        StageGame.Open<UIStagePausePopup>()!.OnClickContinueEvent();
        game.WaitFor(() => StageGame.IsPlaying && StageGame.Open<UIStagePausePopup>() == null, "play goes on");

        UIWindowStageScreen.Instance!.mStageHelper!.OnClickSkillUse();
        game.WaitFor(() => StageGame.Open<UIStageInputLock>() != null, "the skill waits for its target");
        stage.CurrentBoosterState!.OnInput(SkillAim.Find(stage.CurrentPhaseBoard!, stage.CurrentBoosterState));
        // The skill's wait doesn't stop the clock, or a player could think for as long as he
        // likes.
        game.WaitFor(() => stage.CurrentLimit == 0, "nothing is left", SECONDS);
        StageGame.Open<UIStageInputLock>()!.OnClickUse();
        game.WaitFor(() => StageGame.Open<UIMissionContinuePopup>() != null, "the time is over", SECONDS + 5);
        // The end takes the skill's mode and its lock away with it.
        Assert.Equal((0, false), (stage.CurrentLimit, stage.BoosterMode));
        Assert.Null(StageGame.Open<UIStageInputLock>());

        StageGame.Open<UIMissionContinuePopup>()!.ClosePopup();
        stage.Continue();
        game.WaitFor(() => StageGame.IsPlaying, "more time");
        Assert.Equal(GameTableManager.Instance.ContentsConf!.continueExtraTime, stage.CurrentLimit);
        // The skill was never carried out, so it must still be there after the continuation.
        Assert.True(SkillManager.Instance.IsUseSkillAbleIs());
        Assert.Empty(game.Errors);
    }
}
