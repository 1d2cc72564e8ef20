namespace Tests.Game.Stage;

public class ReplayTests
{
    private const short STAGE = 10012;
    private const int PLAYS = 7;

    /// <summary>Later plays find their pools and caches filled, so whatever becomes more with each of them is never let go.</summary>
    [Fact]
    public void NothingIsLeftOfEarlierPlays()
    {
        using StageGame game = new(seed: 3, STAGE);
        List<Dictionary<Type, int>> counts = [];
        for (int play = 0; play < PLAYS; play++)
        {
            game.PlayUntil(() => StageGame.Stage.HasResult, "the result");
            game.PlayUntil(() => !StageGame.Stage.HasResult && StageGame.IsPlaying, "the stage after it");
            StageGame.Stage.RestartGame();
            game.WaitFor(() => StageGame.IsPlaying, "the same once more");
            GameSceneManager.Instance.GamePlayEnd();
            game.WaitFor(() => GameSceneManager.Instance.GetCurSceneType() == GameSceneType.LobbyScene, "the way out");
            StageGame.Stage.LastSelectedStage = STAGE;
            GameSceneManager.Instance.ChangeScene(GameSceneType.StageScene, StageScene.Data(StageGame.Stage));
            game.WaitFor(() => StageGame.IsPlaying, "the way back");
            counts.Add(Census.From(game.App));
        }

        var growing = counts[^1].Keys.Where(type => Enumerable.Range(2, PLAYS - 2)
            .All(play => counts[play].GetValueOrDefault(type) > counts[play - 1].GetValueOrDefault(type)));
        Assert.Empty(growing);
        Assert.InRange(counts[^1].Values.Sum(), 0, 1.01 * counts[2].Values.Sum());
        Assert.Empty(game.Errors);
    }
}
