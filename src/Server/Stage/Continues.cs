/*
 * Lets a player go on with the open stage, for goods or for an advert. Both ways pass Check and
 * raise play.continues, the one counter they share, so an advert also moves on the number that the
 * next paid request has to bring. The price depends on that number.
 */
using Server.Ads;
using Server.Events;
using Server.Player;
using Server.Quests;

namespace Server.Stage;

/// <summary>Plays on after the last move, for goods or for an advert.</summary>
internal static class Continues
{
    [Operation("api/stage/continue", IsUnique = true)]
    public static RSStageContinuePacketBody Pay(Call call, RQBStageContinuePacketBody asked)
    {
        OpenPlay play = Check(call, asked.stageId);
        // The number counts from 0. With 2 continues behind him, no 1 is refused and no 2 goes on,
        // leaving 3; with a continueLimit of 5, no 4 is the last.
        if (asked.no < play.continues)
            throw new Refusal(ResponseError.ALREADY_STAGE_CONTINUE);
        ContentsConfiguration rules = call.Tables.ContentsConf!;
        if (asked.no >= rules.continueLimit)
            throw new Refusal(ResponseError.CANT_CONTINUE_PLAY);
        // For gems, a running CONTINUE event sets the price of the first continue only; later ones
        // follow StagePrices.
        if (asked.useGold > 0)
            call.Take((int)GoodsType.Gold, rules.continueCostGold);
        else
            call.Take((int)GoodsType.Diamond, asked.no == 0 && call.FindEvent(LimitedEvent.CONTINUE) is { } sale
                ? sale.param2
                : StagePrices.Continue(rules.continueCost ?? [], asked.no));
        call.Report(QuestSubType.BuyTurn);
        play.continues = (short)(asked.no + 1);
        return new RSStageContinuePacketBody
        {
            diamond = call.Belongings.CountOf((int)GoodsType.Diamond),
            gold = call.Belongings.CountOf((int)GoodsType.Gold),
            contCnt = play.continues,
        };
    }

    [Operation("api/stage/freecontinue")]
    public static RSStageFreeContinuePacketBody WatchAdvert(Call call, RQBStageContinuePacketBody asked)
    {
        OpenPlay play = Check(call, asked.stageId);
        short used = call.UseAdvert(it => ref it.continues, call.Tables.ContentsConf!.continueCommercial);
        play.continues++;
        return new RSStageFreeContinuePacketBody { adTime = call.Now, adContUsed = used };
    }

    private static OpenPlay Check(Call call, short stage)
    {
        OpenPlay play = call.Citizen.Get<OpenPlay>();
        // 0 means that no stage is open, so a request for stage 0 must not match it.
        return play.stage != 0 && play.stage == stage ? play : throw new Refusal(ResponseError.STAGE_NOTPLAY);
    }
}
