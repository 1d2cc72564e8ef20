using System.Numerics;
using Game.Puzzle.Board;

namespace Dev;

/// <summary>How our tools speak of a board: by its columns and rows, from 0.</summary>
internal static class BoardPlaces
{
    extension(PuzzleBoard board)
    {
        public Vector2 Cell(int x, int y) => board.GetTilePos(x, y) ?? throw new UsageException($"The board has no cell {x},{y}.");

        /// <summary>Lays a piece where another lay.</summary>
        public void Put(int x, int y, int block)
        {
            board.GetCenterTile(x, y)?.Destroy(isExplosion: false, isScore: false);
            board.CreateTileFromIndex(x, y, block, playSpawn: false);
        }
    }
}
