namespace Game.Tables;

// Items and draws, as the player finds them now.
public sealed partial class GameTableManager
{
    public void LoadItemTable()
    {
        Load(TableGroup.Items);
        ItemTableWrapping();
        GachaTableWrapping();
    }

    /// <summary>The lots of a draw with the chances that hold now.</summary>
    public List<GachaTable>? GetCharacterGachaGroup(int group)
    {
        UserManager user = UserManager.Instance;
        EventMasterData? luck = user.IsOpenedEvent(LimitedEvent.PROBUP) > 0 ? user.GetEventMasterData(LimitedEvent.PROBUP) : null;
        return GetCharacterGachaGroup(group, ServerTime, luck);
    }

    /// <summary>Whether a draw can still bring a helper who is new or not yet at his highest level.</summary>
    public bool IsGachaAble(int type) => GetGachaGroup(type)?.Exists(row => FindNullableData<CharacterTable>(row.itemId) is { } helper
        && (UserManager.Instance.GetInventoryItem(ItemType.Character, row.itemId) is not Character owned || owned.mLevel < helper.upgrade)) == true;
}
