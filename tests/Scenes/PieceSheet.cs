/*
 * Lays out a sheet of puzzle pieces for the scenes that derive from it. Build puts the entries of
 * Pieces in rows at the top and adds them to alive, whose tiles the steps then animate. Below, it
 * makes one row per entry of Strips, in which copies of a piece are frozen at successive moments
 * of one state. Put creates a single piece from its prefab for both parts.
 */
using Game.Puzzle.Pieces;

namespace Scenes;

/// <summary>Pieces on top, alive; below, their movements frame by frame.</summary>
public abstract class PieceSheet : VisualScene
{
    private const float CELL = 110.5f;
    private const int FRAMES = 8;

    /// <summary>
    /// Holds the tiles in the order of Pieces, without those whose prefab was not found, so later
    /// indices shift when one is missing.
    /// </summary>
    protected readonly List<Tile> alive = [];

    protected abstract string[] Pieces { get; }

    /// <summary>States of the pieces' animators.</summary>
    protected abstract (string Piece, string State)[] Strips { get; }

    /// <summary>Cells that a piece takes in each direction.</summary>
    protected virtual int PieceSize => 1;

    protected override void Build(Node root)
    {
        Parts.Ground(root, "#3c4a7c");
        // Eight pieces fit in a row at size 1 and four at size 2.
        int across = FRAMES / PieceSize;
        float step = CELL * PieceSize;
        for (int i = 0; i < Pieces.Length; i++)
        {
            // Columns are centred around 0: at size 1 the first lies at -3.5 * 110.5 = -386.75.
            // Larger pieces start half a cell lower for each extra cell, so their upper edges stay
            // level.
            if (Put(Pieces[i], (i % across - (across - 1) / 2f) * step, 860 - (PieceSize - 1) * CELL / 2 - i / across * step) is { } tile)
                alive.Add(tile);
        }
        for (int row = 0; row < Strips.Length; row++)
        {
            for (int i = 0; i < across; i++)
            {
                if (Put(Strips[row].Piece, (i - (across - 1) / 2f) * step * 1.15f, 360 - (PieceSize - 1) * CELL / 2 - row * step * 1.13f)
                    is not { Animator: { } animator })
                    continue;
                // Spreads the copies evenly from start to end: with four across they stand at 0,
                // 1/3, 2/3 and 1. The float divisor keeps this from being an integer division.
                animator.Play(Strips[row].State, i / (across - 1f));
                // Switched off after Play, so the copy stays at the moment that was just set.
                animator.Enabled = false;
            }
        }
    }

    private Tile? Put(string piece, float x, float y)
    {
        Node? node = App.Assets.Load<Template>($"tiles/prefabs/{piece}.prefab")?.Create(Root);
        if (node == null)
            return null;
        node.Position = new Vector2(x, y);
        foreach (SpriteRenderer sprite in node.GetAll<SpriteRenderer>(Search.BelowWithHidden))
            sprite.Layer = Layer.Middle;
        Tile tile = node.Get<Tile>()!;
        if (node.Get<TileTextRenderer>(Search.BelowWithHidden) is { } count && (PieceSize > 1 || piece == "piece_black"))
            count.InitShield(node.Get<SpriteRenderer>(Search.Below), 3, addOrder: false, maxShield: 0);
        tile.Animator = node.Get<Animator>(Search.BelowWithHidden);
        return tile;
    }
}
