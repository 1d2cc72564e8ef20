/*
 * Checks whether a player may play a stage, and notes a new play in his OpenPlay, where StageEnd
 * looks it up to pay for the result. Start and Restart both go through Enter, but only Start can
 * resume a play after a crash.
 */
using Server.Ads;
using Server.Challenge;
using Server.Events;
using Server.Guilds;
using Server.Player;
using Server.Quests;
using Server.Town;

namespace Server.Stage;

/// <summary>Lets a player into a stage.</summary>
internal static class StageStart
{
    /// <summary>
    /// The game's word about a crash isn't enough: the OpenPlay must hold the same stage and mode,
    /// or this counts as a new play and needs a heart.
    /// </summary>
    [Operation("api/stage/start")]
    public static RSStageStartPacketBody Start(Call call, RQBStageStartPacketBody asked) =>
        Enter(call, asked, isResumed: asked.continuCrash > 0 && call.Citizen.Get<OpenPlay>().Is(asked.stageId, asked.mode));

    [Operation("api/stage/restart")]
    public static RSStageStartPacketBody Restart(Call call, RQBStageStartPacketBody asked)
    {
        // Comes before Enter, which replaces the OpenPlay and reads the booster step for its
        // reply.
        Boosters.GiveUp(call, asked.stageId, asked.mode);
        return Enter(call, asked, isResumed: false);
    }

    private static RSStageStartPacketBody Enter(Call call, RQBStageStartPacketBody asked, bool isResumed)
    {
        if (call.Tables.GetStageTable((StageModeType)asked.mode, asked.stageId) is not { } stage)
            throw new Refusal(ResponseError.STAGE_NOTPLAY);
        // Asked of a resumed play, too: a special stage begun yesterday is refused after midnight
        // unless it is also among today's.
        if ((stage is SpecialStageTable && !SpecialStages.IsToday(call, asked.stageId))
            || (stage is MissionStageTable && !Errands.IsOpen(call, asked.subMissionId, asked.stageId)))
            throw new Refusal(ResponseError.MISSION_TIME_OVER);
        if (stage is ChallengeStageTable && !ChallengeBook.IsNext(call, asked.stageId))
            throw new Refusal(ResponseError.CHALLENGE_NOT_NOW);
        RaidBook.Boss? boss = stage is RaidStageTable ? Raids.Check(call, asked.bossKey, asked.stageId) : null;
        long life = boss == null ? 0 : new RaidBook(call).Left(boss);
        // Whoever came along last is there again next time. The day's stages lend their own helpers.
        if (stage is not SpecialStageTable && asked.buddies is [var helper, ..] && call.Belongings.helpers.ContainsKey(helper))
            call.Citizen.Get<Profile>().buddy = helper;
        // The main road and the hard one are always open: the town may have lost a day that the player remembers.
        if (!isResumed)
        {
            // Throws before the play and its adverts are counted. A resumed play skips this whole
            // block, so it keeps its start time and continues and pays no second heart.
            DemandHeart(call);
            call.Citizen.Get<Road>().plays++;
            if (asked.adBoosterOn > 0)
                call.AdvertsToday.boosters++;
            if (asked.adScoreOn > 0)
                call.AdvertsToday.scores++;
            OpenPlay play = call.Citizen.Get<OpenPlay>();
            // Begin sets errand, boss and bossLife to 0, so they are filled in after it. It also
            // sets isFree, which TakeHeart reads.
            play.Begin(call, stage);
            (play.errand, play.boss, play.bossLife) = (asked.subMissionId, boss?.Id ?? 0, life);
            if (boss == null)
                play.TakeHeart(call);
        }
        RSStageStartPacketBody reply = new()
        {
            heart = (int)call.Belongings.CountOf((int)GoodsType.Heart),
            boosterEvent = Boosters.StepOf(call),
            heartRT = call.Belongings.heartsSince,
            exp = call.Citizen.Get<Road>().Experience,
            bossHp = (int)life,
            gold = call.Belongings.CountOf((int)GoodsType.Gold),
            questDailyMasters = [[.. call.DailyQuests]],
            questDailyExpires = [call.Midnight],
        };
        // A fight takes its heart when it ends. The player sees at once what that will leave him.
        if (boss != null)
            (reply.heart, reply.heartRT, _) = call.HeartsAfterOne();
        return reply;
    }

    /// <summary>
    /// Only refuses and takes nothing. A boss fight needs a heart here as well, though it pays at
    /// its end; with endless hearts a count of 0 will do.
    /// </summary>
    private static void DemandHeart(Call call)
    {
        call.CountHearts();
        if (!call.HasEndlessHearts && call.Belongings.CountOf((int)GoodsType.Heart) < 1)
            throw new Refusal(ResponseError.HEART_NOTENOUGH);
    }
}
