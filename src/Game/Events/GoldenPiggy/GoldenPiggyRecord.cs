using static Shared.Packets.GoldenPiggyCells;

namespace Game.Events.GoldenPiggy;

/// <summary>How full the player's piggy is.</summary>
public static class GoldenPiggyRecord
{
    extension(EventData? own)
    {
        /// <summary>Wins that fell into it.</summary>
        internal int PiggyWins => (int)own.GetEventValue(CELLS, WINS);

        /// <summary>How many piggies are left to buy.</summary>
        internal long PiggiesLeft => own.GetEventValue(CELLS, LEFT);
    }

    extension(UserManager user)
    {
        public bool ShowGoldenPiggyBadge(EventMasterData master, EventData own) => own.PiggyWins >= master.param2;
        public bool IsGoldenPiggyEvntActive(EventMasterData master) => user.GetEventData(master.id).PiggiesLeft > 0;

        public void SetGoldenPiggyReward(long id)
        {
            EventData? record = user.GetEventData(id);
            record.SetEventDataValue(CELLS, LEFT, record.PiggiesLeft - 1);
        }
    }
}
