/*
 * Asks the server to start or restart a stage and brings its reply into the managers that hold
 * goods, quests, experience and the running stage. Both requests drop a call while another start
 * is pending, build a packet and go through AskToStart. There a reply goes to a handler of its
 * own, while a missing one lets StartWithoutServer decide whether the stage may begin anyway.
 * Apply does what the two handlers share. Two further requests only fetch lists, of special
 * missions and of stages won.
 */
using Game.Events.Boosters;
using Game.Puzzle.Board;

namespace Game.Stage;

/// <summary>Lets the player into stages, with the server or without it.</summary>
public static class StageRequests
{
    /// <summary>
    /// These addresses also serve IsStartOnItsWay to find a pending request, so sending and looking
    /// up must use the same constants.
    /// </summary>
    private const string START = "api/stage/start";
    private const string RESTART = "api/stage/restart";

    extension(WebManager web)
    {
        /// <param name="specialDay">Of the year, for a stage of the day.</param>
        /// <param name="adBoosterOn">1 when an advert gave a special block at the start.</param>
        /// <param name="adScoreOn">1 when an advert gave more points.</param>
        /// <param name="continuCrash">1 when an interrupted stage goes on, which was paid for.</param>
        public void RequestStageStart(
            StageModeType mode, int stageIndex, short specialDay, short adBoosterOn, short adScoreOn, long bossKey, short continuCrash,
            Action<RSCallBackData>? callback)
        {
            // Success is reported at once: no packet goes out, and neither goods nor the state of
            // the stage change.
            if (WebManager.IsForNobody)
            {
                callback?.Invoke(new RSCallBackData(code: 0, success: true));
                return;
            }
            // A second call is dropped without its callback being invoked, so a caller must not
            // wait for an answer to each call.
            if (web.IsStartOnItsWay())
                return;
            // Both are reset before sending, so a failed start leaves them reset too. StarScores
            // is filled again only by OnResponseStageStart; a start without the server leaves it
            // null.
            PuzzleStageManager.Instance.IsInGameMenuRetry = false;
            PuzzleStageManager.Instance.StarScores = null;
            // The packet carries mode and stage as short, so stageIndex must not exceed 32767. The
            // list of buddies has one entry, which SetBoss later reads back: above 0 means that a
            // helper plays.
            RQBStageStartPacketBody stage = new()
            {
                mode = (short)mode,
                stageId = (short)stageIndex,
                specialDay = specialDay,
                subMissionId = StageReport.Errand(mode),
                buddies = [StageReport.HelperInPlay(mode, stageIndex)],
                adBoosterOn = adBoosterOn,
                adScoreOn = adScoreOn,
                bossKey = bossKey,
                continuCrash = continuCrash,
            };
            web.AskToStart(START, stage, callback, OnResponseStageStart);
        }

        /// <summary>Starts the running stage over, which costs as much as the first time.</summary>
        public void RequestReStageStart(StageModeType mode, short stageIndex, short specialDay, Action<RSCallBackData>? callback)
        {
            if (WebManager.IsForNobody)
            {
                callback?.Invoke(new RSCallBackData(code: 0, success: true));
                return;
            }
            // A pending first start blocks a restart as well, and the reverse, so the two can't
            // both be charged for one wish to play.
            if (web.IsStartOnItsWay())
                return;
            RQBStageStartPacketBody stage = StageReport.OfRestart(mode, stageIndex, specialDay);
            web.AskToStart(RESTART, stage, callback, OnResponseReStageStart);
        }

        /// <summary>The stages of today and tomorrow with borrowed helpers.</summary>
        public void RequestSpecialMissionAllSend(Action<RSCallBackData>? callback) => web.Send<RSSpecialMissionStagePacketBody>(
            "api/specialmission/all", new PacketBody(),
            reply => UserManager.Instance.SetSpecialMissionStage(reply.expire, reply.today, reply.tomorrow), callback);

        /// <summary>All stages that the player has won.</summary>
        public void RequestStageCleared(Action<RSCallBackData>? callback) => web.Send<RSStageClearedPacketBody>(
            "api/stage/cleared", new PacketBody(),
            reply => WebManager.SetStageClearData(reply.finalStage, reply.stages, reply.hardStage, reply.hardOn), callback);

        private void AskToStart(
            string url, RQBStageStartPacketBody stage, Action<RSCallBackData>? callback,
            Action<RQBStageStartPacketBody, RSStageStartPacketBody> apply) => web.Ask<RSStageStartPacketBody>(url, stage, reply =>
            {
                // Only a missing reply leads to the local start; an error that the server did send
                // goes to Tell. A reply without a body is handed on as an empty packet, so the
                // handlers need no check for null.
                if (reply.code == RSCallBackData.NO_REPLY)
                    callback?.Invoke(StartWithoutServer(stage));
                else
                    WebManager.Tell(reply, callback, () => apply(stage, reply.body ?? new RSStageStartPacketBody()));
            });

        // A request may still wait in the queue or already be under way, so both places are
        // searched for both addresses.
        private bool IsStartOnItsWay() => web.IsReqInProcess(START) || web.IsReqQueueHave(START)
            || web.IsReqInProcess(RESTART) || web.IsReqQueueHave(RESTART);
    }

    private static void OnResponseStageStart(RQBStageStartPacketBody asked, RSStageStartPacketBody granted)
    {
        // An interrupted stage that goes on was paid for earlier: continuCrash 1 gives isPaid
        // false, so its heart isn't counted for the quest again. With 0 it is true.
        Apply(granted, isPaid: asked.continuCrash < 1);
        PuzzleStageManager.Instance.StarScores = granted.starScores;
        SetBoss(asked, granted.bossHp);
        TutorialManager.Instance.LocalTutorialSynchronize();
        // Raised last, so that listeners find the new quantities already in the inventory.
        UIEvent.Invoke<EventGoodsChange>();
    }

    /// <summary>Takes over the boss of a raid with what the others have left of him.</summary>
    private static void SetBoss(RQBStageStartPacketBody asked, int life)
    {
        // Outside a raid there is no boss, and his number and level go on as 0. The same happens
        // when GetRaidData finds none for the key. A null or empty list of buddies, or a first
        // entry of 0, means no helper.
        StageModeType mode = (StageModeType)asked.mode;
        RaidBossData? boss = mode == StageModeType.Raid ? GuildManager.Instance.GetRaidData(asked.bossKey) : null;
        Character? helper = asked.buddies is [> 0, ..] ? UserManager.Instance.GetHelper(mode, asked.stageId) : null;
        PuzzleStageManager.Instance.SetRaidInfo(
            mode, boss?.bossId ?? 0, boss?.lv ?? 0, life, helper?.mIndex ?? 0, helper?.mLevel ?? 0, asked.bossKey);
    }

    private static void OnResponseReStageStart(RQBStageStartPacketBody asked, RSStageStartPacketBody granted)
    {
        StageEndEvents.SendRestart(asked.mode, asked.stageId);
        // A restart has no free case, so it counts as paid whatever the packet says.
        Apply(granted, isPaid: true);
        UserManager.Instance.SetBoosterEventData(granted.boosterEvent);
        UIEvent.Invoke<EventGoodsChange>();
    }

    private static void Apply(RSStageStartPacketBody granted, bool isPaid)
    {
        PushManager.Instance.NoteVisit();
        // The server sends totals, not differences, so they replace what is known. The quest check
        // is off here because the spent heart is reported on its own below, as -1, and only for a
        // paid start.
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Heart, granted.heart, questCheck: false);
        if (isPaid)
        {
            QuestManager.Instance.UpdateGoodsQuest(-1, (int)GoodsType.Heart);
            CrashPuzzleDataManager.Instance.KeepPaidStage();
        }
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Gold, granted.gold);
        UserManager.Instance.SetHeartTime(granted.heartRT);
        UserManager.Instance.SetUserExp(granted.exp);
        WebManager.SetQuestDaily(granted.questDailyExpires, granted.questDailyMasters);
    }

    /// <summary>The two roads can be played by whoever is alone; everything else needs the server.</summary>
    private static RSCallBackData StartWithoutServer(RQBStageStartPacketBody asked)
    {
        StageModeType mode = (StageModeType)asked.mode;
        LocalModeManager local = LocalModeManager.Instance;
        // The refusal keeps the code NO_REPLY, so the caller can tell a missing connection from an
        // error of the server.
        if (local.IsNeedVersionUp || mode is not (StageModeType.Normal or StageModeType.Hard))
            return new RSCallBackData(RSCallBackData.NO_REPLY, success: false);
        local.SetLocalMode();
        local.AddStageStart(mode, asked.stageId, asked.continuCrash > 0);
        // Apply doesn't run on this way, so the paid stage has to be kept here, under the same
        // condition as in OnResponseStageStart.
        if (asked.continuCrash < 1)
            CrashPuzzleDataManager.Instance.KeepPaidStage();
        return new RSCallBackData(code: 0, success: true);
    }
}
