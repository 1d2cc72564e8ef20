using static Shared.Packets.FloristCells;

namespace Game.Events.Florist;

/// <summary>What the player has at the flower stand, and what he asks there.</summary>
public static class FloristRecord
{
    extension(EventData? own)
    {
        internal int Flowers => (int)own.GetEventValue(FLOWERS, 0);

        /// <summary>How often the player has bought a product, as far as that counts yet.</summary>
        internal int BoughtOf(int product) =>
            (int)own.GetEventValue(COUNTS, own.GetEventFirstArryValueList(PRODUCTS).IndexOf(product));
    }

    extension(UserManager user)
    {
        /// <summary>Whether the flowers are enough for something that can be bought yet.</summary>
        public bool ShowFloristBadge(EventData own) => GameTableManager.Instance.Rows<EventFloristTable>()
            .Any(product => own.BoughtOf(product.index) < product.limitCount && own.Flowers >= product.price);
    }

    extension(WebManager web)
    {
        public void RequestFloristBuy(short index, Action<RSCallBackData>? callback) => web.SendEvent<RSEventFloristBuyPacketBody>(
            LimitedEvent.FLORIST, "florist/buy", new RQEventFloristBuyPacketBody { product = index }, callback);
    }
}
