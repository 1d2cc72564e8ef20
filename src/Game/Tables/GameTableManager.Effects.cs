namespace Game.Tables;

// Effects and shakes.
public sealed partial class GameTableManager
{
    /// <summary>Effects to make ready for the lobby.</summary>
    public readonly List<int> mPreLobbyLoading = [];

    /// <summary>Effects to make ready for a stage.</summary>
    public readonly List<int> mPreStageLoading = [];

    public void LoadEffectTable()
    {
        Load(TableGroup.Effects);
        EffectTableWrapping();
    }

    public void EffectTableWrapping()
    {
        mPreLobbyLoading.Clear();
        mPreStageLoading.Clear();
        foreach (EffectTable row in Rows<EffectTable>())
        {
            if (row.fe >= 1)
                mPreLobbyLoading.Add(row.index);
            if (row.be >= 1)
                mPreStageLoading.Add(row.index);
        }
    }
}
