using System.Text.Json.Serialization;

namespace Game.Puzzle.Board;

/// <summary>How a swap feels: its times and curves.</summary>
public sealed class PuzzleConfiguration
{
    private const string ASSET = "settings/puzzle_conf";
    private const float SHORTEST = 0.01f;
    private const float LONGEST = 10;

    public float mEaseInBlockDragMovementTime = 0.16f;
    [JsonConverter(typeof(CurveConverter))] public Curve? mEaseInBlockDragMovementCurve;
    public float mEaseOutBlockDragMovementTime = 0.12f;
    [JsonConverter(typeof(CurveConverter))] public Curve? mEaseOutBlockDragMovementCurve;

    /// <summary>How far a train has come on its way, over its time. Without it a train drives evenly.</summary>
    [JsonConverter(typeof(CurveConverter))] public Curve? mEaseTrainBlockSpeedMovementCurve;

    public static PuzzleConfiguration Instance => App.Current.Service<Loaded>().Configuration;

    public static float EaseInBlockDragMovementTime => Instance.mEaseInBlockDragMovementTime;
    public static Curve? EaseInBlockDragMovement => Instance.mEaseInBlockDragMovementCurve;
    public static float EaseOutBlockDragMovementTime => Instance.mEaseOutBlockDragMovementTime;
    public static Curve? EaseOutBlockDragMovement => Instance.mEaseOutBlockDragMovementCurve;
    public static Curve? EaseTrainBlockMovement => Instance.mEaseTrainBlockSpeedMovementCurve;

    /// <summary>Takes the settings that came with the game, or plain ones without them.</summary>
    public static PuzzleConfiguration Load()
    {
        PuzzleConfiguration loaded = FileUtils.LoadJsonResource<PuzzleConfiguration>(ASSET) ?? new PuzzleConfiguration();
        loaded.Initialize();
        App.Current.Service<Loaded>().Configuration = loaded;
        return loaded;
    }

    /// <summary>Keeps both times within reason, whatever was stored.</summary>
    public void Initialize()
    {
        mEaseInBlockDragMovementTime = Math.Clamp(mEaseInBlockDragMovementTime, SHORTEST, LONGEST);
        mEaseOutBlockDragMovementTime = Math.Clamp(mEaseOutBlockDragMovementTime, SHORTEST, LONGEST);
    }

    public void Copy(PuzzleConfiguration config)
    {
        mEaseInBlockDragMovementTime = config.mEaseInBlockDragMovementTime;
        mEaseInBlockDragMovementCurve = config.mEaseInBlockDragMovementCurve;
        mEaseOutBlockDragMovementTime = config.mEaseOutBlockDragMovementTime;
        mEaseOutBlockDragMovementCurve = config.mEaseOutBlockDragMovementCurve;
    }

    private sealed class Loaded
    {
        public PuzzleConfiguration Configuration = new();
    }
}
