namespace Game.Core.Pools;

/// <summary>The lifetime that the effect table gives to an effect.</summary>
public sealed class AutoKillPooled : AutoKill
{
    public float elapsedTime => Elapsed;

    /// <summary>Seconds from being shown to going back.</summary>
    public float time
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (IsRunning)
                GoOn(value);
        }
    } = 2;

    /// <summary>While false, the time stands still.</summary>
    public bool onUpdate
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (!value)
                Halt();
            else if (Node.ActiveInTree)
                GoOn(time);
        }
    } = true;

    protected override void OnShown()
    {
        if (onUpdate)
            Begin(time);
    }
}
