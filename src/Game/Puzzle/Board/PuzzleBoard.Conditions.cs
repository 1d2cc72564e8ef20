namespace Game.Puzzle.Board;

// What the board is busy with. Conditions are the only way in which its routines keep out of each other's way.
public sealed partial class PuzzleBoard
{
    internal const PBCondiType SETTLING = PBCondiType.Rearranging | PBCondiType.ApplyGravity | PBCondiType.MatchDetected
        | PBCondiType.TileExploed | PBCondiType.TileSwapping;

    private const PBCondiType CLOSES_INPUT = SETTLING | PBCondiType.Awarding;

    public const PBCondiType handlessPBConditions =
        PBCondiType.Rearranging | PBCondiType.ApplyGravity | PBCondiType.TileExploed | PBCondiType.TileSwapping;

    private readonly Dictionary<PBCondiType, int> currentPBConditionARC = [];
    private PBCondiType currentPBCondition;

    /// <summary>Counts the loads, so that a hold from before one can't let go of a condition taken after it.</summary>
    private int loadCount;

    /// <summary>True when any of the conditions is set.</summary>
    public bool HasPBCondition(PBCondiType condition) => (currentPBCondition & condition) != 0;

    public void AddPBCondition(PBCondiType condition) => currentPBCondition |= condition;
    public void RemovePBCondition(PBCondiType condition) => currentPBCondition &= ~condition;

    /// <summary>Keeps a counted condition until the result is disposed of.</summary>
    public BoardHold Hold(PBCondiType condition) => new(this, condition, loadCount);

    /// <summary>Better take a <see cref="Hold"/>, which can't be forgotten.</summary>
    public void AddPBConditionARC(PBCondiType condition)
    {
        AddPBCondition(condition);
        currentPBConditionARC[condition] = currentPBConditionARC.GetValueOrDefault(condition) + 1;
    }

    /// <summary>Lets go once; true when nobody else holds the condition.</summary>
    public bool RemovePBConditionARC(PBCondiType condition)
    {
        int count = currentPBConditionARC.GetValueOrDefault(condition);
        if (count > 1)
        {
            currentPBConditionARC[condition] = count - 1;
            return !HasPBCondition(condition);
        }
        currentPBConditionARC[condition] = 0;
        RemovePBCondition(condition);
        return true;
    }

    public bool IsLevelRegening() => levelRegenCoroutine != null;
    public bool CurrentlyRearranging() => HasPBCondition(PBCondiType.Rearranging);
    public bool CurrentlyMatchDetected() => HasPBCondition(PBCondiType.MatchDetected);
    public bool CurrentlyAwarding() => HasPBCondition(PBCondiType.Awarding);
    public bool CurrentlyTlieMoving() => HasPBCondition(PBCondiType.TileMoving);
    public bool CurrentlyAwardSkipCheck() => HasPBCondition(PBCondiType.AwardSkiped);
    public bool CurrentlyAwardingSkiped() => CurrentlyAwarding() && CurrentlyAwardSkipCheck();
    public bool CurrentlyMatching() => tileMatchingSeqs.Count > 0;

    /// <summary>Whether the player may move.</summary>
    public bool CurrentlyHandleInput() =>
        !HasPBCondition(CLOSES_INPUT) && CurrentPuzzleStage != null && CurrentPuzzleGrid != null
        && !CurrentlyMatching() && !CurrentPuzzleGrid.IsExistRearrangingTile();

    internal void Release(PBCondiType condition, int load)
    {
        if (load == loadCount)
            RemovePBConditionARC(condition);
    }

    private void ResetConditions()
    {
        loadCount++;
        currentPBCondition = PBCondiType.Idle;
        currentPBConditionARC.Clear();
    }
}
