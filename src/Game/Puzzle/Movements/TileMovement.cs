using Game.Puzzle.Pieces;

namespace Game.Puzzle.Movements;

/// <summary>A way that a piece goes by itself. Each calls back once, on arrival.</summary>
public abstract class TileMovement : Component
{
    private const int ORDER_IN_FLIGHT = 200;

    protected Tile? Tile => Node.Get<Tile>();

    /// <summary>Lifts a flying piece above the board.</summary>
    protected void Rise()
    {
        foreach (SpriteRenderer sprite in Tile?.Sprites ?? [])
            sprite.Order = ORDER_IN_FLIGHT;
    }
}
