namespace Game.Events;

/// <summary>The window of an event.</summary>
public abstract class UIEventBasePopup : UIClosableWindow
{
    /// <param name="eventdata">Null while the player hasn't done anything in the event.</param>
    public virtual void SetEventData(EventMasterData masterData, EventData? eventdata) { }

    /// <summary>Closes, and lets the lobby look for what still waits.</summary>
    public override void OnClose()
    {
        UIEvent.Invoke<EventBadgeRefresh>();
        Close();
    }

    public override bool IsKeyEscapeExcute() => true;
}
