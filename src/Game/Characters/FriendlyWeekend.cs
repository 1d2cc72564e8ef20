namespace Game.Characters;

/// <summary>Helpers are drawn for less.</summary>
internal sealed class FriendlyWeekend() : EventKind(LimitedEvent.GACHA, name: 4801601);
