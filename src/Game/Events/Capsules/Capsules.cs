namespace Game.Events.Capsules;

/// <summary>Skills turn the knob of a machine with six capsules a day.</summary>
internal sealed class Capsules() : EventKind(LimitedEvent.CAPSULE);
