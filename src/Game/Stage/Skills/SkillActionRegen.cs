using Game.Puzzle.Boosters;

namespace Game.Stage.Skills;

/// <summary>Mixes the whole board.</summary>
public sealed class SkillActionRegen : SkillAction
{
    protected override void InitOperationData() { }

    protected override void OnOperationCallback()
    {
        if (GetCurrentPuzzleBoard() is not { } board)
        {
            EndUse();
            return;
        }
        PlayDamageEffectSounde();
        new RegenBooster().Resolve(board, GetDamageEffectIndex(), EndUse);
    }
}
