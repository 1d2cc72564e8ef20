/*
 * Keeps one flag per cell, row first; PuzzleBackground writes them through the indexer, and
 * TileGridMesh reads them through IsSolid, even one step outside.
 */
using System.Runtime.InteropServices;

namespace Game.Puzzle.Floor;

/// <summary>Which cells belong to a board.</summary>
public sealed class TileGrid
{
    private readonly bool[,] m_Grid;

    public TileGrid(int tilesX, int tilesY, bool fill)
    {
        m_TilesX = tilesX;
        m_TilesY = tilesY;
        m_Grid = new bool[tilesY, tilesX];
        // A two-dimensional array is one block of memory, so a single span covers it; its first
        // element exists only if both sizes are above 0.
        if (fill)
            MemoryMarshal.CreateSpan(ref m_Grid[0, 0], m_Grid.Length).Fill(true);
    }

    public int m_TilesX { get; }
    public int m_TilesY { get; }

    /// <summary>
    /// Throws outside the grid, unlike IsSolid.
    /// </summary>
    public bool this[int row, int column]
    {
        get => m_Grid[row, column];
        set => m_Grid[row, column] = value;
    }

    /// <summary>False also outside the grid.</summary>
    public bool IsSolid(int row, int column) =>
        (uint)row < (uint)m_TilesY && (uint)column < (uint)m_TilesX && m_Grid[row, column];
}
