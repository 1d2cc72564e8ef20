using System.Net.Mail;
using Server.Passes;
using Server.Player;
using Server.Store;

namespace Server.Quests;

/// <summary>The partner club. It has quests of its own, which bring points.</summary>
[Section("club")]
public sealed class Club
{
    private const int POINTS = 950270;

    public string address = "";

    /// <summary>How often the player has done what the club counts.</summary>
    public Dictionary<QuestSubType, long> counts = [];
    public HashSet<int> rewarded = [];

    internal static void Count(Call call, QuestSubType what, long amount)
    {
        if (call.Tables.Rows<KuvoQuestTable>().Any(quest => quest.subType == what))
            call.Citizen.Get<Club>().counts[what] = call.Citizen.Get<Club>().counts.GetValueOrDefault(what) + amount;
    }

    /// <summary>The password is none of the town's business, so it isn't kept.</summary>
    [Operation("api/KUVOquest/connect")]
    internal static RSKuvoUserConnect Join(Call call, RQKuvoUserConnect asked)
    {
        if (!MailAddress.TryCreate(asked.id.Trim(), out MailAddress? member))
            throw new Refusal(ResponseError.CLUB_ADDRESS_UNKNOWN);
        Club own = call.Citizen.Get<Club>();
        own.address = member.Address.ToLowerInvariant();
        call.Database.Execute("DELETE FROM club WHERE player = @Key", new { call.Citizen.Key });
        if (call.Database.Execute("INSERT INTO club (address, player) VALUES (@address, @Key) ON CONFLICT DO NOTHING", new { own.address, call.Citizen.Key }) == 0)
            throw new Refusal(ResponseError.CLUB_ADDRESS_TAKEN);
        return new RSKuvoUserConnect { state = 1, userId = own.address };
    }

    [Operation("api/KUVOquest/info")]
    internal static RSKuvoQuestInfo Tell(Call call, RQKuvoQuestInfo _)
    {
        Club own = call.Citizen.Get<Club>();
        return new RSKuvoQuestInfo
        {
            state = (short)(own.address == "" ? 0 : 1),
            userId = own.address,
            point = (int)call.Belongings.CountOf(POINTS),
            quests =
            [
                .. call.Tables.Rows<KuvoQuestTable>().Select(quest => new KUVOQuestData
                {
                    id = quest.index,
                    done = (short)(own.IsDone(call, quest) ? 1 : 0),
                    reward = (short)(own.rewarded.Contains(quest.index) ? 1 : 0),
                }),
            ],
        };
    }

    [Operation("api/KUVOquest/reward")]
    internal static RSKuvoQuestReward Claim(Call call, RQKuvoQuestReward asked)
    {
        Club own = call.Citizen.Get<Club>();
        if (own.address == "" || !call.Tables.FindData<KuvoQuestTable>(asked.questIndex, out var quest) || !own.IsDone(call, quest))
            throw new Refusal(ResponseError.UNFINISHED_QUEST);
        if (!own.rewarded.Add(quest.index))
            throw new Refusal(ResponseError.ALREADY_CLUB_REWARD);
        return new RSKuvoQuestReward { point = (int)call.Give(quest.rewardId, quest.rewardCount).total };
    }

    private bool IsDone(Call call, KuvoQuestTable quest) => quest.require <= quest.subType switch
    {
        QuestSubType.StageClear => call.Citizen.FinalStage - Citizen.NO_STAGE,
        QuestSubType.Attend => call.Citizen.Get<Attendance>().total,
        _ => counts.GetValueOrDefault(quest.subType),
    };
}
