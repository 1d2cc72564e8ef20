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
    public int GetMaxStageIndex() => GetMaxStageIndex(UserManager.Instance.GetCurrentServerTimeLong());

    /// <summary>The stage at a place of the running challenge, 0 when there is none.</summary>
    public int GetChallengeStageIndex(int index) => GetChallengeStageIndex(UserManager.Instance.mChallengeIdx, index);
}
