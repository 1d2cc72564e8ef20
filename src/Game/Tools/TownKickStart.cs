namespace Game.Tools;

/// <summary>Shows the lobby at once, without a player or a server behind it.</summary>
public sealed class TownKickStart : Component
{
    private const short MANY_STARS = 99;

    public int mFloors = 3;

    /// <summary>Repairs of the top floor.</summary>
    public int mSteps = 4;

    protected override void OnStart()
    {
        LoadedGame.LoadTables();
        LocailManager.Instance.LoadFont();
        Fill(mFloors, mSteps);
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Heart, GameTableManager.Instance.ContentsConf?.heartMax ?? 0);
        UIManager.Instance.OpenModalWindow<UIWindowLobbyBG>();
        UIManager.Instance.OpenModalWindow<UIWindowLobby>();
    }

    /// <summary>Gives the present town so many floors, with the furniture that they have at first.</summary>
    public static void Fill(int floors, int steps)
    {
        LobbyBGManager town = LobbyBGManager.Instance;
        TutorialManager.Instance.IsOff = true;
        // More floors than furnitures are given stand on those that are sold.
        int[] themes = [.. town.ImagineThemes.Union(GameTableManager.Instance.Rows<FloorTable>().Select(row => row.index)).Take(floors)];
        town.SetFloors(themes, Math.Min(steps, town.mMaxStep), [.. town.ImagineThemes.Union(themes)], [], []);
        town.SetStar(MANY_STARS, isReserve: false);
    }
}
