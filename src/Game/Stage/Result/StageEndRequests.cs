using Game.Events.Boosters;

namespace Game.Stage.Result;

/// <summary>Tells the server how a stage ended, and takes what it brings.</summary>
public static class StageEndRequests
{
    private const string END = "api/stage/end";
    private const int TEXT_NO_ANSWER = 100000094;
    private const int TEXT_AGAIN = 100000145;
    private const int TEXT_LEAVE = 1290028;

    /// <summary>Seconds in which a finger that was still playing answers nothing.</summary>
    private const float FREEZE_TIME = 0.5f;

    extension(WebManager web)
    {
        /// <summary>Calls back with a <see cref="UIGameReultData"/>.</summary>
        /// <param name="result">As <see cref="StageEndData.result"/>.</param>
        public void RequestStageEnd(
            StageModeType mode, short stage, short result, int score, int eventScore, long bossKey, Action<RSCallBackData>? callback)
        {
            CrashPuzzleDataManager.Instance.ClearCrashInGameStageData();
            if (web.IsReqInProcess(END) || web.IsReqQueueHave(END))
                return;
            // Whatever was taken from a boss counts.
            if (mode == StageModeType.Raid)
                result = StageEndData.WON;
            if (result == StageEndData.WON)
                TutorialManager.Instance.StageStartTutorialEnd(GameTableManager.Instance.GetStageTable(mode, stage));
            RQStageEndPacketBody report = StageReport.OfEnd(mode, stage, result, score, eventScore, bossKey);
            if (!WebManager.IsForNobody)
            {
                web.SendStageEnd(report, callback);
                return;
            }
            if (result == StageEndData.WON)
                UserManager.Instance.SetBestStageIndex(mode, stage);
            callback?.Invoke(new RSCallBackData(code: 0, success: true, OfflineStageEnd.Judge(report)));
        }

        private void SendStageEnd(RQStageEndPacketBody report, Action<RSCallBackData>? callback)
        {
            OfflineStageEnd.KeepUntilAnswered(report);
            web.Ask<RSStageEndPacketBody>(END, report, reply =>
            {
                // Another answer has told him before this one could.
                if (reply.code == RSCallBackData.NO_REPLY && web.IsElsewhere)
                    reply.code = (int)ResponseError.OVERLAP_LOGIN;
                if (reply.code == RSCallBackData.NO_REPLY)
                {
                    web.EndWithoutServer(report, callback);
                    return;
                }
                LocalModeManager.Instance.OnEndSync(reply.code == 0);
                // Whom the server doesn't listen to, such as an old version, keeps his win for the next login.
                if (WebManager.EndsSession(reply.code))
                    LocalModeManager.Instance.TakeUpUnanswered(isRefused: true);
                else
                    LocalModeManager.Instance.OnEndAnswered();
                UIGameReultData record = GetReultData(report);
                WebManager.Tell(
                    reply, _ => callback?.Invoke(new RSCallBackData(reply.code, reply.code == 0, reply.code == 0 ? record : null)),
                    () => Apply(report, reply.body ?? new RSStageEndPacketBody(), record));
            });
        }

        /// <summary>The two roads can be played by whoever is alone. All else asks the player whether it should try again.</summary>
        private void EndWithoutServer(RQStageEndPacketBody report, Action<RSCallBackData>? callback)
        {
            if ((StageModeType)report.mode is StageModeType.Normal or StageModeType.Hard)
            {
                LocalModeManager.Instance.SetLocalMode();
                callback?.Invoke(new RSCallBackData(code: 0, success: true, OfflineStageEnd.Settle(report)));
                return;
            }
            bool isWinKept = report.result == StageEndData.WON && OfflineStageEnd.CanSettleLater((StageModeType)report.mode);
            int question = isWinKept ? UIWindowDialogCommon.TEXT_WIN_KEPT : TEXT_NO_ANSWER;
            var dialog = UIWindowDialogCommon.Open(DialogButtonOptionType.EdgeAndButtonTwo, question, answer =>
            {
                if (answer == DialogButtonClickType.Confirm)
                {
                    web.SendStageEnd(report, callback);
                    return;
                }
                LocalModeManager.Instance.TakeUpUnanswered();
                callback?.Invoke(new RSCallBackData(RSCallBackData.NO_REPLY, success: false));
            });
            dialog?.SetComfirmBtnEventFreezeTime(FREEZE_TIME);
            // To leave may cost him what he has won.
            dialog?.SetAnsweredByButtons();
            dialog?.SetButtonLabel(0, TEXT_AGAIN);
            dialog?.SetButtonLabel(1, TEXT_LEAVE);
        }
    }

    /// <summary>What the result window shows of a play, whatever it brought.</summary>
    internal static UIGameReultData GetReultData(RQStageEndPacketBody report)
    {
        bool isRaid = report.mode == (short)StageModeType.Raid;
        return new UIGameReultData
        {
            mMode = report.mode,
            mStageId = report.stageId,
            mResult = report.result,
            mScore = report.scoreUI,
            mEvnetScore = report.eventScoreUI,
            mRemainHp = isRaid ? Math.Max(0, PuzzleStageManager.Instance.RaidBossInitHp - report.totalDmg) : 0,
            // Nobody takes more from a boss than he has.
            mPoint = isRaid ? Math.Min(PuzzleStageManager.Instance.RaidBossInitHp, report.totalDmg) : 0,
        };
    }

    private static void Apply(RQStageEndPacketBody report, RSStageEndPacketBody told, UIGameReultData record)
    {
        PushManager.Instance.NoteVisit();
        bool isWon = report.result == StageEndData.WON;
        if (isWon)
        {
            record.mFirstClear = told.isFirstClear == 1;
            record.mGrade = told.grade;
            record.mEventRate = told.goldRate;
            record.received = told.received;
            record.mHartCount = (short)CountOf(told, GoodsType.Heart);
            record.mIsSpawnRaidBoss = told.newBossKey > 0;
            record.mNewBossId = told.newBossId;
            record.mNewBossLevel = told.newBosslv;
            record.mRewardMedal = told.rewardMedal;
            StageEndEvents.Send(record);
            InventoryManager.Instance.Receive(told.received);
            StageProgress.Win(report, told.grade, newStars: CountOf(told, GoodsType.Star), record.mFirstClear);
        }
        else if (!PuzzleStageManager.Instance.IsInGameMenuRetry)
        {
            StageProgress.Lose((StageModeType)report.mode, report.stageId);
        }
        UserManager.Instance.SetBoosterEventData(told.boosterEvent);
        QuestManager.Instance.UpdateStageEnd(isWon);
        TutorialManager.Instance.LocalTutorialSynchronize();
    }

    private static int CountOf(RSStageEndPacketBody told, GoodsType goods) =>
        told.received.Where(item => item.itemId == (int)goods).Sum(item => item.quantity);
}
