namespace Game.Stage.Hud;

/// <summary>One board in the phase indicator.</summary>
public sealed class UIPhase : Component
{
    public Node? mParent;
    public Node? mCompletMark;
    public Node? mCurrentMark;

    /// <summary>Leads on to the next board.</summary>
    public Node? mNextBar;
}
