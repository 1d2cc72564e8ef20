/*
 * Sends the requests a player can make during a stage and books the replies. The methods extend
 * WebManager: each builds a body and passes it on with the caller's callback, and where a reply
 * changes the player's stock a handler here writes it in. Amounts from the server replace the
 * local ones rather than being added, and an event then tells the interface to refresh. The skill
 * charge goes its own way through Ask, because it looks at the reply code itself.
 */
namespace Game.Stage;

/// <summary>What the server is asked for in the middle of a stage: more moves, and help.</summary>
public static class StageHelpRequests
{
    /// <summary>
    /// The type sent when a ticket pays for the charge; 0 is sent otherwise.
    /// </summary>
    private const short BY_TICKET = 1;

    extension(WebManager web)
    {
        /// <summary>Buys moves to go on.</summary>
        /// <param name="costType">Above 0 to pay with coins.</param>
        /// <param name="continueCount">Continues in this play before it.</param>
        public void RequestStageContinue(short index, short costType, short continueCount, Action<RSCallBackData>? callback) =>
            web.Send<RSStageContinuePacketBody>(
                "api/stage/continue", new RQBStageContinuePacketBody { stageId = index, no = continueCount, useGold = costType },
                OnResponseStageContinue, callback);

        /// <summary>Takes moves for an advert.</summary>
        public void RequestStageContinueFree(short index, Action<RSCallBackData>? callback) => web.Send<RSStageFreeContinuePacketBody>(
            "api/stage/freecontinue", new RQBStageContinuePacketBody { stageId = index },
            reply => AdManager.Instance.SetRecord(AdApiType.STAGE_CONTINUE, reply.adContUsed), callback);

        // Nothing is booked here for this reply, so whatever should follow from it is up to the
        // callback.
        public void RequestStageSkill(int efxIndex, int level, Action<RSCallBackData>? callback) => web.Send<RSStageSkillPacketBody>(
            "api/stage/skill", new RQStageSkillPacketBody { lv = (short)level, index = (short)efxIndex }, callback);

        /// <summary>Fills the helper's skill at once.</summary>
        public void RequestStageSkillCharge(bool useTicket, int ticketId, short mode, short charId, Action<RSCallBackData>? callback)
        {
            // Kept in a local because the reply handler needs to know how the charge was asked
            // for; the reply is booked differently for a ticket.
            RQStageSkillChargePacketBody charge = new()
            { type = useTicket ? BY_TICKET : (short)0, ticketId = ticketId, mode = mode, charId = charId };
            web.Ask<RSStageSkillChargePacketBody>("api/stage/skill/charge", charge, reply =>
            {
                // Only a reply with code 0 and a body changes the stock. The check for lacking
                // goods and the caller's callback follow in either case, so the caller also hears
                // of a failure.
                if (reply is { code: 0, body: { } granted })
                    OnResponseStageSkillCharge(charge, granted);
                UIUtils.LackErrorCheck(reply.code);
                callback.Answer(reply);
            });
        }

        public void RequestSkillItemUse(int itemId, int stageId, Action<RSCallBackData>? callback) => web.Send<RSSkillItemUsePacketBody>(
            "api/stage/use/hammer", new RQSkillItemUsePacketBody { itemId = itemId, stageId = stageId }, OnResponseSkillItemUse, callback);
    }

    private static void OnResponseStageContinue(RSStageContinuePacketBody reply)
    {
        // These are the balances left after the purchase, so they are set as they are and nothing
        // is subtracted.
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Diamond, reply.diamond);
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Gold, reply.gold);
        QuestManager.Instance.UpdateQuest(QuestSubType.BuyTurn, 1, 0);
        UIEvent.Invoke<EventGoodsChange>();
    }

    private static void OnResponseStageSkillCharge(RQStageSkillChargePacketBody asked, RSStageSkillChargePacketBody reply)
    {
        InventoryManager bag = InventoryManager.Instance;
        // The price isn't taken from the reply but from the difference, so it has to be worked out
        // before the new gold is set. With 1000 held and 900 in the reply, 100 was paid and the
        // event is skillcharge_gold_100.
        long paid = bag.GetGoodsQuantity(GoodsType.Gold) - reply.gold;
        if (asked.ticketId > 0)
            AttributionManager.Instance.SendEvent("skillcharge_ticket");
        else if (paid != 0)
            AttributionManager.Instance.SendEvent($"skillcharge_gold_{paid}");
        bag.SetGoodsQuantity(GoodsType.Gold, reply.gold);
        bag.SetGoodsQuantity(GoodsType.Diamond, reply.diamond);
        // The ticket is counted down locally: 3 become 2, and a count of 0 is left alone so that
        // it can't go negative. It hangs on the type that was asked for, while the event above
        // hangs on the ticket id.
        if (asked.type == BY_TICKET && bag.GetSkillTicketCount() is > 0 and var tickets)
            bag.SetSpecialItem((int)GoodsType.GuildRaidSkillTicket, tickets - 1);
        // Raised after gold, diamonds and tickets are all set, so listeners see the final amounts.
        UIEvent.Invoke<EventGoodsChange>();
        InstallTrackerManager.Instance.SendEvent("play_skill_charge", isSendOnce: false);
    }

    private static void OnResponseSkillItemUse(RSSkillItemUsePacketBody reply)
    {
        // The reply gives the number of hammers left, which replaces the local count.
        InventoryManager.Instance.SetSpecialItem((int)GoodsType.ItemToyHammer, reply.quantity);
        QuestManager.Instance.UpdateQuest(QuestSubType.ItemUsed, 1, 0);
        UIEvent.Invoke<EventSkillItemRefresh>();
    }
}
