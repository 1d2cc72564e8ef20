namespace Tests.Game.Net;

/// <summary>A game whose player has signed in to a server that says what the test wants.</summary>
public abstract class ServerTest : AppTest
{
    protected const long PLAYER = 7;
    protected const string SESSION = "s1";

    private protected readonly FakeServer server;

    /// <summary>How each request ended: its code, and whether it was granted.</summary>
    protected readonly List<string> ends = [];

    protected static WebManager Web => WebManager.Instance;

    protected ServerTest()
    {
        GameSceneManager.Instance.Initialize();
        for (IEnumerator<Wait> steps = GameTableManager.Instance.LoadResourcesTables(); steps.MoveNext();)
        {
        }
        server = new FakeServer();
        UserManager.Instance.Initialize();
        Web.RequestServerInfoURL(GameConfiguration.HOME, _ => { });
        app.Step(5);
        UserManager.Instance.SetUserkey(PLAYER);
        UserManager.Instance.SetSessionId(SESSION);
        UserManager.Instance.SetServerTime(1_000_000);
    }

    protected void Note(RSCallBackData end) => ends.Add($"{end.code} {end.success}");

    protected static T? Open<T>() where T : UIBaseWindow => UIManager.Instance.FindUIWindow<T>(active: true);

    /// <summary>Puts rows in place of a packaged table.</summary>
    protected void Use<T>(string file, string rows)
    {
        app.Assets.Mount(new AssetTexts { [$"tables/{file}"] = rows });
        GameTableManager.Instance.AddTable<T>(file);
    }
}
