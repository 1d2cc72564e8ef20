using Desktop;
using Game.Tests.Stage;
using Server;

namespace Game.Tests.Account;

/// <summary>The road that every player goes, through the real windows and over the real wire.</summary>
public sealed class MainRoadTests : IDisposable
{
    private readonly World world = new(new WorldOptions { Content = Engine.Contents.ContentFolder.Find(), Log = _ => { } });
    private readonly string folder = Directory.CreateTempSubdirectory("road-").FullName;

    [Fact]
    public void ANewcomerIsAskedNothingAndFoundAgain()
    {
        using (Visit first = Start("fern"))
        {
            first.WaitFor(() => StageGame.Open<UIWindowLogin>() != null && UIWindowLoading.IsEnded(), "the title");
            first.Click(StageGame.Open<UIWindowLogin>()!, "play");
            first.WaitFor(() => first.Question != null, "the lobby");
        }
        using (Visit second = Start("fern"))
        {
            second.WaitFor(() => second.Question != null, "the lobby");
            Assert.False(second.WasAsked);
        }
    }

    public void Dispose()
    {
        world.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private Visit Start(string player) => new(world, Path.Combine(folder, player));

    /// <summary>A player sits down to play.</summary>
    private sealed class Visit : IDisposable
    {
        private readonly App app = App.Headless();
        private readonly List<string> log = [];

        public Visit(World world, string folder)
        {
            app.LogSink = (_, line) => log.Add(line);
            (app.Storage.Persistent, app.Storage.Cache) = (folder, folder);
            app.Http.Route(GameConfiguration.HOME, new WorldTransport(world));
            GameSceneManager.Instance.Initialize();
            app.On(Phase.End, () => WasAsked |= StageGame.Open<UIWindowLogin>() != null);
            GameSceneManager.Instance.ChangeScene(GameSceneType.StartScene);
        }

        /// <summary>Whether the title came up.</summary>
        public bool WasAsked { get; private set; }

        /// <summary>What the lobby asks.</summary>
        public UIWindowDialogCommon? Question =>
            GameSceneManager.Instance.GetCurSceneType() == GameSceneType.LobbyScene && UIWindowLoading.IsEnded()
                ? StageGame.Open<UIWindowDialogCommon>()
                : null;

        public void Click(UIBaseWindow window, string node) =>
            Assert.True(Touch.Click(window.Node.FindChildRecursively(node)!), $"{node} of {window.Node.Name} is out of reach");

        public void WaitFor(Func<bool> done, string what) => Assert.True(app.StepUntil(done, 60),
            $"{what}: {GameSceneManager.Instance.GetCurSceneType()}, {UIManager.Instance.GetTopUI()?.Node.Name}\n{string.Join('\n', log.TakeLast(20))}");

        public void Dispose() => app.Dispose();
    }
}
