namespace Game.Tables;

// The shop. What a player can buy now is worked out beside its window.
public sealed partial class GameTableManager
{
    public void LoadShopTable() => Load(TableGroup.Shop);
}
