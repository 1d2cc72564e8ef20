namespace Game.Friends;

/// <summary>A page of the friends' window.</summary>
public abstract class UIFriendPage : Component
{
    /// <summary>Seen while the list has nobody.</summary>
    public Node? mEmpty;

    [Required]
    public UIListView? mList;

    protected static FriendManager Friends => FriendManager.Instance;

    /// <summary>Whom the list shows.</summary>
    protected abstract IReadOnlyList<FriendData> People { get; }

    /// <summary>The page was opened.</summary>
    public virtual void Open() => Draw(UIListView.ItemInitType.Reset);

    /// <summary>The player turns to another page, or closes the window.</summary>
    public virtual void Leave() { }

    /// <summary>Something has changed, which may be anything.</summary>
    public virtual void Draw(UIListView.ItemInitType from = UIListView.ItemInitType.Refresh)
    {
        mEmpty.SetActiveSelf(People.Count == 0);
        mList!.SetItemCount(People.Count, from);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        mList!.OnUpdateItem = (index, row) =>
        {
            // Somebody may have gone since the list was drawn. It will be drawn anew.
            if (People.ElementAtOrDefault(index) is { } person && row.Get<UIScrollItemFriendBase>() is { } item)
                Fill(item, person);
        };
        mList.Init();
    }

    protected virtual void Fill(UIScrollItemFriendBase row, FriendData friend) => row.SetInfo(friend);
}
