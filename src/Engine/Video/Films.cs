namespace Engine.Video;

/// <summary>The films that play now. Until a decoder is opened, they pass unseen but in their own time.</summary>
public sealed class Films : IDisposable
{
    private readonly App app = App.Current;
    private readonly List<VideoPlayer> players = [];

    public Films()
    {
        app.Paused.Add(Halt);
        app.Resumed.Add(Halt);
        app.On(Phase.Pump, Pump);
        app.OnNextDue(() =>
        {
            if (players.Exists(player => !player.Paused))
                app.SetDue(Clock.Ui);
        });
    }

    public IVideoDecoder? Decoder { get; set; }

    /// <summary>Whether a film is on that won't run faster when the frames of the game do.</summary>
    public bool KeepsRealTime => Decoder != null && players.Count > 0;

    /// <summary>Seconds that a film takes which nobody sees.</summary>
    public float UnseenLength { get; set; } = 10;

    /// <summary>Makes films visible. This costs nothing until the first one is played.</summary>
    public void Open() => Decoder ??= new VlcDecoder(app);

    public void Dispose()
    {
        Decoder?.Dispose();
        Decoder = null;
    }

    internal static bool IsOnline(string address) =>
        address.StartsWith("http://", StringComparison.OrdinalIgnoreCase)
        || address.StartsWith("https://", StringComparison.OrdinalIgnoreCase);

    internal IFilm Start(VideoPlayer player)
    {
        players.Add(player);
        if (player.Clip is { } clip)
            return Decoder?.Open(clip) ?? new UnseenFilm(app, UnseenLength);
        string address = player.Address;
        return Decoder?.Open(address) ?? new UnseenFilm(app, IsOnline(address) || File.Exists(address) ? UnseenLength : null);
    }

    internal void Remove(VideoPlayer player) => players.Remove(player);

    private void Halt()
    {
        foreach (VideoPlayer player in players)
            player.Halt();
    }

    private void Pump()
    {
        // The end of one film may start or stop others.
        for (int i = players.Count - 1; i >= 0; i--)
        {
            if (i < players.Count)
                players[i].Pump();
        }
    }
}
