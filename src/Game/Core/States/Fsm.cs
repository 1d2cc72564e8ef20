namespace Game.Core.States;

/// <summary>Switches states late in a frame: the old one is left before the next is entered.</summary>
public class Fsm
{
    protected FsmState? currentState;
    protected FsmState? nextState;

    /// <summary>Whether a change is pending.</summary>
    public bool ExitState { get; private set; }

    public virtual void Update()
    {
        if (!ExitState && nextState == null)
            currentState?.Update();
    }

    public virtual void LateUpdate()
    {
        if (ExitState)
        {
            // Only then forgotten: a state may name the one that follows while it is being left.
            currentState?.OnExit();
            currentState = null;
            ExitState = false;
        }
        if (nextState != null)
        {
            currentState = nextState;
            nextState = null;
            currentState.OnEnter();
        }
    }

    public virtual void OnPaused()
    {
        if (!ExitState)
            currentState?.OnPause();
    }

    public virtual void OnResumed()
    {
        if (!ExitState)
            currentState?.OnResume();
    }

    /// <summary>Names the state that follows, or none. The last one named before the late step counts.</summary>
    public virtual void ChangeState(FsmState? newState)
    {
        nextState = newState;
        ExitState = true;
    }

    public virtual void OnDestroyed()
    {
        currentState = null;
        nextState = null;
    }

    public virtual void OnSceneUnloaded() { }
    public virtual void OnQuitting() { }

    public bool IsNullState() => currentState == null && nextState == null;
}
