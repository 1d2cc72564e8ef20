namespace Game.Events.Bingo;

/// <summary>A bubble that tells a task for a moment.</summary>
public sealed class UIBingoExplain : Component
{
    private const float READING_TIME = 2;

    public Label mExplainLabel = null!;

    /// <param name="place">In the world.</param>
    public void Show(string text, Vector2 place)
    {
        mExplainLabel.Text = text;
        Node.WorldPosition = place;
        Node.Active = true;
        CallOff(nameof(Hide));
        After(READING_TIME, Hide, nameof(Hide));
    }

    public void Hide() => Node.Active = false;
}
