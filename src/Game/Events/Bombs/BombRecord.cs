namespace Game.Events.Bombs;

/// <summary>How many missiles the player has launched, how many strongboxes they have opened, and what he asks there.</summary>
public static class BombRecord
{
    private const int MISSILES = 0;
    private const int OPENED = 1;
    private const int BOXES = 20;

    extension(EventData? own)
    {
        internal int MissilesLaunched => (int)own.GetEventValue(MISSILES, 0);
        internal int BoxesOpened => (int)own.GetEventValue(OPENED, 0);
        internal bool HasOpenedAll => own.BoxesOpened >= BOXES;

        /// <summary>The missiles that open the next box. Each takes more than the one before.</summary>
        internal long PriceOfBox(EventMasterData master) => master.param1 * (own.BoxesOpened + 1L);
    }

    extension(UserManager user)
    {
        /// <summary>Whether the fuse has burnt down.</summary>
        public bool ShowBombBadge(EventMasterData master, EventData own) => !own.HasOpenedAll && own.MissilesLaunched >= own.PriceOfBox(master);
    }

    extension(WebManager web)
    {
        /// <summary>Opens the next strongbox.</summary>
        public void RequestEventBomb(Action<RSCallBackData>? callback) => web.Send<RSEventBombPacketBody>(
            "api/event/bomb/gacha", new PacketBody(), reply => EventRequests.Take(reply.received), callback);
    }
}
