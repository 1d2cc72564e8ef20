namespace Game.Player;

/// <summary>The tables as they stand for this player now. By themselves they know neither him nor his events.</summary>
public static class PlayerTables
{
    private static UserManager User => UserManager.Instance;

    extension(GameTableManager tables)
    {
        /// <summary>The lots of a draw with the chances that hold now.</summary>
        public List<GachaTable>? GetCharacterGachaGroup(int group) => tables.GetCharacterGachaGroup(
            group, tables.ServerTime, User.IsOpenedEvent(LimitedEvent.PROBUP) > 0 ? User.GetEventMasterData(LimitedEvent.PROBUP) : null);

        /// <summary>Whether a draw can still bring a helper who is new or not yet at his highest level.</summary>
        public bool IsGachaAble(int type) => tables.GetGachaGroup(type)?.Exists(row =>
            tables.FindNullableData<CharacterTable>(row.itemId) is { } helper
            && InventoryManager.Instance.GetCharacterLevel(row.itemId) < helper.upgrade) == true;

        /// <summary>The step of the pass that the player's medals lead to next.</summary>
        public int GetPlayPassNextLevelIndex() =>
            tables.GetPlayPassNextLevelIndex(ServerClock.Time.Month, User.GetPlayPassTotalMedalCount());

        /// <summary>The pieces of the running season's picture.</summary>
        public Dictionary<int, EventSeasonPieceTable> GetEventSeasonPieceTable()
        {
            tables.TellSeason();
            return tables.mEventSeasonPieceTable;
        }

        public int GetEventSeasonFirstPieceIndex()
        {
            tables.TellSeason();
            return tables.mEventSeasonFirstPieceIndex;
        }

        private void TellSeason()
        {
            if (User.GetEventMasterData(LimitedEvent.SEASON) is { } season)
                tables.WrappingEventSeasonPieceTable(season.param1);
        }
    }
}
