using Game.Puzzle.Board;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Matches;

/// <summary>
/// The match colours of a board at one moment. Six detectors ask for each cell some twenty times,
/// so the tiles are asked once and the detectors work on the plain colours.
/// </summary>
internal sealed class MatchScan
{
    private BlockColor[] colors = [];
    private int[] takenIn = [];
    private int round;

    public PuzzleBoard Board { get; private set; } = null!;
    public int Width { get; private set; }
    public int Height { get; private set; }

    public void Read(PuzzleBoard from)
    {
        Board = from;
        Width = from.CurrentLevel?.width ?? 0;
        Height = from.CurrentLevel?.height ?? 0;
        int count = Width * Height;
        if (colors.Length < count)
        {
            colors = new BlockColor[count];
            takenIn = new int[count];
        }
        List<Tile?>? center = from.GetLayer(TileLayer.Center);
        for (int i = 0; i < count; i++)
            colors[i] = center != null && i < center.Count ? center[i].GetMatchBlockColor() : BlockColor.None;
    }

    /// <summary>Frees all tiles: each detector may take every tile once.</summary>
    public void StartDetector() => round++;

    /// <summary>The colour of a cell that can still join a match; else None.</summary>
    public BlockColor Free(int x, int y)
    {
        if ((uint)x >= (uint)Width || (uint)y >= (uint)Height)
            return BlockColor.None;
        int cell = x + y * Width;
        return takenIn[cell] == round ? BlockColor.None : colors[cell];
    }

    public Tile? Take(int x, int y)
    {
        takenIn[x + y * Width] = round;
        return Board.GetCenterTile(x, y);
    }
}
