using Server.Ads;
using Server.Challenge;
using Server.Events;
using Server.Guilds;
using Server.Passes;
using Server.Player;
using Server.Quests;
using Server.Shop;
using Server.Store;
using Server.Town;

namespace Server.Stage;

/// <summary>Pays for a stage that was won.</summary>
internal static class StageEnd
{
    /// <summary>Defeats in a row that call for an offer.</summary>
    private const int MANY_DEFEATS = 3;

    /// <summary>Seconds before which the first move can't have done anything.</summary>
    public const int SHORTEST_PLAY = 3;

    [Operation("api/stage/end", IsUnique = true)]
    public static RSStageEndPacketBody End(Call call, RQStageEndPacketBody asked)
    {
        OpenPlay play = call.Citizen.Get<OpenPlay>();
        if (!play.Is(asked.stageId, asked.mode) || call.Tables.GetStageTable(play.mode, play.stage) is not { } stage)
            throw new Refusal(ResponseError.STAGE_DONE);
        play.End();
        call.NoteContinues(asked.adContUsed);
        bool isPossible = stage is not (ChallengeStageTable or RaidStageTable) || IsPossible(call.Now - play.since, asked.moveCnt + play.Helps);
        // The town's clock may have been set back meanwhile.
        StageClaims.Limit(asked, stage, Math.Max(0, call.Now - play.since), play.continues);
        if (stage is ChallengeStageTable && !IsLate(call, stage, play.since) && !ChallengeBook.IsNext(call, asked.stageId))
            throw new Refusal(ResponseError.CHALLENGE_NOT_NOW);
        bool isWon = asked.result == StageEndData.WON && isPossible;
        short goldRate = FindGoldRate(call, play.since);
        RSStageEndPacketBody reply = new() { goldRate = goldRate, rewardMedal = NoteResult(call, stage, isWon) };
        EventRules.TellStage(call, asked, isWon);
        reply.boosterEvent = Boosters.StepOf(call);
        if (stage is RaidStageTable)
        {
            play.TakeHeart(call);
            // The game has done without it since the beginning. Whoever was signed in anew meanwhile counts it again.
            reply.received = [call.Give((int)GoodsType.Heart, 0)];
        }
        if (!isWon)
            return reply;

        Winnings winnings = stage is RaidStageTable
            ? PayFight(call, stage, play, asked, goldRate)
            : Pay(call, stage, play, asked.starScore, asked.leftCnt, goldRate);
        // Whoever has the whole road behind him meets bosses, too.
        if (stage is not RaidStageTable && new RaidBook(call).Summon() is { } boss)
            (reply.newBossKey, reply.newBossId, reply.newBosslv) = (boss.Id, (short)boss.Kind, (short)boss.Lv);
        call.Report(QuestSubType.UseSkill, asked.skillUsedCnt);
        call.Report(QuestSubType.Destroy, asked.blocks, asked.blocksCnt);
        call.Report(QuestSubType.DestroyBomb, asked.bombs, asked.bombsCnt);
        call.Report(QuestSubType.DestroyObstacle, asked.obstacles, asked.obstaclesCnt);
        call.Report(QuestSubType.Ceremony, asked.ceremonys, asked.ceremonysCnt);
        reply.grade = winnings.Grade;
        reply.isFirstClear = (short)(winnings.IsFirst ? 1 : 0);
        reply.received = [.. reply.received, .. winnings.Received];
        return reply;
    }

    /// <summary>What follows from a result, whatever it pays.</summary>
    /// <returns>The medals that it brought.</returns>
    public static short NoteResult(Call call, StageTableBase stage, bool isWon)
    {
        short id = (short)stage.index;
        Road road = call.Citizen.Get<Road>();
        road.NoteResult(id, isWon);
        call.Report(QuestSubType.StageResult, condition: isWon ? QuestBaseTable.STAGE_WON : QuestBaseTable.STAGE_LOST);
        if (isWon)
            SpecialOffers.Make(call, OfferReason.StageClear);
        else
        {
            SpecialOffers.Make(call, OfferReason.FirstFail);
            if (road.defeats >= MANY_DEFEATS)
                SpecialOffers.Make(call, OfferReason.SteadyFail);
        }
        bool isNew = stage.Mode switch
        {
            StageModeType.Normal => id > call.Citizen.FinalStage,
            StageModeType.Hard => id > call.Citizen.HardStage,
            _ => false,
        };
        if (isNew)
            return PlayPass.Of(call).Count(call, stage.Mode, id, isWon);
        return isWon && stage is ChallengeStageTable ? PlayPass.Of(call).Add(PlayPass.MOST_MEDALS) : (short)0;
    }

    /// <summary>Whether the stage's day or season has ended while it was played.</summary>
    private static bool IsLate(Call call, StageTableBase stage, long since) => stage switch
    {
        SpecialStageTable => !SpecialStages.IsToday(call, (short)stage.index),
        ChallengeStageTable => Season.At(call, since).End <= call.Now,
        _ => false,
    };

    /// <summary>Where others are beaten, nobody is believed to win at once, without a move or a help, or with ten a second.</summary>
    private static bool IsPossible(long seconds, int moves) => seconds >= SHORTEST_PLAY && moves > 0 && moves <= seconds * 10;

    /// <summary>How many times over an event pays the coins of a win. Who is new knows no events yet.</summary>
    /// <param name="since">Whoever began while it ran was told of it, even if it has ended meanwhile.</param>
    private static short FindGoldRate(Call call, long since) => call.Citizen.FinalStage >= call.Tables.ContentsConf!.eventStart
        && (call.FindEvent(LimitedEvent.GOLD) ?? call.FindEvent(LimitedEvent.GOLD, since)) is { param1: > 1 and var rate } ? (short)rate : (short)1;

    /// <summary>Pays for a win, whether or not the town was there.</summary>
    public static Winnings Pay(Call call, StageTableBase stage, OpenPlay play, int score, short movesLeft, short goldRate = 1)
    {
        Winnings winnings = new(call, stage, goldRate);
        if (IsLate(call, stage, play.since))
            winnings.PayBack(score);
        else if (stage is SpecialStageTable guest)
            PayGuest(call, winnings, guest, score, movesLeft);
        else if (stage is ChallengeStageTable step)
            PayStep(call, winnings, step, score, movesLeft);
        else if (stage is MissionStageTable)
            PayErrand(call, winnings, play.errand, score, movesLeft);
        else
            winnings.PayRoad(score, movesLeft);
        return winnings;
    }

    /// <summary>Counts what was taken from a guild's boss. Whoever gives up with moves left isn't paid for them.</summary>
    private static Winnings PayFight(Call call, StageTableBase stage, OpenPlay play, RQStageEndPacketBody asked, short goldRate)
    {
        Winnings winnings = new(call, stage, goldRate);
        bool isStanding = Raids.NoteFight(call, play, asked.moveCnt + play.Helps, asked.totalDmg);
        if (!isStanding || asked.leftCnt <= 0)
            winnings.PayElsewhere(asked.starScore, asked.leftCnt, isFirst: false, recorded: 0, gifts: null, counts: null);
        return winnings;
    }

    private static void PayStep(Call call, Winnings winnings, ChallengeStageTable step, int score, short movesLeft)
    {
        winnings.PayElsewhere(score, movesLeft, isFirst: true, recorded: 0, step.starRewardId, step.starRewarCnt);
        ChallengeBook.NoteWin(call);
        call.Report(QuestSubType.challenge);
    }

    private static void PayErrand(Call call, Winnings winnings, int errand, int score, short movesLeft)
    {
        call.Tables.GetSubMissionTable(errand, out SubMissionTable? row);
        winnings.PayElsewhere(score, movesLeft, isFirst: !Errands.IsKnown(call, errand), recorded: 0, gifts: null, counts: null);
        short before = Errands.Note(call, errand, winnings.Grade);
        winnings.Add(row!.reward, ThanksFor(row, winnings.Grade) - ThanksFor(row, before));
    }

    /// <summary>What so many stars bring together: the window before the stage ticks off a gift for each.</summary>
    private static int ThanksFor(SubMissionTable errand, short stars) => (errand.count ?? []).Take(stars).Sum();

    private static void PayGuest(Call call, Winnings winnings, SpecialStageTable stage, int score, short movesLeft)
    {
        var grades = SpecialStages.Of(call).grades;
        bool isFirst = !grades.TryGetValue((short)stage.index, out short recorded);
        winnings.PayElsewhere(score, movesLeft, isFirst, recorded, stage.starRewardId, stage.starRewarCnt);
        grades[(short)stage.index] = Math.Max(recorded, winnings.Grade);
    }
}
