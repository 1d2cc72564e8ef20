namespace Game.UI;

/// <summary>A window on the screen.</summary>
public abstract class UIBaseWindow : Component
{
    public virtual void OnEndOpenAni() { }
    public virtual void InActive() => Node.SetActiveSelf(false);
}
