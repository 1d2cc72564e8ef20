using static Shared.Packets.MagicPotCells;

namespace Game.Events.MagicPot;

/// <summary>What the player has for the magic pot, and what he asks there.</summary>
public static class MagicPotRecord
{
    /// <summary>How many pieces each step takes.</summary>
    internal static int[] Needed => GameTableManager.Instance.ContentsConf?.eMagicpotRequire ?? [];

    extension(EventData? own)
    {
        internal int Spoonfuls => (short)own.GetEventValue(SPOONFULS, 0);
        internal int PiecesCleared => (int)own.GetEventValue(TODAY, PIECES);

        /// <summary>Steps that were paid out today.</summary>
        internal int StepsDone => (short)own.GetEventValue(TODAY, STEPS);
        internal int AdvertsSeen => (short)own.GetEventValue(TODAY, ADVERTS);
        internal int AdvertsLeft => Math.Max(0, MOST_ADVERTS - own.AdvertsSeen);
        internal bool IsStepDone => own.StepsDone < Needed.Length && own.PiecesCleared >= Needed[own.StepsDone];
    }

    extension(UserManager user)
    {
        /// <summary>Whether a step pays, or something can be brewed.</summary>
        public bool ShowMagicpotBadge(EventData own) => own.IsStepDone
            || (own.Spoonfuls > 0 && GameTableManager.Instance.Rows<EventMagicpotTable>().Any(pot => own.Spoonfuls >= pot.gachaPrice));
    }

    extension(WebManager web)
    {
        /// <summary>Fills the ladle.</summary>
        /// <param name="type">As <see cref="RQEventMagicpotAddPacketBody.type"/>.</param>
        /// <param name="no">How many of the kind there are today with this one.</param>
        public void RequestEventMagicpotAdd(short type, short no, Action<RSCallBackData>? callback) => web.SendEvent<RSEventMagicpotGetPacketBody>(
            LimitedEvent.MAGICPOT, "magicpot/get", new RQEventMagicpotAddPacketBody { type = type, no = no }, callback);

        /// <summary>Brews something. What it is shows up before the goods.</summary>
        public void RequestEventMagicpotGacha(short type, Action<RSCallBackData>? callback) => web.SendEventDraw<RSEventMagicpotGacahPacketBody>(
            LimitedEvent.MAGICPOT, "magicpot/gacha", new RQEventMagicpotGacahPacketBody { type = type }, callback);
    }
}
