namespace Game.Puzzle.Pieces;

/// <summary>
/// The looks of a piece that changes its colour. The template has a hidden child for each colour, and a body that
/// takes over the pictures of the one to show.
/// </summary>
internal sealed class ColorLooks
{
    private readonly record struct BlockColorData(BlockData blockData, string[] sprites, Vector2[] positions);

    private readonly Dictionary<BlockColor, BlockColorData> looks = [];
    private readonly SpriteRenderer[] body = [];

    /// <param name="rowOf">The row that a colour behaves like; a colour without one has no look.</param>
    public ColorLooks(Tile tile, IEnumerable<BlockColor> colors, Func<BlockColor, BlockData?> rowOf)
    {
        string resource = tile.TileData.resource;
        foreach (BlockColor color in colors)
        {
            if (rowOf(color) is not { } row || tile.Node.FindDeep($"{resource}_{color.ToString().ToLowerInvariant()}") is not { } child)
                continue;
            List<SpriteRenderer> sprites = child.GetAll<SpriteRenderer>(Search.BelowWithHidden);
            looks[color] = new BlockColorData(
                row, [.. sprites.Select(sprite => sprite.Image)], [.. sprites.Select(sprite => sprite.Node.Position)]);
            child.Active = false;
        }
        if (tile.Node.FindDeep($"{resource}_main") is not { } main)
            return;
        tile.Animator = main.Get<Animator>(Search.BelowWithHidden) ?? tile.Animator;
        body = [.. main.GetAll<SpriteRenderer>(Search.BelowWithHidden)];
        main.Active = true;
    }

    public BlockData? RowOf(BlockColor color) => looks.TryGetValue(color, out BlockColorData look) ? look.blockData : null;

    public void Show(BlockColor color)
    {
        if (!looks.TryGetValue(color, out BlockColorData look) || look.sprites.Length != body.Length)
            return;
        for (int i = 0; i < body.Length; i++)
        {
            body[i].Image = look.sprites[i];
            body[i].Node.Position = look.positions[i];
        }
    }
}
