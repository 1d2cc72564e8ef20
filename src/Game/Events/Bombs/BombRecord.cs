using static Shared.Packets.BombCells;

namespace Game.Events.Bombs;

/// <summary>How many missiles the player has launched, how many strongboxes they have opened, and what he asks there.</summary>
public static class BombRecord
{
    private const string ICON = "icon_event_bomb_01";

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

        /// <param name="count">Missiles that are left.</param>
        /// <param name="buy">Strongboxes that were opened.</param>
        public void SetBombEventReward(long id, int count, int buy)
        {
            user.GetEventData(id)?.SetFirst(MISSILES, count);
            user.GetEventData(id)?.SetFirst(OPENED, buy);
        }
    }

    extension(UIUtils)
    {
        /// <summary>Warns of the missiles that were launched in this stage. True when there is a question to be answered.</summary>
        public static bool BombCheck(StageModeType mode, Action<DialogButtonClickType>? callBack)
        {
            if (mode == StageModeType.Raid || UserManager.Instance.IsOpenedEvent(LimitedEvent.BOMB) == 0 || Bombs.Found < 1)
                return false;
            UIWindowDialogStageEventCacel.Open(
                GameTableManager.GetText(1019017), GameTableManager.GetText(1019016), ICON, Bombs.Found, callBack);
            return true;
        }
    }

    extension(WebManager web)
    {
        /// <summary>Opens the next strongbox.</summary>
        public void RequestEventBomb(Action<RSCallBackData>? callback) => web.Send<RSEventBombPacketBody>(
            "api/event/bomb/gacha", new PacketBody(), reply => EventRequests.Take(reply.received), callback);
    }
}
