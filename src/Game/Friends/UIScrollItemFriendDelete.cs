namespace Game.Friends;

/// <summary>A friend whom the player may choose to part from.</summary>
public sealed class UIScrollItemFriendDelete : UIScrollItemFriendBase
{
    /// <summary>Seen while he is chosen, then while he isn't.</summary>
    public Node[] mFriendCheck = [];

    private Action<long>? choose;

    public void SetInfo(FriendData friend, bool isChosen, Action<long> onChoose)
    {
        SetInfo(friend);
        choose = onChoose;
        mFriendCheck.ShowGroupArrayObject(isChosen ? 0 : 1);
    }

    public void OnDeleteClick() => choose?.Invoke(mFriendKey);
}
