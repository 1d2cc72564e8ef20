namespace Game.Passes;

/// <summary>The calendar of gifts, as a sign beside the tower.</summary>
internal sealed class DaysGifts() : EventKind(LimitedEvent.ATTENDANCE, name: 4800721);
