namespace Game.UI.Messages;

/// <summary>The listeners of one event. The class itself says which event it is.</summary>
public abstract class UIEventObjectBase
{
    internal Signal<IEvent?> Listeners { get; } = new();
}
