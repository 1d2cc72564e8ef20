/*
 * Spends the moves left after a win by turning one randomly drawn colour block into a special
 * block for each, then sets off the special blocks until none is left that takes a hit, and opens
 * the result popup. The coroutine sets Awarding itself, which closes the input and keeps
 * AwardSpecialBlocks from starting a second run. Whether the player has skipped is asked anew at
 * each step, so a skip halfway drops the waits from there on.
 */
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Board;

// The end of a won stage: every move left becomes a special block, and all of them go off.
public sealed partial class PuzzleBoard
{
    private const float SHORTEST_PAUSE = 0.03f;
    private const float CLOSING_PAUSE = 0.75f;
    private const float SHORTEST_CLOSING_PAUSE = 0.2f;

    public void AwardSpecialBlocks()
    {
        if (!CurrentlyAwarding())
            Run(AwardSpecialBlocksAsync());
    }

    public IEnumerator<Wait> AwardSpecialBlocksAsync()
    {
        if (CurrentPuzzleStage is not { } stage)
            yield break;
        AudioInfo? sound = SoundManager.Instance.PlaySound(SoundManager.mAwardBgmSound);
        AddPBCondition(PBCondiType.Awarding);
        CurrentPuzzleScreen()?.ShowAwardSpecialSkipBtn(true);

        List<Tile> candidates = CollectAwardCandidates();
        AwardedExplodeDelayTime = AwardPause(Math.Min(stage.CurrentLimit, candidates.Count));
        // Ends when the moves or the candidates run out, whichever comes first; ConvertMove lowers
        // the limit by one each turn.
        for (int converted = 0; stage.CurrentLimit > 0 && DrawCandidate(candidates) is { } tile; converted++)
        {
            ConvertMove(stage, tile, converted + 1);
            // The pause is 1/4 s for the first block, 1/8 s for the fifth, and stays at 0.03 s
            // once 30 have been converted.
            if (!CurrentlyAwardSkipCheck())
                yield return Wait.Seconds(AwardPause(converted));
        }

        List<Tile> stubborn = [];
        // Searched afresh each turn, because explosions and falls change which special blocks are
        // on the board and where.
        while (FindAwardSpecial(stubborn) is { } special)
        {
            int hitsBefore = hitsGiven;
            if (CurrentlyAwardSkipCheck())
            {
                ExplodeTile(isHandleMatches: false, special);
                // This path has no yield, so after a skip the remaining blocks go off without a
                // frame between them.
                ApplyGravitySync();
            }
            else
            {
                yield return Wait.For(Run(ExplodeTileRoutine(isHandleMatches: false, special, 1, isBooster: false)));
                yield return Wait.For(Run(ApplyGravityWaitAsync(isPerformMove: false, 0)));
            }
            // A block whose explosion gave no hit would be found again each time, and the loop
            // would not end.
            if (hitsGiven == hitsBefore)
                stubborn.Add(special);
        }

        if (!CurrentlyAwardSkipCheck())
        {
            float waited = 0;
            yield return Wait.For(Run(PuzzleYieldInstruction.WaitWhileApplyGravitySync(this, seconds => waited = seconds)));
            // Time already spent waiting counts: after 0.5 s another 0.25 s follows, and from 0.55
            // s on the minimum of 0.2 s holds.
            yield return Wait.Seconds(Math.Max(CLOSING_PAUSE - waited, SHORTEST_CLOSING_PAUSE));
        }
        SoundManager.Instance.StopSound(sound);
        stage.OpenResultPopup(StageEndData.WON, null);
    }

    /// <summary>Shorter from one to the next, so that many moves take hardly longer than a few.</summary>
    private static float AwardPause(int count) => Math.Max(1f / (count + 4), SHORTEST_PAUSE);

    private List<Tile> CollectAwardCandidates()
    {
        List<Tile> candidates = [];
        foreach (Tile? tile in CenterLayer)
        {
            if (tile.GetAvailableTile() is ColorBlock block && block.IsMatchable() && block.IsMoveable())
                candidates.Add(block);
        }
        return candidates;
    }

    private Tile? DrawCandidate(List<Tile> candidates)
    {
        while (candidates.Count > 0)
        {
            // Blocks destroyed since the list was made are passed over and another is drawn; null
            // means that none is left.
            Tile tile = App.Rng.Take(candidates);
            if (!tile.IsBlockDestroyed())
                return tile;
        }
        return null;
    }

    private void ConvertMove(IPuzzleStage stage, Tile tile, int turn)
    {
        int x = tile.mX, y = tile.mY;
        tile.Destroy(isExplosion: false, isScore: false);
        int score = stage.UpdateBonusScore(turn);
        // If the draw yields 0, no special block appears, but the move is still used up below, so
        // the loop keeps coming closer to its end.
        int block = GameTableManager.Instance.SystemConf?.awardSpecialBlocks.GetRandomItem() ?? 0;
        if (block != 0 && CreateTileFromIndex(x, y, block, group: 0, usePool: true, playSpawn: true) is { } special)
            UIEvent.SendStageScore(score, special.Node.WorldPosition, special.TileData.scoreColor);
        stage.SetLimit(stage.CurrentLimit - 1);
    }

    /// <summary>The first special block that can still be set off; one that took no hit never will.</summary>
    private Tile? FindAwardSpecial(List<Tile> stubborn)
    {
        foreach (Tile? tile in CenterLayer)
        {
            if (tile.IsAvailableSpecialBlock() && !stubborn.Contains(tile!))
                return tile;
        }
        return null;
    }
}
