namespace Game.Events.Roulette;

/// <summary>A spin for hearts that were used.</summary>
public sealed class UIScrollItem_EventRouletteTicket : UIEventTicket
{
    [TextId] protected override int ExplainText => 4803107;
}
