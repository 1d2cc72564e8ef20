namespace Game.UI.Parts;

/// <summary>Marks what is about vibration. Where nothing can vibrate there is no such thing.</summary>
public sealed class UIVibrationDoor : Component
{
    protected override void OnCreated()
    {
        if (!VibrationManager.CanVibrate)
            Node.Active = false;
    }
}
