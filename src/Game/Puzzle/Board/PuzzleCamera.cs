namespace Game.Puzzle.Board;

/// <summary>The view of a running stage. It can shake; boards come to it, not the other way round.</summary>
public sealed class PuzzleCamera : View
{
    private const float BOMB_SECONDS = 0.35f;

    /// <summary>How far a jolt may leave the way straight back, in degrees.</summary>
    private const float BOMB_SPREAD = 140;

    private Tween? shakeTweener;

    /// <summary>The view of the stage that is open in this app.</summary>
    public static PuzzleCamera? Instance => App.Current.Service<Open>().Camera.Live;

    public static void OnStageStart() => SetActiveCamera(true);
    public static void OnStageEnd() => SetActiveCamera(false);

    /// <summary>Views stack, so the interface's own takes over when this one is hidden.</summary>
    public static bool SetActiveCamera(bool active)
    {
        if (Instance is not { } camera)
            return false;
        camera.Node.Active = active;
        return true;
    }

    public static void OnExitScene()
    {
        if (Instance is { } camera)
            camera.StopAll();
        App.Current.Service<Open>().Camera = null;
    }

    public static void OnClosedLevel() => KillCameraShake();

    public static void KillCameraShake()
    {
        if (Instance is not { shakeTweener: { } shake } camera)
            return;
        shake.Kill();
        camera.OnShaken();
    }

    /// <summary>Shakes as a row of the camera-shake table says, unless such a shake is running.</summary>
    public static void DOCameraShake(int index)
    {
        if (Instance is not { shakeTweener: null } camera || camera.IsAwardSkipped()
            || !GameTableManager.GetData<CameraShakeTable>(index, out var row))
            return;
        camera.shakeTweener = camera
            .Shake(camera.Node, row.strength, row.duration, row.vibrato, row.fadeOut == 1, row.randomness)
            .Ended(camera.OnShaken);
    }

    /// <summary>The jolt of an exploding special block. It neither waits for other shakes nor keeps them waiting.</summary>
    public static void DOBombExplosionShake(BlockSubType specialSubType, float delay)
    {
        (float strength, int jolts) = specialSubType switch
        {
            BlockSubType.SmallBomb => (14, 65),
            BlockSubType.MiddleBomb => (15, 70),
            BlockSubType.LargeBomb => (16, 75),
            BlockSubType.Missile => (10f, 50),
            _ => default,
        };
        if (strength == 0 || Instance is not { } camera)
            return;
        camera.After(delay, () => camera
            .Shake(camera.Node, strength, BOMB_SECONDS, jolts, spread: BOMB_SPREAD)
            .Ended(() => camera.Node.Position = Vector2.Zero));
    }

    protected override void OnCreated() => App.Service<Open>().Camera = this;

    private void OnShaken()
    {
        Node.Position = Vector2.Zero;
        shakeTweener = null;
    }

    private bool IsAwardSkipped() =>
        App.First<PuzzleBoardScroller>()?.GetCurPhaseBoard() is not { } board || board.CurrentlyAwardingSkiped();

    private sealed class Open
    {
        public PuzzleCamera? Camera;
    }
}
