namespace Shared.Rows;

/// <summary>Spins of the wheel that play turns.</summary>
public sealed class EventRouletteTable : EventRouletteBase;
