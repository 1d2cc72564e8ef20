namespace Game.Characters;

/// <summary>What draws can bring this player now. By themselves the tables know neither him nor his events.</summary>
public static class DrawTables
{
    extension(GameTableManager tables)
    {
        /// <summary>The lots of a draw with the chances that hold now.</summary>
        public List<GachaTable>? GetCharacterGachaGroup(int group)
        {
            UserManager user = UserManager.Instance;
            return tables.GetCharacterGachaGroup(
                group, tables.ServerTime, user.IsOpenedEvent(LimitedEvent.PROBUP) > 0 ? user.GetEventMasterData(LimitedEvent.PROBUP) : null);
        }

        /// <summary>Whether a draw can still bring a helper who is new or not yet at his highest level.</summary>
        public bool IsGachaAble(int type) => tables.GetGachaGroup(type)?.Exists(row =>
            tables.FindNullableData<CharacterTable>(row.itemId) is { } helper
            && InventoryManager.Instance.GetCharacterLevel(row.itemId) < helper.upgrade) == true;
    }
}
