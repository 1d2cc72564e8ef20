using Game.Puzzle.Collectors;
using Game.Puzzle.Combos;
using Game.Puzzle.Floor;
using Game.Puzzle.Hints;
using Game.Puzzle.Levels;
using Game.Puzzle.Matches;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Board;

/// <summary>
/// The board of one phase: its level, its tiles and every move on them. It needs neither screen nor player, only
/// a host, and takes no step of its own while nothing is due.
/// </summary>
public sealed partial class PuzzleBoard : Component
{
    /// <summary>Seconds in which a tile falls one cell.</summary>
    public const float gravitySpeed = 0.112f;
    public const float gravityInterval = 0.0f;

    private readonly Dictionary<Type, BoardEventBase> eventListeners = [];
    private readonly List<MatchDetector> blockDetectors = [];
    private readonly List<TileCollector> blockCollectors = [];
    private readonly ComboDetector comboDetector = new();

    /// <summary>Tiles on their way into a special match, by the id of their tween.</summary>
    private readonly Dictionary<int, MatchSeq> tileMatchingSeqs = [];

    private float fallingElapseTime;
    private bool isDragHandling;
    private bool isNudgeHandling;
    private bool isReserveApplyGravity;
    private Tile? selectedTileObject;
    private int consecutiveCascades;
    private Node? puzzleDarkScreen;
    private Routine? levelRegenCoroutine;
    private int piecesMade;

    public IPuzzleStage? CurrentPuzzleStage { get; private set; }

    /// <summary>There from the first load on, so pieces may rely on it.</summary>
    public Level CurrentLevel { get; private set; } = null!;

    // Made by Initialize; a board without a host has none of them.
    public PuzzleTileGrid CurrentPuzzleGrid { get; private set; } = null!;
    public PuzzleSuggest CurrentSuggest { get; private set; } = null!;
    public PuzzleBackground CurrentBackground { get; private set; } = null!;

    /// <summary>Settled moves of the player on this level.</summary>
    public int CurrentTurnAccumulNumber { get; private set; }

    /// <summary>Cells that explosions have emptied while somebody counts them.</summary>
    public int CurrentEmptyTileAccumulCount { get; private set; }

    /// <summary>Seconds between two special blocks that go off at the end of a stage.</summary>
    public float AwardedExplodeDelayTime { get; private set; } = 0.075f;

    internal MatchScan MatchScan { get; } = new();

    /// <summary>Binds the board to its host. Without one the board stays closed.</summary>
    public void Initialize(IPuzzleStage? puzzleStage)
    {
        if (puzzleStage == null)
            return;
        CurrentPuzzleStage = puzzleStage;
        CurrentPuzzleGrid = Node.GetOrAddComponent<PuzzleTileGrid>();
        CurrentPuzzleGrid.Initialize(this);
        CurrentBackground = Node.GetOrAddComponent<PuzzleBackground>();
        CurrentBackground.Initialize(this);
        CurrentSuggest = Node.GetOrAddComponent<PuzzleSuggest>();
        CurrentSuggest.Initialize(this);
        isReserveApplyGravity = false;
        RegisterEvents();
        blockDetectors.Clear();
        blockDetectors.AddRange(
        [
            new TshapedSpecialMatchDetector(), new LshapedSpecialMatchDetector(), new CrossSpecialMatchDetector(),
            new SquareSpecialMatchDetector(), new VerticalSpecialMatchDetector(), new HorizontalSpecialMatchDetector(),
        ]);
        blockCollectors.Clear();
        blockCollectors.AddRange([new GoalBlockCollector(this), new PieceBlockCollector(this), new MoveBlockCollector(this)]);
    }

    /// <summary>Tells which of the board's pieces a new one is.</summary>
    internal int CountPiece() => ++piecesMade;

    /// <summary>A piece came back that was there before.</summary>
    internal int CountPiece(int age)
    {
        piecesMade = Math.Max(piecesMade, age);
        return age;
    }

    public IPuzzleScreen? CurrentPuzzleScreen() => CurrentPuzzleStage?.CurrentScreen;
    public PuzzleBoardScroller? CurrentPuzzleScroller => CurrentPuzzleStage?.CurrentScroller;
    public int CurrentTurnCount() => CurrentPuzzleStage?.CurrentLimit ?? 0;
    public void LoseStage(float delay) => CurrentPuzzleStage?.LoseGame(delay);

    /// <summary>Whether the stage is over or about to be won.</summary>
    public bool IsStageEnd() => CurrentPuzzleStage is { } stage && (stage.IsEndGame() || stage.IsGoalsComplete());

    /// <summary>The edge of a cell in world space.</summary>
    public float GetTileSize() => CurrentPuzzleGrid?.tileH ?? 0;

    public TilePools? GetTilePools() => CurrentPuzzleGrid?.GetTilePools();
    public Vector2? GetTilePos(int x, int y) => CurrentPuzzleGrid?.GetTilePos(x, y);
    public void SetPosition(Vector2 position) => Node.Position = position;
    public Vector2 GetPosition() => Node.Position;

    /// <summary>Darkens the board behind a big explosion.</summary>
    public void DrawDarkScreen(bool isDraw)
    {
        if (isDraw && puzzleDarkScreen == null && ShowsEffects)
        {
            puzzleDarkScreen = EffectManager.Instance.GetExplosionDarkPool();
            if (puzzleDarkScreen != null)
                puzzleDarkScreen.WorldPosition = Node.WorldPosition;
        }
        else if (!isDraw && puzzleDarkScreen != null)
        {
            if (puzzleDarkScreen.Get<DimmingEffect>() is { } darkness)
                darkness.Leave();
            else
                puzzleDarkScreen.ReturnOrDestroy();
            puzzleDarkScreen = null;
        }
    }

    protected override void OnDestroyed()
    {
        RemoveAllListeners();
        CurrentBackground?.Destroy();
        blockDetectors.Clear();
        blockCollectors.Clear();
        CurrentSuggest?.StopSuggestedMatch();
        CurrentPuzzleStage = null;
        levelRegenCoroutine = null;
    }
}
