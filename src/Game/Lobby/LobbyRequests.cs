namespace Game.Lobby;

/// <summary>Asks the server for everything in the lobby that can change by itself.</summary>
public static class LobbyRequests
{
    extension(WebManager web)
    {
        /// <param name="isRelogin">The player was signed in again while he played.</param>
        public void RequestUserLobby(Action<RSCallBackData>? callback, bool isRelogin = false)
        {
            if (WebManager.IsForNobody)
                callback?.Invoke(new RSCallBackData(code: 0, success: true));
            else
                web.Send<RSUserLobbyPacketBody>(
                    "api/user/lobby", new RQUserLobbyPacketBody { relogin = (short)(isRelogin ? 1 : 0) }, OnResponseUserLobby, callback);
        }
    }

    extension(WebManager)
    {
        /// <summary>Takes the stages that were won. One without a grade was won with all stars.</summary>
        public static void SetStageClearData(short normalbestStage, StageCleared[] stages, short hardStage, short hardOn)
        {
            UserManager user = UserManager.Instance;
            user.StageListClear();
            Dictionary<short, short> grades = stages.DistinctBy(stage => stage.stageId).ToDictionary(stage => stage.stageId, stage => stage.grade);
            for (short stage = user.mStartStageIndex; stage <= normalbestStage; stage++)
                user.SetClearStage(new StageCleared { stageId = stage, grade = grades.GetValueOrDefault(stage, StagePay.ALL_STARS) });
            user.SetBestStageIndex(StageModeType.Normal, normalbestStage);
            user.SetBestStageIndex(StageModeType.Hard, hardStage);
            user.SetHardOn(hardOn);
        }
    }

    private static void OnResponseUserLobby(RSUserLobbyPacketBody lobby)
    {
        WebManager.Instance.RequestUserToken();
        UserManager user = UserManager.Instance;
        user.SetServerTime(lobby.time);
        WebManager.SetStageClearData(lobby.finalStage, lobby.clearedStages, lobby.hardStage, lobby.hardOn);
        Everybody<RSUserLobbyPacketBody>.Hear(lobby);
    }
}
