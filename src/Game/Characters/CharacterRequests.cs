namespace Game.Characters;

/// <summary>What the server is asked about helpers.</summary>
public static class CharacterRequests
{
    extension(WebManager web)
    {
        /// <summary>Puts pieces together. Calls back with a <see cref="RSCharSummonsPacketBody"/>.</summary>
        public void RequestCharSummonsSend(PieceTable table, Action<RSCallBackData>? callback) => web.Send<RSCharSummonsPacketBody>(
            "api/char/summons", new RQBCharSummonsPacketBody { type = table.targetType, pieceId = (short)table.index, charId = table.target },
            OnResponseCharSummons, callback);
    }

    private static void OnResponseCharSummons(RSCharSummonsPacketBody made)
    {
        InventoryManager bag = InventoryManager.Instance;
        if (made.piece is { } left)
            bag.SetPiecesItem(left);
        foreach (RewardItem item in made.received)
        {
            bag.ItemQuantityChange(item);
            LogManager.RewardItemLogSend(item, "Mail");
        }
        UIEvent.Invoke<EventGoodsChange>();
        QuestManager.Instance.UpdateQuest(QuestSubType.UseSoul, 1, 0);
    }
}
