namespace Game.Town.Tower;

/// <summary>Drives past the tower. It says itself where and how fast; when is a matter of all cars.</summary>
public sealed class UILobbyCarAction : Component
{
    public Vector2 mStartPoint;
    public Vector2 mEndPoint;

    /// <summary>Seconds from its start until the next one sets out.</summary>
    public float mNextActionDelay = 10;

    /// <summary>Units a second.</summary>
    public float mSpeed = 300;

    public void InitPos() => Node.Position = mStartPoint;

    public void Drive()
    {
        InitPos();
        Move(Node, mEndPoint, Vector2.Distance(mStartPoint, mEndPoint) / mSpeed, Space.Local);
    }
}
