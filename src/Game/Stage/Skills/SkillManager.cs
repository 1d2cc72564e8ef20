/*
 * Holds the helper's skill and the hammer's for the running stage, together with the cells picked
 * as their targets. CreateSkills sets up a play in a fixed order: clear the old skills, make the
 * helper's, restore or fill its charge, then make the hammer's. Later calls to use or charge a
 * skill are passed on to it and do nothing when there is none. The picks are shared with the input
 * window and the bomb rule, which read them from here, and clearing the skills empties them too.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Boosters;
using Game.Puzzle.Pieces;
using Game.Puzzle.Targets;
using Game.Tools;

namespace Game.Stage.Skills;

/// <summary>The skills that can be used in the running stage, and what they are aimed at.</summary>
public sealed class SkillManager : Singleton<SkillManager>
{
    private const int HAMMER = (int)GoodsType.ItemToyHammer;

    /// <summary>
    /// Picks in the order they were made. GetSkillInputData hands out this very list, not a copy,
    /// so its readers see later changes.
    /// </summary>
    private readonly List<EventSkillData> mBlockData = [];

    /// <summary>Of the helper who came along.</summary>
    public Skill? CurrentCharSkill
    {
        get;
        private set
        {
            field = value;
            // The referee gets the charge with each assignment, and null when the skill goes. It
            // is the referee of the Stage set at that moment, so another stage has to be set
            // before its skill is made.
            Stage.Referee.Skill = value?.Charge;
        }
    }

    /// <summary>Of the hammer.</summary>
    public Skill? ItemSkill { get; private set; }

    /// <summary>Whether a hammer was paid for in an interrupted stage and never came down. The next one is free.</summary>
    public bool IsHammerPaid
    {
        get;
        private set
        {
            field = value;
            // Raised on each assignment, even when the value stays the same.
            UIEvent.Invoke<EventSkillItemRefresh>();
        }
    }

    /// <summary>Whose board the skills act on: the player's, unless another runs one.</summary>
    public ISkillStage Stage
    {
        // While no other stage is set, the player's is looked up afresh on each read.
        get => field ?? PuzzleStageManager.Instance;
        set;
    }

    /// <summary>Makes the skills for a new play.</summary>
    public void CreateSkills()
    {
        ClearSkill();
        CurrentCharSkill = null;
        if (UserManager.Instance.GetUseSkill() && GetCharacter() is { } character)
            CreateCharacterSkill(character);
        // The saved cooldown needs a skill to go to, so this comes after the helper's skill is
        // made. The full charge at the start is left out for a continued play, as it would
        // overwrite what was just restored.
        LoadCrashCharacterSkillCoolTime();
        if (PuzzleKickStart.IsStartSkillCoolTimeMax() && !CrashPuzzleDataManager.Instance.IsCrashContinueStatus())
            CoolTimeMax();
        CreateSkillItem();
        // Without a record of a continued play the pattern fails and the flag becomes false, which
        // also drops one left from the play before.
        IsHammerPaid = CrashPuzzleDataManager.Instance.Continued is { isHammerPaid: true };
    }

    /// <summary>The hammer comes down.</summary>
    public void UsePaidHammer() => IsHammerPaid = false;

    public void CreateCharacterSkill(Character character)
    {
        CurrentCharSkill = null;
        // A helper at level 0, or one without a row, leaves the stage without a skill.
        if (character.mLevel >= 1 && GameTableManager.GetNullableData<CharacterTable>(character.mIndex) is { } row)
            CreateSkill(row.skill, character.mLevel);
    }

    public void CreateSkill(int skillIndex, int level)
    {
        CurrentCharSkill = GameTableManager.Instance.GetSkillWappingTable(skillIndex) is { } row
            ? new Skill(skillIndex, level, row, isMainSkill: true)
            : null;
        // Started only after the assignment, so that the referee already has the charge and
        // IsMainSkill already knows the skill.
        CurrentCharSkill?.SkillStart();
    }

    /// <summary>The same for a play without a player. Without a helper there is no skill.</summary>
    public void SimulatorCraeteSkill(int charIndex, int level)
    {
        ClearSkill();
        CurrentCharSkill = null;
        // Level 0 is allowed here, unlike in CreateCharacterSkill, and the row's upgrade is the
        // top: with an upgrade of 5, levels 0 to 5 get a skill and 6 gets none.
        if (charIndex != 0 && level >= 0 && GameTableManager.GetNullableData<CharacterTable>(charIndex) is { } row && level <= row.upgrade)
            CreateSkill(row.skill, level);
    }

    /// <summary>The stage is left.</summary>
    public void ClearSkill()
    {
        // The skills are told to clear themselves, but both properties keep pointing at them until
        // new ones are made.
        ClearSkill(CurrentCharSkill);
        ClearSkill(ItemSkill);
        ClearInputData();
    }

    public static void ClearSkill(Skill? skill) => skill?.Clear();

    public void UseSkill() => CurrentCharSkill?.ChangeState(SkillState.Casting);
    public void UseSkillItem() => ItemSkill?.ChangeState(SkillState.Casting);
    /// <summary>
    /// False without a hammer skill, and also while it is in any state but None, so a hammer
    /// already casting can't be started again.
    /// </summary>
    public bool CanSkillItemUse() => ItemSkill is { mCurrentState: SkillState.None };
    public void GetMainSkillStart() => CurrentCharSkill?.ReSkillStart();
    public bool IsUseSkillAbleIs() => CurrentCharSkill?.IsUseSkillAble() == true;
    public bool IsUseSkillCoolTime() => CurrentCharSkill?.IsSkillCoolTimeState() == true;

    /// <summary>A block was destroyed, which may charge a skill.</summary>
    public void OnUpdateConditionSkill(int blockID) => CurrentCharSkill?.OnUpdateCondition(blockID);

    public void CoolTimeMax() => CurrentCharSkill?.MaxCondition();
    public void CoolTimeHalf() => CurrentCharSkill?.HalfCondition();
    public int GetSkillIndex() => CurrentCharSkill?.mSkillIndex ?? 0;
    public bool IsMainSkill(Skill skill) => skill == CurrentCharSkill;
    public static bool IsEffectSkill(Skill skill) => skill.Table.type == SkillType.Efx;

    /// <summary>Whether the helper's skill would find a target now.</summary>
    public bool IsEffectWhenUsingSkill()
    {
        if (CurrentCharSkill is not { } skill)
            return false;
        int[] wanted = skill.TargetIds;
        // Normal among the wanted main types counts as a target without a look at the board. The
        // other listed cases need a board and a piece that can be hit; a subtype that isn't listed
        // counts as effective.
        return skill.Table.targetSubType switch
        {
            SkillTargetSubType.BlockMainType => wanted.Contains((int)BlockType.Normal)
                || CanHitAny(Stage.CurrentPhaseBoard?.CollectTopLayerTilesByTypes(wanted, isAvailableColorCheck: false)),
            SkillTargetSubType.BlockSubType =>
                CanHitAny(Stage.CurrentPhaseBoard?.CollectTopLayerTilesBySubTypes(wanted, isAvailableColorCheck: false)),
            SkillTargetSubType.BaseId => HasTarget(tile => wanted.Any(id =>
                GameTableManager.Instance.GetBlockData(id) is { } row && row.layer == tile.LayerType && row.baseID == tile.BaseID)),
            _ => true,
        };
    }

    public void ClearInputData() => mBlockData.Clear();
    public List<EventSkillData> GetSkillInputData() => mBlockData;
    public int GetInputDataCount() => mBlockData.Count;
    public void AddInputData(EventSkillData pick) => mBlockData.Add(pick);
    public void AddInputData(Tile tile) => AddInputData(new EventSkillData(tile.BlockID, tile.GetCoord(), tile.Node.WorldPosition, tile));
    public bool IsHaveInputData(int tileIndex) => mBlockData.Exists(pick => pick.mTileIndex == tileIndex);
    /// <summary>
    /// The same removal as IsInputCancel, for callers that don't care whether there was a pick.
    /// </summary>
    public void RemoveInputData(int tileIndex) => IsInputCancel(tileIndex);

    /// <summary>Takes a choice back; false when there was none in that cell.</summary>
    public bool IsInputCancel(int tileIndex)
    {
        // Takes out the first pick of that cell only; were a cell added twice, the second would
        // stay.
        int at = mBlockData.FindIndex(pick => pick.mTileIndex == tileIndex);
        if (at >= 0)
            mBlockData.RemoveAt(at);
        return at >= 0;
    }

    /// <summary>
    /// A new list in the order of picking, safe to keep while the picks change. Repeated entries
    /// stay, whereas GetInputColors drops them: two picks of one colour and one of another give two
    /// colours.
    /// </summary>
    public List<int> GetInputTileIndex() => [.. mBlockData.Select(pick => pick.mTileIndex)];
    public List<int> GetInputBlockIndex() => [.. mBlockData.Select(pick => pick.mBlockIndex)];
    public List<BlockColor> GetInputColors() => [.. mBlockData.Select(pick => pick.mTouchObject.GetBlockColor()).Distinct()];

    /// <summary>The helper who comes along into the stage.</summary>
    public static Character? GetCharacter()
    {
        // Asks the player's own stage for its last type and number, even when Stage is set to
        // another.
        PuzzleStageManager stage = PuzzleStageManager.Instance;
        return UserManager.Instance.GetHelper(stage.LastStageType, stage.LastSelectedStage);
    }

    private void CreateSkillItem()
    {
        // A missing item row gives index 0, and when no skill is found for the index the hammer
        // skill is null. The hammer has no levels of its own and is made at level 1.
        int index = GameTableManager.GetNullableData<ItemTable>(HAMMER)?.index ?? 0;
        ItemSkill = GameTableManager.Instance.GetSkillWappingTable(index) is { } row
            ? new Skill(index, level: 1, row, isMainSkill: false)
            : null;
        ItemSkill?.SkillStart();
    }

    private void LoadCrashCharacterSkillCoolTime()
    {
        if (CrashPuzzleDataManager.Instance.Continued is { } record)
            CurrentCharSkill?.SetSkillCurrentCooltime(record.nSkillCoolTime);
    }

    /// <param name="candidates">Those that the skill draws from. What lies below other pieces isn't among them.</param>
    private bool CanHitAny(List<Tile>? candidates) =>
        Stage.CurrentPhaseBoard is { } board && candidates?.Exists(tile => Booster.FindHit(board, tile) != null) == true;

    private bool HasTarget(Func<Tile, bool> isWanted)
    {
        if (Stage.CurrentPhaseBoard is not { } board)
            return false;
        // Counts the layers down from the top and stops at the first match; a layer the board
        // lacks is treated as empty. A slot is resolved to its available tile before it is tested,
        // and the tile must also pass the guide's own target check.
        for (TileLayer layer = TileLayer.Upper; layer >= TileLayer.Lowest; layer--)
        {
            foreach (Tile? slot in board.GetLayer(layer) ?? [])
            {
                if (slot.GetAvailableTile() is { } tile && isWanted(tile) && GuideTargetBase.AvaliaveTargetTile(tile))
                    return true;
            }
        }
        return false;
    }
}
