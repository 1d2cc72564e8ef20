namespace Game.Puzzle.Board;

/// <summary>The pools of the effects that a board needs all the time. They follow the board that is being played.</summary>
public sealed class FxPools : Component
{
    public const int BlockWDraggingFx = 119000;
    public const int BlockHDraggingFx = 119001;
    public const int RainbowTrailFx = 119504;
    public const int RainbowMatchFx = 119505;
    public const int BlockHintFx = 119002;
    public const int BlockMatchingLocked = EffectManager.EFFECT_MATCHING_LOCKED;
    public const int BlockExplosionLocked = 119035;
    public const int BlockExplosionDark = EffectManager.EFFECT_EXPLOSION_DARK;

    private const int BURST = 2;

    private static readonly int[] Pooled =
    [
        RainbowTrailFx, RainbowMatchFx, BlockWDraggingFx, BlockHDraggingFx,
        BlockHintFx, BlockMatchingLocked, BlockExplosionLocked, BlockExplosionDark,
    ];

    public void InitializePools()
    {
        foreach (int effect in Pooled)
            EffectManager.Instance.AddPool(effect, Node);
        // Bursts come by the dozen in a single frame, so their copies are made beforehand.
        foreach (BlockData row in GameTableManager.Instance.Rows<BlockData>())
        {
            if (row.type is BlockType.Normal or BlockType.Special or BlockType.Rainbow)
                EffectManager.Instance.AddPool(PuzzleBlockExtension.GetExplodeFX(row, BURST), Node);
        }
    }

    public void OnSyncPosition(PuzzleBoard currentBoard) => Node.WorldPosition = currentBoard.Node.WorldPosition;
    public Node GetFxRoot() => Node;
}
