namespace Game.UI.Parts;

/// <summary>Marks a button that leads to a window. Without the window there is no button.</summary>
public sealed class UIWindowDoor : Component
{
    /// <summary>The window's class.</summary>
    public string mWindow = "";

    public bool IsOpen => mWindow == "" || UIManager.HasWindow(mWindow);

    protected override void OnCreated()
    {
        if (!IsOpen)
            Node.Active = false;
    }
}
