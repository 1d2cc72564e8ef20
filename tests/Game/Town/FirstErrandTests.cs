/*
 * Plays a new player's first two stages through the real scenes and checks that errand 101 is
 * there afterwards. The test hands over no errands itself, so 101 has to arrive during the visit.
 */
using Game.Tools;
using Tests.Game.Account;

namespace Tests.Game.Town;

/// <summary>A beginner has won no board about which somebody could ask him for anything.</summary>
public sealed class FirstErrandTests : WorldTest
{
    [Fact]
    public void ComesOnTheFirstDayOfAll()
    {
        using Visit visit = new(world, folder);
        visit.GoToLobby();
        new Node("player", visit.App.Root) { Kept = true }.Add<AutoPlayer>();
        visit.EnterStage();
        visit.WaitFor(() => UserManager.Instance.GetClearStage(10002) != null, "two stages are won", seconds: 600);
        // The player is stopped before the result is awaited, so that it doesn't press on into
        // another stage.
        visit.App.First<AutoPlayer>()!.Enabled = false;
        visit.WaitFor(() => PuzzleStageManager.Instance.HasResult && WebManager.Instance.HasAnswers, "the result");
        GameSceneManager.Instance.GamePlayEnd();
        visit.WaitFor(() => visit.Lobby != null && WebManager.Instance.HasAnswers, "the lobby");

        // Errands need a whole floor: with a second one begun, the first counts as whole.
        LobbyBGManager.Instance.SetFloors([90100, 91100], 0, [], [], []);
        LobbyBGManager.Instance.SetSubMissionToday();
        Assert.Equal(101, LobbyBGManager.Instance.GetCurSubMissionId());
    }
}
