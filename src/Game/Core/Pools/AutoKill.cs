namespace Game.Core.Pools;

/// <summary>
/// Gives its object back, or destroys it, once it has been shown for some seconds. It is one delayed call and
/// no per-frame step, so that a game without a picture can leap over the effects that still fade.
/// </summary>
public abstract class AutoKill : Component
{
    private const string CALL = "life";

    private double since;
    private float before;

    /// <summary>Seconds for which it has been shown, without the time in which it was halted.</summary>
    protected float Elapsed => IsRunning ? before + (float)(App.Now(Node.NearestClock) - since) : before;
    protected bool IsRunning { get; private set; }

    protected void Begin(float seconds)
    {
        before = 0;
        GoOn(seconds);
    }

    /// <summary>Counts on towards a length that may be a new one.</summary>
    protected void GoOn(float seconds)
    {
        before = Elapsed;
        since = App.Now(Node.NearestClock);
        IsRunning = true;
        After(Math.Max(0, seconds - before), Node.ReturnOrDestroy, CALL, Node.NearestClock);
    }

    protected void Halt()
    {
        before = Elapsed;
        IsRunning = false;
        CallOff(CALL);
    }

    protected override void OnHidden() => Halt();
}
