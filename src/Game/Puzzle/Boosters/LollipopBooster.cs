using Game.Puzzle.Board;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Boosters;

/// <summary>Explodes one piece.</summary>
public class LollipopBooster : Booster
{
    public override void Resolve(PuzzleBoard board, Tile? tileObject) => board.ExplodeTile(isHandleMatches: false, tileObject);
}
