namespace Game.Tables;

// The town, its people and their stories.
public sealed partial class GameTableManager
{
    public void LoadLobbyBGTable()
    {
        Load(TableGroup.Town);
        SetLobbyBGTable();
    }

    public void SetLobbyBGTable()
    {
        WrapTownTables();
        LobbyBGManager.Instance.SetMaxFloor(MaxFloor);
    }

    public void LoadStoryTable()
    {
        Load(TableGroup.Stories);
        StroyWrapping();
    }

    public void LoadOvaTable() => Load(TableGroup.Films);

    public void LoadTutorialTable()
    {
        Load(TableGroup.Tutorials);
        WrappingStageStartTutorial();
    }

    public void LoadGuildTable() => Load(TableGroup.Guilds);
}
