/*
 * Lists those who asked the player, with their number against the most that are kept, as in 3/20;
 * leaving the page marks the invitations as seen.
 */
namespace Game.Friends;

/// <summary>Those who would like to be the player's friends.</summary>
public sealed class UIFriendInvitations : UIFriendPage
{
    public Label mCount = null!;

    protected override IReadOnlyList<FriendData> People => Friends.mListInvite;

    public override void Leave() => Friends.RemoveNewInviteAll();

    public override void Draw(UIListView.ItemInitType from = UIListView.ItemInitType.Refresh)
    {
        base.Draw(from);
        mCount.Text = $"{People.Count}/{Friends.InviteCntMax}";
        mCount.Node.Active = People.Count > 0;
    }
}
