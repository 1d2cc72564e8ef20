namespace Game.Stage.Ready;

/// <summary>Every stage is paid for before it begins, with the server or without it.</summary>
public static class StageEntrance
{
    /// <param name="refused">Called after the player has read why he may not play.</param>
    public static void Pay(StageModeType mode, short stage, Action enter, Action? refused = null)
    {
        // Whoever begins another stage has given up the one that was cut short.
        CrashPuzzleDataManager.Instance.Forget();
        // Until it can be chosen who comes along, the helper always does.
        UserManager.Instance.SetUseSkill(true);
        UserManager.Instance.GetLastSelectStage(out _, out _, out long bossKey);
        short day = UserManager.Instance.GetLastSelectStageDay();
        WebManager.Instance.RequestStageStart(mode, stage, day, adBoosterOn: 0, adScoreOn: 0, bossKey, continuCrash: 0, reply =>
        {
            if (reply.success)
                enter();
            else
                UIUtils.StageErrorPopup(reply.code, _ => refused?.Invoke());
        });
    }
}
