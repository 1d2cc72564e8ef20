namespace Game.Events.Bingo;

/// <summary>A field of the card: how far its task is, and the stamp when it is done.</summary>
public sealed class UIBingoSignItem : Component
{
    public Label mIndex = null!;
    public Slider mProgress = null!;
    public Node mComplete = null!;

    public void Show(int number, float share, bool isDone)
    {
        mIndex.Text = $"{number}";
        mProgress.Show(share);
        mComplete.Active = isDone;
        mIndex.Node.Active = !isDone;
        mProgress.Node.Active = !isDone && share > 0;
    }
}
