using Game.Puzzle.Board;

namespace Game.Puzzle.Movements;

/// <summary>Draws a ray of light from the rainbow to a block and goes back to its pool when that has faded.</summary>
public sealed class RainbowTrailEffect : Component
{
    private const float FADE_TIME = 0.2f;

    public float mDuration = 1;

    /// <param name="destPosition">In the same space as the effect's own position.</param>
    public void Move(Vector2 destPosition)
    {
        // It comes from a pool: the way to where it is now must not show.
        foreach (Trail trail in Node.GetAll<Trail>())
            trail.Clear();
        Move(Node, destPosition, mDuration, Space.Local);
        After(mDuration + FADE_TIME, OnSelfKillPool);
    }

    public void OnSelfKillPool() => Node.ReturnOrDestroy();
}
