using Game.Puzzle.Board;

namespace Game.Effects;

/// <summary>The same for the clips of skills, whose unused events carry the number 0.</summary>
public sealed class SkillAniEvent : Component
{
    public void CreateEffect(int index)
    {
        if (index > 0)
            EffectAniEvent.CreateAt(Node, index);
    }

    public void PlaySound(int index)
    {
        if (index > 0)
            SoundManager.Instance.PlaySound(index);
    }

    public void OnCameraShakeEvent(int index) => PuzzleCamera.DOCameraShake(index);
}
