namespace Game.Events.Wake;

/// <summary>Star guests charge the batteries of an alarm clock that snores.</summary>
internal sealed class Wake() : EventKind(LimitedEvent.WAKE);
