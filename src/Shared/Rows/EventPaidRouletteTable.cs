namespace Shared.Rows;

/// <summary>Spins of the wheel that is paid for.</summary>
public sealed class EventPaidRouletteTable : EventRouletteBase;
