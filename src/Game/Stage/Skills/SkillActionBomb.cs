using Game.Puzzle.Board;
using Game.Puzzle.Boosters;

namespace Game.Stage.Skills;

/// <summary>Blows up the surroundings of some places.</summary>
public sealed class SkillActionBomb : SkillAction
{
    private List<int> mInputTileArray = [];

    protected override void InitOperationData() => mInputTileArray = mSkill.Table.targetMainType switch
    {
        SkillTargetType.InputLoc or SkillTargetType.PastLoc => SkillManager.Instance.GetInputTileIndex(),
        SkillTargetType.RandomBlock => GetRandomTileIndex(),
        SkillTargetType.MinBlock => ShowAll(GetMinMaxTileIndex(isMax: false)),
        SkillTargetType.MaxBlock => ShowAll(GetMinMaxTileIndex(isMax: true)),
        _ => [],
    };

    protected override void OnOperationCallback()
    {
        if (GetCurrentPuzzleBoard() is not { } board)
        {
            EndUse();
            return;
        }
        if (mInputTileArray.Count == 0)
            mInputTileArray = GetRandomTileIndex();
        BombBooster booster = new();
        booster.SetResolveData(board, mInputTileArray, mSkill.Table.GetBombRange(mSkill.mLevel), GetDamageEffectIndex());
        TargetingDisplay(booster.mExplosionTiles, () =>
        {
            PlayDamageEffectSounde();
            booster.Resolve(board, mSkill.Table.GetActionValue(mSkill.mLevel), EndUse);
        });
    }

    /// <summary>Lets the skill show itself at all of these places, as if the player had chosen them.</summary>
    private static List<int> ShowAll(List<int> cells)
    {
        SkillManager manager = SkillManager.Instance;
        PuzzleBoard? board = GetCurrentPuzzleBoard();
        foreach (int cell in cells)
        {
            if (board?.GetTopLayerTile(cell % board.CurrentLevel.width, cell / board.CurrentLevel.width) is { } tile)
                manager.AddInputData(tile);
        }
        return manager.GetInputTileIndex();
    }
}
