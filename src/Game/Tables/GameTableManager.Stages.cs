namespace Game.Tables;

// Stages of all modes.
public sealed partial class GameTableManager
{
    public void LoadStageTable()
    {
        Load(TableGroup.Stages);
        StageTableWrapping();
        NormalMaxStageSchedualeWrapping();
    }

    /// <summary>The highest normal stage that is open now.</summary>
    public int GetMaxStageIndex() => GetMaxStageIndex(ServerTime);
}
