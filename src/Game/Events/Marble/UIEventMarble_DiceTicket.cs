namespace Game.Events.Marble;

/// <summary>Dice for rainbows that were used.</summary>
public sealed class UIEventMarble_DiceTicket : UIEventTicket
{
    [TextId] protected override int ExplainText => 1019089;
}
