namespace Game.Stage;

/// <summary>
/// The windows that make a running stage stand still. The stage goes on when the last of them has closed, so
/// neither a dialog above another nor a forgotten one can start it too early or keep it for ever.
/// </summary>
public sealed class StagePause : Singleton<StagePause>
{
    private readonly List<object> holds = [];

    public bool Any => holds.Count > 0;

    /// <summary>Raised when the first window came and when the last one went.</summary>
    public Signal Changed { get; } = new();

    /// <summary>Lasts until it is disposed of.</summary>
    public IDisposable Hold()
    {
        var hold = new PauseHold(this);
        holds.Add(hold);
        if (holds.Count == 1)
            Changed.Raise();
        return hold;
    }

    private sealed class PauseHold(StagePause pause) : IDisposable
    {
        public void Dispose()
        {
            if (pause.holds.Remove(this) && !pause.Any)
                pause.Changed.Raise();
        }
    }
}
