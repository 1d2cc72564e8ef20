using Game.Puzzle.Board;
using Game.Puzzle.Goals;

namespace Game.Puzzle.Pieces.Obstacles;

/// <summary>
/// A wall on the lower edge of its cell, or on the right one. It never moves and matches nothing; one hit breaks it.
/// </summary>
public sealed class PartitionBlock : Tile
{
    public override bool IsPartition() => true;
    public override bool IsMoveable() => false;
    public override bool IsMatchable() => false;
    public override bool IsExistUpperTile(bool checkLockTransformBlock) => false;
    public override Tile? GetExistUpperTile(bool isHigher, bool checkLockTransformBlock) => null;

    /// <summary>Drawn among the pieces, whichever edge it stands on.</summary>
    public override int GetLayerSortingOrder() => PuzzleBlockExtension.GetLayerSortingOrder(TileLayer.Center);

    public override List<Tile> Explode(bool isHandleMatches) => [this];

    public override IEnumerator<Wait> Explode(bool isHandleMatches, List<Tile> explodeTiles)
    {
        yield return Wait.Frame;
    }

    public override bool ExplodeDamage(int hitCount, bool isBooster) => true;
    public override void UpdateGameState(GameState state) => state.GoalCollectCount(BlockID, BaseID);

    public override void SetPosition(Vector2 position)
    {
        float half = Board.GetTileSize() / 2;
        base.SetPosition(position + (LayerType == TileLayer.Row ? new Vector2(0, -half) : new Vector2(half, 0)));
    }

    public override void AttachMatchEffect(Node effectObject) { }
    public override void ShowMatchingFx(float duration) { }
    public override void ShowBoosterFx(float duration) { }
    public override void ExplodeLocked() { }
    public override void ExplodeUnlocked() { }
    public override void PlaySpawn(bool isShowFX, bool isPlayAnim) { }
    public override void SetDamageEffect(int index) { }
    public override void DamageEffectShow() { }
}
