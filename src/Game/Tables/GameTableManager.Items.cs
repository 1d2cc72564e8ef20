namespace Game.Tables;

// Items and draws.
public sealed partial class GameTableManager
{
    public void LoadItemTable()
    {
        Load(TableGroup.Items);
        ItemTableWrapping();
        GachaTableWrapping();
    }
}
