using Bench;
using Tests.Game.Account;

namespace Tests.Game.Friends;

/// <summary>The window of friends in a town of neighbours, for somebody who speaks Korean on an English machine.</summary>
public sealed class FriendWindowTests() : VisitTest(() => LocailManager.Instance.ChangeLanguage(LanguageType.Korean, isSetPrefs: true))
{
    private static FriendManager Friends => FriendManager.Instance;

    [Fact]
    public void NeighboursOfHisLanguageAreProposedEvenAfterALostAnswer()
    {
        UIWindowFriend window = OpenWindow();
        visit.LostAnswers = 2;
        window.mFriendTab[(int)UIWindowFriend.FriendTab.Add].On = true;
        WaitFor<UINetworkErrorPopup>().Close();
        visit.App.StepFor(0.5f);
        Assert.Empty(Friends.mListRecommend);

        visit.Click(window, "others");
        visit.WaitFor(() => Friends.mListRecommend.Count > 0, "neighbours");
        Assert.All(Friends.mListRecommend, who => Assert.Contains(who.name, letter => letter is >= '가' and <= '힣'));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoeverGotNoAnswerCanAskTheSameOnceMore(bool isAsking)
    {
        long me = UserManager.Instance.GetUserKey();
        if (!isAsking)
            new Visitor(world, "a neighbour").SignIn().Ask<PacketBody>("api/friend/request", new RQBFriendHeartSendPacketody { friendKey = me });
        UIWindowFriend window = OpenWindow();
        window.mFriendTab[(int)(isAsking ? UIWindowFriend.FriendTab.Add : UIWindowFriend.FriendTab.Invitation)].On = true;
        visit.App.StepFor(1);
        long other = (isAsking ? Friends.mListRecommend : Friends.mListInvite)[0].friendKey;

        visit.IsCut = true;
        Press();
        visit.IsCut = false;
        WaitFor<UINetworkErrorPopup>().Close();
        visit.App.StepFor(0.5f);
        Press();
        Assert.True(isAsking ? Friends.IsRequestedFriend(other) : Friends.IsMyFriend(other));

        void Press()
        {
            Touch.Tap(ButtonOf(window, isAsking ? "ask" : "yes").Middle);
            visit.App.StepFor(1);
        }
    }

    [Fact]
    public void WhoWasChosenIsRemovedThoughTheListHasChanged()
    {
        UIWindowFriend window = OpenWindow();
        Friends.SetFriendAllData([.. new[] { 1, 2, 3 }.Select(key => new FriendData { friendKey = key })], [], []);
        window.OnManagementClick();
        visit.App.StepFor(0.2f);
        UIFriendManagement page = window.Node.Get<UIFriendManagement>(Search.Below)!;
        Assert.True(Touch.Click(page.mList!.GetItemObject(1)!));
        Friends.SetFriendAllData([.. new[] { 9, 3, 2 }.Select(key => new FriendData { friendKey = key })], [], []);

        page.OnFriendDelete();
        visit.Click(WaitFor<UIWindowDialogCommon>(), "confirm");
        visit.WaitFor(() => Friends.mFriendCnt == 2, "the end of a friendship");
        Assert.False(Friends.IsMyFriend(2));
    }

    /// <summary>The next one comes to stand where the button of the last one was.</summary>
    [Fact]
    public void ADoubleClickRefusesOnlyOne()
    {
        for (int i = 0; i < 3; i++)
            new Visitor(world, $"neighbour {i}").SignIn().Ask<PacketBody>("api/friend/request", new RQBFriendHeartSendPacketody { friendKey = UserManager.Instance.GetUserKey() });
        UIWindowFriend window = OpenWindow();
        window.mFriendTab[(int)UIWindowFriend.FriendTab.Invitation].On = true;
        visit.WaitFor(() => Friends.mListInvite.Count == 3, "three who ask");
        visit.App.StepFor(2);
        TouchArea no = ButtonOf(window, "no");
        for (int i = 0; i < 2; i++)
        {
            Touch.Tap(no.Middle);
            visit.App.StepFor(0.25f);
        }
        visit.App.StepFor(2);
        Assert.Equal(2, Friends.mListInvite.Count);
    }

    /// <summary>Who has all his hearts is refused any other.</summary>
    [Fact]
    public void AFriendsHeartHasItsRedDotWhileThereIsRoomForIt()
    {
        UIWindowFriend window = OpenWindow();
        Friends.SetFriendAllData([new FriendData { friendKey = 1, received = ServerClock.Seconds }], [], []);
        visit.App.StepFor(0.2f);
        UIScrollItemFriendHeart row = Assert.Single(window.Node.GetAll<UIScrollItemFriendHeart>());
        Assert.Equal((true, false), (row.mHeartClaim.Active, row.mHeartClaimBadge.Active));

        UserManager.Instance.SpendHeart();
        visit.App.StepFor(0.2f);
        Assert.Equal((true, true), (row.mHeartClaim.Active, row.mHeartClaimBadge.Active));
    }

    /// <summary>That of the first who can be seen.</summary>
    private static TouchArea ButtonOf(UIWindowFriend window, string button) =>
        window.Node.GetAll<UIScrollItemFriendBase>().First().Node.FindChildRecursively(button)!.Get<TouchArea>(Search.Below)!;

    private UIWindowFriend OpenWindow()
    {
        UIUtils.CreateFriendUI();
        return WaitFor<UIWindowFriend>();
    }
}
