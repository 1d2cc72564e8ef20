/*
 * Sends the requests about helpers and things through WebManager. Each call names the type of the
 * reply's body and hands over two receivers: one that takes the body into the player's stock, and
 * the caller's own callback, which gets the whole RSCallBackData.
 */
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

        /// <summary>All helpers that the player has.</summary>
        public void RequestCharAllSend(Action<RSCallBackData>? callback) => web.Send<RSCharAllPacketBody>(
            "api/char/all", new PacketBody(), told => WebManager.SetCharacterInven(told.chars), callback);

        /// <summary>All things that the player has.</summary>
        public void RequestItemAllSend(int lastIndex, short sort, Action<RSCallBackData>? callback) => web.Send<RSItemAllPacketBody>(
            "api/item/all", new RQItemAllPacketBody { lastIndex = lastIndex, sort = sort }, told => WebManager.SetItemInven(told.items), callback);
    }

    /// <summary>
    /// Brings the bag up to date after pieces were put together, then tells the rest of the game.
    /// </summary>
    private static void OnResponseCharSummons(RSCharSummonsPacketBody made)
    {
        InventoryManager bag = InventoryManager.Instance;
        // The reply tells what is left of the pieces used. Without it their count in the bag
        // stays.
        if (made.piece is { } left)
            bag.SetPiecesItem(left);
        bag.Receive(made.received, source: "Mail");
        // Comes after both changes to the bag, so that listeners find the new stock.
        UIEvent.Invoke<EventGoodsChange>();
        // Counts one for each reply, however many things were received.
        QuestManager.Instance.UpdateQuest(QuestSubType.UseSoul, 1, 0);
        AttributionManager.Instance.SendEvent("character_unknown_30");
    }
}
