using Game.Puzzle.Collectors;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Board;

// What happens when there is no move, and when a hint shows that there is one.
public sealed partial class PuzzleBoard
{
    public bool IsNeedRegenLevel() => CurrentSuggest != null && !CurrentSuggest.IsPossibleRandomMatch(true);

    public void RequestRegenLevel() => CurrentPuzzleStage?.StartRegenLevel();

    /// <summary>Draws the colours of the board anew.</summary>
    /// <param name="isBooster">Does so even when there are moves.</param>
    /// <param name="operationEffect">A skill effect for every redrawn tile; 0 for none.</param>
    public void OnStartRegenLevel(Action? onComplete, bool isBooster, int operationEffect)
    {
        OnStopRegenLevel();
        levelRegenCoroutine = Run(RegenLevelRoutine(onComplete, operationEffect, isBooster));
    }

    /// <summary>Resolves what the new colours happen to match, or waits for the player again.</summary>
    public void OnEndRegenLevel()
    {
        if (!HandleDetectMatches())
            CurrentSuggest?.OnEndRegenLevel();
    }

    public IEnumerator<Wait> RegenLevelRoutine(Action? onComplete, int operationEffect, bool isBooster)
    {
        yield return Wait.For(Run(PuzzleYieldInstruction.WaitWhileApplyGravitySync(this, null)));
        using (Hold(PBCondiType.Rearranging))
        {
            int replaceEventBlockCount = IsValidCollectEvent() ? new EventBlockCollector(this).Collect(true).Count : 0;
            bool isRegenCompleted = false;
            _ = new WaitWhileLevelRegen(this, (isCompleted, redrawn) =>
            {
                isRegenCompleted = isCompleted;
                if (operationEffect > 0)
                    ShowRegenEffects(redrawn, operationEffect);
            }, isBooster);
            if (isRegenCompleted)
            {
                yield return Wait.For(Run(PlaySpawnAnimRoutine(0)));
                ReplaceCollectEvent(replaceEventBlockCount);
            }
        }
        levelRegenCoroutine = null;
        onComplete?.Invoke();
    }

    public void OnSuggestedMatch(Dictionary<Tile, BlockAnchor> suggestedMatch)
    {
        if (suggestedMatch.Count > 0)
        {
            foreach ((Tile tile, BlockAnchor direction) in suggestedMatch)
                tile.GetAvailableTile()?.PlayAnimation(BlockAnimType.SuggestedMatch, direction);
            UIEvent.SendExpression(ExpressionAni.SUGGEST);
        }
        CurrentPuzzleStage?.SuggestedMatch();
    }

    private static void ShowRegenEffects(List<Tile> redrawn, int operationEffect)
    {
        foreach (Tile tile in redrawn)
        {
            if (tile.GetTile() != null && EffectManager.Instance.CreateSkillEffectPrefab(operationEffect, null) is { } effect)
                effect.WorldPosition = tile.Node.WorldPosition;
        }
    }
}
