using Server.Mail;
using Server.Store;

namespace Server.Challenge;

/// <summary>How far a player is in the season's challenge, and how he did in the last one.</summary>
[Section("challenge")]
public sealed class ChallengeBook
{
    /// <summary>The title of the letter with the prize.</summary>
    [TextId] private const int FOR_LAST_SEASON = 4500022;
    private const int DAYS_TO_TAKE = 30;

    /// <summary>When it ends.</summary>
    public long season;

    /// <summary>Steps won.</summary>
    public short steps;

    /// <summary>His place in the last season, until he has been told.</summary>
    public int lastRank;
    public int lastScore;

    internal static ChallengeBook Of(Call call)
    {
        ChallengeBook own = call.Citizen.Get<ChallengeBook>();
        Season now = Season.At(call, call.Now);
        if (own.season == now.End)
            return own;
        own.lastRank = own.lastScore = 0;
        if (own.steps > 0)
            own.Reward(call);
        own.season = now.End;
        own.steps = 0;
        return own;
    }

    /// <summary>Whether a stage is the next one of the season.</summary>
    internal static bool IsNext(Call call, short stage)
    {
        int step = Of(call).steps;
        return step < call.Tables.ContentsConf!.maxChallengeStep
            && call.Tables.GetChallengeStageIndex(Season.At(call, call.Now).Index, step) == stage;
    }

    internal static void NoteWin(Call call)
    {
        ChallengeBook own = Of(call);
        own.steps++;
        call.Database.Execute(
            "INSERT OR REPLACE INTO score (season, player, steps, time) VALUES (@season, @Key, @steps, @Now)",
            new { own.season, call.Citizen.Key, own.steps, call.Now });
    }

    [Operation("api/challenge/lobby")]
    internal static RSChallengeLobbyPacketBody Tell(Call call)
    {
        ChallengeBook own = Of(call);
        Season now = Season.At(call, call.Now);
        Ranking ranking = new(call, now);
        return new RSChallengeLobbyPacketBody
        {
            challengeIdx = now.Index, finalStep = own.steps, trophy = Ranking.TrophiesFor(own.steps), rank = ranking.RankOf(call.Citizen.Key),
            lastScore = own.lastScore, lastRank = own.TellRank(), season = own.season, top100 = ranking.Top,
        };
    }

    [Operation("api/challenge/myrank")]
    internal static RSChallengeMyRankPacketBody TellRank(Call call, PacketBody _) =>
        new() { myRank = new Ranking(call, Season.At(call, call.Now)).Around(call.Citizen.Key) };

    [Tells]
    internal static void Tell(Call call, RSUserLobbyPacketBody lobby)
    {
        ChallengeBook own = Of(call);
        lobby.finalStep = own.steps;
        lobby.challengeSeason = own.season;
        lobby.challengeRank = own.TellRank();
    }

    private int TellRank()
    {
        int told = lastRank;
        lastRank = 0;
        return told;
    }

    private void Reward(Call call)
    {
        lastRank = new Ranking(call, Season.At(call, season - 1)).RankOf(call.Citizen.Key);
        lastScore = Ranking.TrophiesFor(steps);
        if (call.Tables.FindRankingReward(lastRank) is { } reward)
            call.Mail(reward.rewardId, reward.rewardCount, FOR_LAST_SEASON, DAYS_TO_TAKE);
    }
}
