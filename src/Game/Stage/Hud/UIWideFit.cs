namespace Game.Stage.Hud;

/// <summary>Makes its table as large in a wide window as the room for it allows.</summary>
public sealed class UIWideFit : UIWideLook
{
    public float mWidth;
    public float mLargest = 1;

    private Table? table;

    protected override void OnCreated()
    {
        table = Node.Get<Table>();
        table?.LaidOut.Add(Refresh);
    }

    protected override void Show(bool isWide) =>
        Node.Scale = new Vector2(isWide && table is { Width: > 0 and var width } ? Math.Min(mWidth / width, mLargest) : 1);
}
