/*
 * Answers the use of a skill, sells skill charges and takes hammers. FillSkill and UseHammer first
 * take what is due from the belongings, then raise a counter in the player's OpenPlay and answer
 * with what is left. UseSkill changes nothing.
 */
using Server.Events;
using Server.Player;
using Server.Quests;

namespace Server.Stage;

/// <summary>What helps in the middle of a stage.</summary>
internal static class Helpers
{
    /// <summary>The skill itself is the game's affair.</summary>
    [Operation("api/stage/skill")]
    public static RSStageSkillPacketBody UseSkill(Call call) => new() { result = 1 };

    [Operation("api/stage/skill/charge")]
    public static RSStageSkillChargePacketBody FillSkill(Call call, RQStageSkillChargePacketBody asked)
    {
        OpenPlay play = call.Citizen.Get<OpenPlay>();
        if (play.stage == 0)
            throw new Refusal(ResponseError.STAGE_NOTPLAY);
        // The first setting is the most that skillCharges may reach: with 3, the fourth charge is
        // refused. Null, an empty list or 0 sets no such limit. A raid ticket is tried before the
        // limit, and while SKILLSALE runs the first charge of a normal play is free.
        int[]? settings = call.Tables.SystemConf!.skillCharge;
        // Tickets pay for as many as there are.
        if (asked.type > 0 && play.mode == StageModeType.Raid)
            call.Take((int)GoodsType.GuildRaidSkillTicket, 1);
        else if (settings is [> 0 and var most, ..] && play.skillCharges >= most)
            throw new Refusal(ResponseError.PURCHASED_LIMIT);
        else if (play.mode != StageModeType.Normal || play.skillCharges > 0 || call.FindEvent(LimitedEvent.SKILLSALE) == null)
        {
            (int item, int count) = StagePrices.SkillCharge(settings, play.skillCharges) ?? throw new Refusal(ResponseError.NO_PRODUCT);
            call.Take(item, count);
        }
        // The counter is raised only now, because the limit and the price above depend on the
        // charges made before this one.
        return new RSStageSkillChargePacketBody
        {
            chargeCnt = ++play.skillCharges,
            gold = call.Belongings.CountOf((int)GoodsType.Gold),
            diamond = call.Belongings.CountOf((int)GoodsType.Diamond),
        };
    }

    [Operation("api/stage/use/hammer")]
    public static RSSkillItemUsePacketBody UseHammer(Call call)
    {
        call.Take((int)GoodsType.ItemToyHammer, 1);
        call.Citizen.Get<OpenPlay>().hammers++;
        call.Report(QuestSubType.ItemUsed);
        return new RSSkillItemUsePacketBody { quantity = (int)call.Belongings.CountOf((int)GoodsType.ItemToyHammer) };
    }
}
