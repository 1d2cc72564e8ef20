namespace Game.Story.Movies;

/// <summary>The films that the player has won by playing, and those still to come.</summary>
[Window(30019)]
public sealed class UIWindowOva : UIClosableWindow
{
    private const float SPRING = 1000;

    public UIListView mListView = null!;

    private List<OvaTable> mListOva = [];

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        mListOva = GameTableManager.Instance.GetOvaTables() ?? [];
        mListView.SetItemCount(mListOva.Count, UIListView.ItemInitType.Reset);
        mListView.SetFocus(Math.Max(0, mListOva.FindLastIndex(film => MoviePlayerManager.IsOpen(film))), SPRING);
    }

    /// <summary>Films are kept from now on, or no longer.</summary>
    public void OnChangeToggleSave() => mListView.Refresh();

    public override void Close()
    {
        MoviePlayerManager.RefreshOvaBadgeView();
        base.Close();
    }

    public override bool IsKeyEscapeExcute() => true;

    protected override void OnCreated()
    {
        base.OnCreated();
        mListView.OnUpdateItem = (index, row) => UIScrollItemOva.Fill(mListOva, index, row);
        mListView.Init();
    }
}
