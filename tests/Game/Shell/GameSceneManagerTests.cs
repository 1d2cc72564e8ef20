using Tests.Game.UI;

namespace Tests.Game.Shell;

public sealed class GameSceneManagerTests : WindowTest
{
    private readonly GameSceneManager scenes;
    private readonly SlowScene lobby = new(GameSceneType.LobbyScene);
    private readonly SlowScene stage = new(GameSceneType.StageScene);

    public GameSceneManagerTests()
    {
        scenes = GameSceneManager.Instance;
        scenes.AddScene(lobby);
        scenes.AddScene(stage);
    }

    [Fact]
    public void ChangesFollowOneAnotherAndTheLastWishHolds()
    {
        scenes.ChangeScene(GameSceneType.StageScene);
        scenes.ChangeScene(GameSceneType.LobbyScene);
        scenes.ChangeScene(GameSceneType.LobbyScene);
        scenes.ChangeScene(GameSceneType.PatchScene);
        app.Step(40);

        Assert.Equal(["in", "there", "out"], stage.Log);
        Assert.Equal(["in", "there"], lobby.Log);
        Assert.Equal(GameSceneType.LobbyScene, scenes.GetCurSceneType());

        scenes.ChangeScene(GameSceneType.LobbyScene, force: true);
        app.Step(40);
        Assert.Equal(["in", "there", "out", "in", "there"], lobby.Log);
    }

    [Fact]
    public async Task MessagesFromAnyThreadWaitUntilTheSceneIsThere()
    {
        scenes.ChangeScene(GameSceneType.StageScene);
        await Task.Run(() => Parallel.For(0, 100, i => scenes.PostMessage(new ChangeStage(i))));
        app.Bind();
        app.Step(2);
        Assert.Equal(["in"], stage.Log);

        app.Step(40);
        Assert.Equal(100, stage.Log.Count(line => line == "told"));
    }

    [Fact]
    public void NothingLeadsOutOfTheEndOfAScene()
    {
        Assert.False(scenes.SendMessage(new ErrorConnect(1)));
        scenes.ChangeScene(GameSceneType.StageScene);
        app.Step(40);

        Assert.True(scenes.SendMessage(new ChangePlayState(PlayStateType.Pause)));
        Assert.Equal(PlayStateType.Pause, scenes.CurPlayState);
        scenes.CurPlayState = PlayStateType.End;
        Assert.True(scenes.SendMessage(new ChangePlayState(PlayStateType.Resume)));
        Assert.Equal(PlayStateType.End, scenes.CurPlayState);
    }

    /// <summary>Takes some frames to load, and every <see cref="ChangeStage"/>.</summary>
    private sealed class SlowScene(GameSceneType type) : GameScene(type)
    {
        public List<string> Log { get; } = [];

        public override IEnumerator<Wait> LoadSceneBegin()
        {
            Log.Add("in");
            for (int i = 0; i < 5; i++)
                yield return Wait.Frame;
        }

        public override IEnumerator<Wait> LoadSceneComplete()
        {
            yield return Wait.For(StartCoroutine(base.LoadSceneComplete()));
            Log.Add("there");
        }

        public override IEnumerator<Wait> ExitScene()
        {
            Log.Add("out");
            return base.ExitScene();
        }

        public override bool OnMessage(IMessage msg)
        {
            if (msg is ChangeStage)
                Log.Add("told");
            return msg is ChangeStage;
        }
    }
}
