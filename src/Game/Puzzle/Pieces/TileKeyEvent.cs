using Game.Puzzle.Board;

namespace Game.Puzzle.Pieces;

/// <summary>Lets a piece's clips time its effects and shakes.</summary>
public sealed class TileKeyEvent : Component
{
    private Tile? mTile;

    protected override void OnCreated() => mTile = Node.Get<Tile>(Search.Above);

    public void OnCameraShakeEvent(int index) => PuzzleCamera.DOCameraShake(index);

    public void OnPlayEffectEvent(int fxIndex) => PlayEffect(fxIndex);

    public void OnAttackEffectEvent() => PlayEffect(mTile?.TileData.attackFX ?? 0);

    public void OnDamageEffectEvent() => PlayEffect(mTile == null ? 0 : PuzzleBlockExtension.GetDamageFX(mTile.TileData, 0));

    public void OnExplosionEffectEvent()
    {
        if (mTile?.Board != null)
            mTile.ShowExplosionFx();
    }

    public void PlayEffect([RefersTo<EffectTable>] int fxIndex)
    {
        if (fxIndex > 0 && mTile?.Board is { } board)
            board.PlayTileEffect(fxIndex, mTile.Position, autoKill: true, soundPlay: true, animEvent: true);
    }
}
