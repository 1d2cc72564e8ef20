/*
 * Moves treadmill and body after the wheel's rotation, comparing it with the one last shown to
 * tell running from rest.
 */
namespace Game.Events.Roulette;

/// <summary>Runs in a treadmill, by which the wheel turns.</summary>
public sealed class UIHamster : Component
{
    private const float TURNS = 2.6f;
    private const float STEP = 45;
    private const float HOP = 12;
    private const float SWAY = 5;

    /// <summary>What he drives.</summary>
    public Node mWheel = null!;
    public Node mTreadmill = null!;
    public Node mBody = null!;

    /// <summary>
    /// NaN equals nothing, so the first frame is not idle but does not count as running.
    /// </summary>
    private float shown = float.NaN;
    private Vector2 rest;

    protected override bool Idle => shown == mWheel.Rotation;

    protected override void OnCreated() => rest = mBody.Position;

    protected override void OnLateFrame()
    {
        bool isRunning = shown != mWheel.Rotation && !float.IsNaN(shown);
        shown = mWheel.Rotation;
        mTreadmill.Rotation = shown * TURNS;
        // One hop per 45 degrees: at 22.5 he is 12 up and tilted by 5, at 67.5 again 12 up but
        // tilted by -5.
        float step = isRunning ? MathF.Sin(MathF.PI * shown / STEP) : 0;
        mBody.Position = rest + new Vector2(0, HOP * MathF.Abs(step));
        mBody.Rotation = SWAY * step;
    }
}
