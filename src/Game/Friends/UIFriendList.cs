/*
 * Shows the friends in the order that FriendManager keeps, with the buttons and the hour that
 * belong to the daily hearts. Draw reads all of this anew from FriendManager, and leaving the page
 * marks new friends and hearts as seen.
 */
namespace Game.Friends;

/// <summary>The player's friends, and the hearts that go to and fro between them.</summary>
public sealed class UIFriendList : UIFriendPage
{
    private const int TEXT_NEXT_HEARTS = 1008025;

    /// <summary>Seconds from one rising heart to the next.</summary>
    private const float BETWEEN_HEARTS = 0.08f;

    /// <summary>What only makes sense with friends.</summary>
    public Node mFilled = null!;
    public Label mCount = null!;
    public Label mLabelUpdateHeartTime = null!;
    public Node mSendAllBtn = null!;
    public Node mDisableSendAllBtn = null!;

    protected override IReadOnlyList<FriendData> People => Friends.mListFriend;

    public override void Leave() => Friends.RemoveNewFriendAll();

    public override void Draw(UIListView.ItemInitType from = UIListView.ItemInitType.Refresh)
    {
        base.Draw(from);
        mFilled.Active = People.Count > 0;
        mCount.Text = $"{People.Count}";
        // True while at least one friend has had no heart today, and false for an empty list.
        mSendAllBtn.Active = Friends.IsCanSendAll();
        mDisableSendAllBtn.Active = !mSendAllBtn.Active;
        // The player's next midnight comes on the server's clock, is taken as UTC and turned into
        // the device's zone.
        DateTime next = TimeZoneInfo.ConvertTimeFromUtc(FriendManager.GetHeartUpdateTime(), App.Device.Zone);
        mLabelUpdateHeartTime.Text = UIUtils.StringFormat(TEXT_NEXT_HEARTS, next.ToString("HH:mm"));
    }

    public void OnSendAllClick() => WebManager.Instance.RequestFriendHeartSend(friendKey: 0, reply =>
    {
        if (reply.success)
            Run(ShowHearts());
        else
            FriendRequests.ShowRefusal(reply.code);
    });

    private IEnumerator<Wait> ShowHearts()
    {
        // The sort collects the rows before the first heart, so the waits in between don't disturb
        // the walk.
        foreach (UIScrollItemFriendHeart row in mList!.mItemParent.GetAll<UIScrollItemFriendHeart>().OrderByDescending(row => row.Node.Position.Y))
        {
            row.ShowSent();
            yield return Wait.Seconds(BETWEEN_HEARTS);
        }
    }
}
