using Tests.Game.Town;

namespace Tests.Game.Lobby;

/// <summary>What the buttons say that lead to the next stage.</summary>
public sealed class PlayButtonTests : TownWindowTest
{
    private const int ALL = int.MaxValue;

    [Theory]
    [InlineData(54, "Play 55")]
    [InlineData(ALL, "Step 1", "Hard 1")]
    public void TellWhereTheyLead(int won, params string[] texts)
    {
        won = Math.Min(won, MainRoad.Length);
        for (short i = 1; i <= won; i++)
            UserManager.Instance.SetClearStage(new StageClearInfo { mIndex = (short)(GameTables.FIRST_STAGE + i - 1), mGrade = 3 });
        UserManager.Instance.SetBestStageIndex(StageModeType.Normal, (short)(GameTables.FIRST_STAGE + won - 1));
        Open(floors: 3, steps: 0);
        UIWindowLobby lobby = UIWindowLobby.mInst!;
        Label[] labels = [lobby.mBestStageLabel, lobby.mChallengeStageLabel, lobby.mHardStageLabel];
        Assert.Equal(texts, labels.Where(label => label.Node.ActiveInTree).Select(label => label.Text));
        // Without a town behind it, no season is about to end.
        Assert.False(lobby.mSeason.ActiveInTree);
    }
}
