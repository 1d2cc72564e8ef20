using System.Numerics;
using Game.Puzzle.Pieces;
using Game.Tables.Rows;


namespace Scenes;

/// <summary>All pieces on top, alive; below, each of their movements frame by frame.</summary>
public sealed class PieceScene : VisualScene
{
    private const float CELL = 110.5f;
    private const int FRAMES = 8;

    private static readonly string[] Pieces =
    [
        "piece_blue", "piece_green", "piece_orange", "piece_purple", "piece_red", "piece_yellow", "piece_brown", "piece_white",
        "piece_black", "colour_changer", "special_horizontal", "special_vertical", "special_small_bomb", "special_middle_bomb",
        "special_missile", "special_rainbow", "special_large_bomb", "parcel", "crate", "wall_row", "wall_column", "goal_item",
        "ice", "chain", "bubble", "jelly", "balloon_red", "padlock_blue", "rug_green", "butterfly",
    ];

    private static readonly (string Piece, string State)[] Strips =
    [
        ("piece_red", "Spawn"), ("piece_blue", "Landing"), ("piece_green", "LandingLeft"), ("piece_yellow", "NudgeRight"),
        ("piece_purple", "SuggestedTop"), ("special_horizontal", "Explosion"), ("special_small_bomb", "Explosion"),
        ("special_rainbow", "ExplosionReady"), ("special_missile", "Explosion Guided_UR"), ("parcel", "step2"), ("piece_orange", "Kill"),
    ];

    private readonly List<Tile> alive = [];

    protected override void Build(Node root)
    {
        Picture ground = new Node("ground", root).Add<Picture>();
        ground.Plain = true;
        ground.Size = new Vector2(1440, 2520);
        ground.Tint = Color.Parse("#3c4a7c");
        for (int i = 0; i < Pieces.Length; i++)
        {
            if (Put(Pieces[i], (i % FRAMES - 3.5f) * CELL, 860 - i / FRAMES * CELL) is { } tile)
                alive.Add(tile);
        }
        for (int row = 0; row < Strips.Length; row++)
        {
            for (int i = 0; i < FRAMES; i++)
            {
                if (Put(Strips[row].Piece, (i - 3.5f) * CELL * 1.15f, 360 - row * CELL * 1.13f) is not { Animator: { } animator })
                    continue;
                animator.Play(Strips[row].State, i / (FRAMES - 1f));
                animator.Enabled = false;
            }
        }
    }

    public override IEnumerable<SceneStep> Steps()
    {
        Animator animator = alive[0].Animator!;
        Node body = animator.Node.Find("body")!;
        yield return Do("land", () => Play(BlockAnimType.Landing));
        yield return Check("a piece lands", () => animator.State == "Landing");
        yield return Check("and stands straight again", () => animator.Time >= 1 && body.Scale == Vector2.One);
        yield return Do("refuse", () => Play(BlockAnimType.Nudge, BlockAnchor.Left));
        yield return Check("a refused piece shivers towards where it wanted to go", () => animator.State == "NudgeLeft");
        yield return Wait(0.5f);
        yield return Do("reset", () => Play(BlockAnimType.Reset));
    }

    private void Play(BlockAnimType movement, BlockAnchor direction = BlockAnchor.Bottom)
    {
        foreach (Tile tile in alive)
            tile.PlayAnimation(movement, direction);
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
        if (piece == "piece_black")
            node.Get<TileTextRenderer>(Search.BelowWithHidden)!.InitShield(node.Get<SpriteRenderer>(Search.Below), 3, addOrder: false, maxShield: 0);
        tile.Animator = node.Get<Animator>(Search.BelowWithHidden);
        return tile;
    }
}
