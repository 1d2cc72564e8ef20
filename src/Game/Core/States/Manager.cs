namespace Game.Core.States;

/// <summary>A single instance that follows the program's moments; each does nothing until overridden.</summary>
public abstract class Manager<T> : Singleton<T>, IManager where T : Manager<T>, new()
{
    protected ListenerList? eventListener;

    public virtual void Update() { }
    public virtual void OnGUI() { }
    public virtual void OnSceneLoaded() { }
    public virtual void OnSceneLoadedAdditively() { }
    public virtual void OnSceneUnloaded() { }
    public virtual void OnPaused() { }
    public virtual void OnResumed() { }
    public virtual void OnQuitting() { }
    public virtual void OnDestroyed() { }

    public virtual void AddListener(IListener listener) { }
    public virtual void AddListenerToFront(IListener listener) { }
    public virtual void RemoveListener(IListener listener) { }
    public virtual void RemoveAllListeners() { }
    public virtual bool ExistListener(IListener listener) => false;
}
