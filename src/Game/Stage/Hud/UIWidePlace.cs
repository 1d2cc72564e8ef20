namespace Game.Stage.Hud;

/// <summary>Gives its node another place in a wide window.</summary>
public sealed class UIWidePlace : UIWideLook
{
    public Vector2 mAt;
    public float mScale = 1;

    /// <summary>The widget's middle lies there, even if elsewhere it begins at its place.</summary>
    public bool mCentred;

    private Vector2 at, scale, pivot;
    private Widget? widget;

    protected override void OnCreated()
    {
        widget = Node.Get<Widget>();
        (at, scale, pivot) = (Node.Position, Node.Scale, widget?.Pivot ?? default);
    }

    protected override void Show(bool isWide)
    {
        Node.Position = isWide ? mAt : at;
        Node.Scale = isWide ? new Vector2(mScale) : scale;
        if (mCentred)
            widget?.Pivot = isWide ? new Vector2(0.5f) : pivot;
    }
}
