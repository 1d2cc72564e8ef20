namespace Game.Stage.Skills;

/// <summary>A skill's show at one place.</summary>
public sealed class DirectingEffect : Component
{
    /// <summary>Which coordinates the place decides; the others stay as the template has them.</summary>
    public bool mChangeMoveX = true;
    public bool mChangeMoveY = true;

    public bool mChangeLabel;
    public Label[] mLabel = [];

    public void Show() => Node.Active = true;

    public void SetPosition(Vector2 position)
    {
        Vector2 here = Node.WorldPosition;
        Node.WorldPosition = new Vector2(mChangeMoveX ? position.X : here.X, mChangeMoveY ? position.Y : here.Y);
    }

    public void SetLabelChange(string text)
    {
        if (!mChangeLabel)
            return;
        foreach (Label label in mLabel)
            label.SetText(text);
    }
}
