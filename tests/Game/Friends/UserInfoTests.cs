using Tests.Game.Account;

namespace Tests.Game.Friends;

/// <summary>A neighbour's profile, with a real server behind it.</summary>
public sealed class UserInfoTests : VisitTest
{
    private const long NEIGHBOUR = 1_000_000_003;

    [Fact]
    public void ANeighbourCanBeAskedAndVisited()
    {
        UIUserInfoPopup.Open(NEIGHBOUR, "Lily Hops", 110, 4);
        UIUserInfoPopup popup = WaitFor<UIUserInfoPopup>();
        Assert.Equal(("Lily Hops", "35", "-"), (popup.mNameLabel.Text, popup.mBestNormalStageLabel.Text, popup.mBestHardStageLabel.Text));
        Assert.True(popup.mMemoObj.Active && popup.mGuildIcon.Node.Active);

        visit.Click(popup, "ask");
        visit.WaitFor(() => !popup.mFriendRequestObj.Active, "the request");
        visit.Click(popup, "visit");
        UIWindowUserTown town = WaitFor<UIWindowUserTown>();
        Assert.Equal("Lily Hops", town.mUserNameLabel.Text);
        town.OnClose();
        WaitFor<UIUserInfoPopup>();
    }

    [Fact]
    public void NobodyAsksOrVisitsHimself()
    {
        UIUserInfoPopup.Open(UserManager.Instance.GetUserKey(), "Me", 100, 1);
        UIUserInfoPopup popup = WaitFor<UIUserInfoPopup>();
        Assert.False(popup.mFriendRequestObj.Active || popup.mVisitObj.Active);
    }
}
