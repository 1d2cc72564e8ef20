using Game.Puzzle.Pieces;

namespace Game.Puzzle.Matches;

/// <summary>One tile on its way into the centre of a match that makes a special block.</summary>
public sealed class MatchSeq
{
    /// <summary>The last tile of its match: its arrival makes the special block.</summary>
    public bool isLastTile;

    /// <summary>Its match is the last of those being resolved.</summary>
    public bool isLastMatch;

    public int matchX;
    public int matchY;
    public int matchBlock;
    public Tile? matchObject;

    /// <summary>The tile's age. One that was burst on its way may be there again as a new piece.</summary>
    public int age;
}
