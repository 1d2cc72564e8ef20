using Game.Puzzle.Board;
using Game.Puzzle.Boosters;
using Game.Puzzle.Pieces;

namespace Game.Stage.Skills;

/// <summary>A skill that waits for its target: a first tap aims, a second one on the same place fires.</summary>
public abstract class SkillCastingInput : SkillCasting, IBoosterAim
{
    private const int TEXT_NO_TARGET = 1200007;

    private SkillInputBase mSkillInput = null!;
    private UIStageInputLock? mInputLock;

    private static PuzzleBoard? GetCurrentPuzzleBoard() => Stage.CurrentPhaseBoard;

    public override void Init(Skill skill)
    {
        base.Init(skill);
        mSkillInput = SkillInputBase.CreateClass(skill.Table);
    }

    public override bool OnEnter()
    {
        if (!base.OnEnter())
            return false;
        Skills.ClearInputData();
        if (!Stage.IsWatched)
        {
            AimByItself();
            return true;
        }
        mInputLock = UIManager.Instance.OpenModalWindow<UIStageInputLock>();
        mInputLock?.SetData(mSkill.WappingTable, mSkill.mLevel);
        mInputLock?.SetInputMaxCount(1);
        mInputLock?.SetSkilCancelCallback(SkillCancel);
        mInputLock?.SetUseCallback(Fire);
        Stage.OnChangedBoostMode(BoosterModeType.InputMode, this);
        return true;
    }

    /// <summary>The player tapped a tile.</summary>
    public void OnInput(Tile? tile)
    {
        if (tile != null && mInputLock != null && InputDataAvailable(tile) && GetCurrentPuzzleBoard() is { } board)
            mInputLock.SelectPreview(GetExplosionList(board));
    }

    /// <summary>Fires at what was chosen; without a choice, or when the time has just run out, nothing happens.</summary>
    public void Fire()
    {
        if (mInputLock != null && Skills.GetInputDataCount() > 0 && !Stage.Referee.IsLimitOut)
            ChangeSkillActionState();
    }

    /// <summary>Whether walls are targets too.</summary>
    public bool IsPartitionHighlight() => mSkillInput.IsPartitionHighlight(mSkill.mLevel);

    /// <summary>What the skill would hit at the places chosen so far.</summary>
    public List<Tile> GetExplosionList(PuzzleBoard board) => mSkillInput.GetExplosionList(board, mSkill.mLevel);

    /// <summary>Whether the tile is an acceptable target.</summary>
    public virtual bool InputAvaliave(Tile? tile)
    {
        if (tile == null || !mSkillInput.AvailableInput(tile, mSkill.mLevel))
            return false;
        if (mSkill.Table.action == SkillActionType.Replace
            && (GetCurrentPuzzleBoard() is not { } board || (tile.GetBlockType() == BlockType.Normal && !board.IsAvailableColor(tile))))
            return false;
        return !Skills.IsHaveInputData(tile.GetCoord()) && InputBlockDataCheck(tile);
    }

    public override void SkillUse()
    {
        mInputLock?.OnUse();
        mInputLock = null;
        base.SkillUse();
    }

    /// <summary>The player changed his mind. Nothing is spent.</summary>
    public void SkillCancel()
    {
        mInputLock = null;
        Skills.ClearInputData();
        Stage.OnChangedBoostMode(BoosterModeType.InputExit);
        GetCurrentPuzzleBoard()?.CurrentSuggest?.StartSuggestedMatch(1);
        mSkill.ChangeState(SkillState.CoolTime);
    }

    public override bool OnExit()
    {
        // A stage that ends meanwhile takes the question away.
        mInputLock?.OnUse();
        mInputLock = null;
        Stage.OnChangedBoostMode(BoosterModeType.InputExit);
        return base.OnExit();
    }

    protected override void OnRefused() => SkillCancel();

    /// <summary>Aims at a tile instead of the one before. False when it is no target, or the one that it fires at.</summary>
    private bool InputDataAvailable(Tile tile)
    {
        if (InputAvaliave(tile))
        {
            Aim(tile);
            return true;
        }
        if (Skills.IsHaveInputData(tile.GetCoord()))
            ChangeSkillActionState();
        else
            UIWindowToast.Open(GameTableManager.GetText(TEXT_NO_TARGET), 1);
        return false;
    }

    private void Aim(Tile tile)
    {
        Skills.ClearInputData();
        Skills.AddInputData(tile);
    }

    private void AimByItself()
    {
        if (GetCurrentPuzzleBoard() is not { } board || SkillAim.Find(board, this) is not { } target)
        {
            SkillCancel();
            return;
        }
        Aim(target);
        ChangeSkillActionState();
    }

    private bool InputBlockDataCheck(Tile tile)
    {
        if (tile.LayerType is TileLayer.Lowest or TileLayer.Lower)
            return false;
        Predicate<int>? isWanted = mSkill.Table.targetSubType switch
        {
            SkillTargetSubType.BlockMainType => type => IsOfType(tile, (BlockType)type),
            SkillTargetSubType.BlockSubType => sub => (int)tile.GetBlockSubType() == sub,
            SkillTargetSubType.BaseId => id => IsOfBase(tile, id),
            _ => null,
        };
        return isWanted != null && Array.Exists(mSkill.TargetIds, isWanted);
    }

    private static bool IsOfType(Tile tile, BlockType type) => type switch
    {
        BlockType.Special or BlockType.Rainbow or BlockType.Obstacle => tile.GetBlockType() == type,
        BlockType.Normal when tile.LayerType == TileLayer.Upper => tile.IsMatchCheck() && Below(tile) != null && tile.GetBlockType() == type,
        BlockType.Normal => tile.IsCenterLayer && tile.GetBlockType() == type,
        _ => false,
    };

    private static bool IsOfBase(Tile tile, int id)
    {
        if (GameTableManager.Instance.GetBlockData(id) is not { } row)
            return false;
        return row.layer switch
        {
            TileLayer.Upper => tile.BaseID == id,
            TileLayer.Center when tile.LayerType == TileLayer.Upper && tile.IsMatchCheck() => Below(tile)?.BaseID == id,
            TileLayer.Center => tile.IsCenterLayer && tile.BaseID == id,
            _ => false,
        };
    }

    private static Tile? Below(Tile tile) => tile.Board.GetCenterAvailableTile(tile.mX, tile.mY);
}

/// <summary>Chooses blocks of a kind.</summary>
public sealed class SkillCastingInputBlockIndex : SkillCastingInput;

/// <summary>Chooses a place.</summary>
public sealed class SkillCastingInputPosition : SkillCastingInput;

/// <summary>Chooses a colour.</summary>
public sealed class SkillCastingInputColor : SkillCastingInput;
