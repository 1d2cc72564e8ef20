/*
 * Lets the player choose friends and delete them together. Rows get Choose as their callback,
 * which changes the set of keys and redraws; OnFriendDelete asks for confirmation and then sends
 * the request.
 */
namespace Game.Friends;

/// <summary>Lets the player part from friends.</summary>
public sealed class UIFriendManagement : UIFriendPage
{
    private const int TEXT_QUESTION = 1008020;

    public Node mDeleteBtn = null!;
    public Node mDisableDeleteBtn = null!;

    /// <summary>By their keys: the list may change meanwhile.</summary>
    private readonly HashSet<long> mDeleateList = [];

    protected override IReadOnlyList<FriendData> People => Friends.mListFriend;

    public override void Leave() => mDeleateList.Clear();

    public override void Draw(UIListView.ItemInitType from = UIListView.ItemInitType.Refresh)
    {
        // Drops the keys of those who are friends no longer, before the buttons and rows are drawn
        // from the set.
        mDeleateList.IntersectWith(People.Select(friend => friend.friendKey));
        mDeleteBtn.Active = mDeleateList.Count > 0;
        mDisableDeleteBtn.Active = !mDeleteBtn.Active;
        base.Draw(from);
    }

    public void OnFriendDelete()
    {
        // A copy, so that the number in the question and the friends in the request stay the same
        // if the choice changes while the dialog is open.
        long[] chosen = [.. mDeleateList];
        UIWindowDialogCommon.Open(DialogButtonOptionType.EdgeAndButtonTwo, UIUtils.StringFormat(TEXT_QUESTION, chosen.Length), answer =>
        {
            if (answer == DialogButtonClickType.Confirm)
                WebManager.Instance.RequestFriendDelete(chosen, OnDeleted);
        });
    }

    protected override void Fill(UIScrollItemFriendBase row, FriendData friend) =>
        (row as UIScrollItemFriendDelete)?.SetInfo(friend, mDeleateList.Contains(friend.friendKey), Choose);

    private void Choose(long friendKey)
    {
        // Remove is false for a key that wasn't chosen, so one click adds it and the next takes it
        // out.
        if (!mDeleateList.Remove(friendKey))
            mDeleateList.Add(friendKey);
        Draw();
    }

    private static void OnDeleted(RSCallBackData reply)
    {
        if (!reply.success)
            FriendRequests.ShowRefusal(reply.code);
    }
}
