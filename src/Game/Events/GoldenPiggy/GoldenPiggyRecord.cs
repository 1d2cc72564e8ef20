namespace Game.Events.GoldenPiggy;

/// <summary>How full the player's piggy is.</summary>
public static class GoldenPiggyRecord
{
    extension(EventData? own)
    {
        /// <summary>Wins that fell into it.</summary>
        internal int PiggyWins => (int)own.GetEventValue(0, 0);

        /// <summary>How many piggies are left to buy.</summary>
        internal long PiggiesLeft => own.GetEventValue(0, 1);
    }

    extension(UserManager user)
    {
        public bool ShowGoldenPiggyBadge(EventMasterData master, EventData own) => own.PiggyWins >= master.param2;
        public bool IsGoldenPiggyEvntActive(EventMasterData master) => user.GetEventData(master.id).PiggiesLeft > 0;

        public void SetGoldenPiggyReward(long id)
        {
            EventData? record = user.GetEventData(id);
            record.SetEventDataValue(0, 1, record.PiggiesLeft - 1);
        }
    }
}
