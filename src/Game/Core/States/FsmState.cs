namespace Game.Core.States;

/// <summary>One state of a scene or skill: it is entered once and left once.</summary>
public abstract class FsmState
{
    private bool isEnter;

    public bool isSuspended { get; set; }
    public virtual bool IsEnter => isEnter;

    public virtual Type GetRTTI() => GetType();

    /// <summary>False when the state is entered already.</summary>
    public virtual bool OnEnter()
    {
        if (isEnter)
            return false;
        isEnter = true;
        return true;
    }

    /// <summary>False when the state was not entered.</summary>
    public virtual bool OnExit()
    {
        if (!isEnter)
            return false;
        isEnter = false;
        return true;
    }

    public virtual void OnOverride() => isSuspended = true;
    public virtual void OnPause() => isSuspended = true;
    public virtual void OnResume() => isSuspended = false;
    public virtual bool Update() => true;
}
