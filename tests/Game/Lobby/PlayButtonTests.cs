using Game.Tests.Town;

namespace Game.Tests.Lobby;

/// <summary>What the button says that leads to the next stage.</summary>
public sealed class PlayButtonTests : TownWindowTest
{
    [Theory]
    [InlineData(54, "Play 55")]
    // The road begins anew, and nobody should think that all is lost.
    [InlineData(100, "Hard 1")]
    public void TellsWhereItLeads(int won, string text)
    {
        for (short i = 1; i <= won; i++)
            UserManager.Instance.SetClearStage(new StageClearInfo { mIndex = (short)(GameTables.FIRST_STAGE + i - 1), mGrade = 3 });
        UserManager.Instance.SetBestStageIndex(StageModeType.Normal, (short)(GameTables.FIRST_STAGE + won - 1));
        Open(floors: 3, steps: 0);
        Assert.Equal(text, UIWindowLobby.mInst!.mBestStageLabel.Text);
    }
}
