using Game.Puzzle.Goals;

namespace Game.Stage.Result;

/// <summary>Tells how a stage ended and asks what to do next.</summary>
public static class StageEndDialog
{
    private const int TEXT_WON = 1290017;
    private const int TEXT_LOST = 1290018;
    private const int TEXT_OVERRUN = 1290032;
    private const int TEXT_NO_MOVE = 1290033;
    private const int TEXT_NEXT = 1290019;
    private const int TEXT_AGAIN = 1290020;
    private const float FADE_TIME = 0.3f;

    public static void Open(UIGameReultData record)
    {
        bool isWon = record.mResult == 1;
        SoundManager.Instance.PlaySound(isWon ? SoundManager.mBgmEndSound : SoundManager.mDefeatSound);
        UIEvent.SendExpression(isWon ? ExpressionAni.WIN : ExpressionAni.DEFEAT);
        short next = (short)(record.mStageId + 1);
        bool hasNext = isWon && GameTableManager.Instance.GetStageTable((StageModeType)record.mMode, next) != null;
        string text = UIUtils.StringFormat(
            isWon ? TEXT_WON : TextOfDefeat(), UserManager.Instance.ConvertStageNum(record.mStageId), UIUtils.GetCountComma(record.mScore));
        var dialog = UIWindowDialogCommon.SystemMessageOpen(
            hasNext ? DialogButtonOptionType.EdgeAndButtonTwo : DialogButtonOptionType.EdgeAndButtonOne, text, answer =>
            {
                if (answer == DialogButtonClickType.Cancel)
                    GameSceneManager.Instance.GamePlayEnd();
                else
                    Go(hasNext ? next : null);
            });
        if (dialog == null)
        {
            Go(hasNext ? next : null);
            return;
        }
        // Whoever is still tapping at the board doesn't want to go home.
        dialog.mBGButton.SetOnClickEvent(null);
        dialog.SetButtonLabel(0, hasNext ? TEXT_NEXT : TEXT_AGAIN);
        dialog.SetButtonLabel(1, TEXT_AGAIN);
        dialog.ButtonClickEvent(1, () =>
        {
            dialog.Close();
            Go(next: null);
        });
    }

    /// <summary>Nobody knows how the stage ended. Without an answer the player has chosen to leave, else he reads why.</summary>
    public static void LeaveUnsettled(int code)
    {
        if (code == RSCallBackData.NO_REPLY)
            GameSceneManager.Instance.GamePlayEnd();
        else
            UIUtils.StageErrorPopup(code, _ => GameSceneManager.Instance.GamePlayEnd());
    }

    /// <summary>Whoever still had moves wants to know why the stage is lost.</summary>
    private static int TextOfDefeat() => PuzzleStageManager.Instance.Referee.Defeat switch
    {
        Defeat.Overrun => TEXT_OVERRUN,
        Defeat.NoMove => TEXT_NO_MOVE,
        _ => TEXT_LOST,
    };

    /// <param name="next">None plays the same stage again.</param>
    private static void Go(short? next)
    {
        PuzzleStageManager stages = PuzzleStageManager.Instance;
        StageEntrance.Pay(
            stages.LastStageType, next ?? stages.LastSelectedStage,
            () => UIFade.FadeOut(() =>
            {
                if (next is { } stage)
                    stages.OnNextStageStart(stage);
                else
                    stages.RestartGame();
            }, FADE_TIME),
            refused: GameSceneManager.Instance.GamePlayEnd);
    }
}
