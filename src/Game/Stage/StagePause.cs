namespace Game.Stage;

/// <summary>
/// The windows that make a running stage stand still. The stage goes on when the last of them has closed, so
/// neither a dialog above another nor a forgotten one can start it too early or keep it for ever.
/// </summary>
public sealed class StagePause : Holds
{
    public static StagePause Instance => App.Current.Service<StagePause>();
}
