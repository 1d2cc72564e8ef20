namespace Desktop;

/// <summary>
/// Plays a stage unseen, on a thread of its own, while the game loads. Code is slow the first time that it runs,
/// and the player's first matches would stumble over that.
/// </summary>
internal static class Rehearsal
{
    private const float SECONDS = 25;

    public static void Start()
    {
        // Where few can work at once, it would only delay the loading.
        if (Environment.ProcessorCount > 2)
            new Thread(Play) { IsBackground = true, Name = "rehearsal" }.Start();
    }

    private static void Play()
    {
        using App app = new(seed: 1) { LogSink = (_, _) => { } };
        GameSceneManager.Instance.Initialize();
        Node tools = new("tools", app.Root) { Kept = true };
        tools.Add<AutoPlayer>();
        tools.Add<PuzzleKickStart>().stageId = GameTables.FIRST_STAGE;
        app.StepFor(SECONDS);
    }
}
