namespace Game.Events.Run;

/// <summary>New stages lead past flags, and each flag pays.</summary>
internal sealed class Run() : EventKind(LimitedEvent.RUN);
