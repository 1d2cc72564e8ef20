namespace Game.Core.States;

/// <summary>The moments of the program that a manager may follow.</summary>
public interface IManager
{
    void Update();
    void OnGUI();
    void OnSceneLoaded();
    void OnSceneLoadedAdditively();
    void OnSceneUnloaded();
    void OnPaused();
    void OnResumed();
    void OnQuitting();
    void OnDestroyed();
}
