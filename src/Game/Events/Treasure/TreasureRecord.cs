using static Shared.Packets.TreasureCells;

namespace Game.Events.Treasure;

/// <summary>What the player found today, and which chests he opened with it.</summary>
public static class TreasureRecord
{
    extension(EventData? own)
    {
        /// <summary>How many of a chest's blocks were found.</summary>
        internal int FoundFor(in EventTreasureTable chest) =>
            (int)own.GetEventValue(FOUND, own.GetEventFirstArryValueList(BLOCKS).IndexOf(chest.index));

        internal bool HasOpened(in EventTreasureTable chest) => own.GetEventFirstArryValueList(OPENED).Contains(chest.index);
        internal bool CanOpen(in EventTreasureTable chest) => !own.HasOpened(chest) && own.FoundFor(chest) >= chest.require;
    }

    extension(UserManager user)
    {
        /// <summary>Whether a chest has been dug up.</summary>
        public bool ShowTreasureBadge(EventData own) => GameTableManager.Instance.Rows<EventTreasureTable>().Any(chest => own.CanOpen(chest));
    }

    extension(WebManager web)
    {
        /// <summary>Opens a chest.</summary>
        /// <param name="type">Its place in the table, from 0.</param>
        public void RequestEventTreasure(short type, Action<RSCallBackData>? callback) => web.SendEvent<RSEventTreasurePacketBody>(
            LimitedEvent.TREASURE, "treasure/gacha", new RQEventTreasurePacketBody { type = type }, callback);
    }
}
