using Game.Puzzle.Board;

namespace Game.Effects;

/// <summary>Lets animation clips start effects, sounds and shakes.</summary>
public sealed class EffectAniEvent : Component
{
    public void CreateEffect(int index) => CreateAt(Node, index);
    public void PlaySound(int index) => SoundManager.Instance.PlaySound(index);
    public void OnCameraShakeEvent(int index) => PuzzleCamera.DOCameraShake(index);

    /// <summary>An effect that would never end by itself isn't shown at all.</summary>
    internal static void CreateAt(Node place, int index)
    {
        if (EffectManager.Instance.GetPoolOrInstanceObject(index) is not { } effect)
            return;
        if (effect.Get<AutoKillEffect>() == null)
            effect.ReturnOrDestroy();
        else
            effect.WorldPosition = place.WorldPosition;
    }
}
