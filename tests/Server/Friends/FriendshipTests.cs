using Bench;
using Server;

namespace Tests.Server.Friends;

public class FriendshipTests : TownTest
{
    [Fact]
    public void TwoPlayersBecomeFriendsAndSendHearts()
    {
        Visitor fern = new Visitor(world).SignIn(), moss = new Visitor(world, "another device").SignIn();
        fern.Ask<PacketBody>("api/user/name/change", new RQBUserNameChangePacketBody { name = "Fern" });
        Assert.Equal(fern.Known.userKey, moss.Ask<RSUserFindPacketBody>("api/user/find", new RQUserFindPacketBody { name = "fern" }).friendKey);
        Assert.Equal(ResponseError.FRIEND_CANT_ADD_ME, fern.CodeOf("api/friend/request", To(fern)));

        RQBMailSendPacketody greeting = new() { receiver = fern.Known.userKey, content = "Hello!" };
        Assert.Equal(ResponseError.NO_FRIEND_REQUEST, moss.CodeOf("api/mail/send", greeting));
        moss.Ask<PacketBody>("api/friend/request", To(fern));
        Assert.Equal(moss.Known.userKey, Assert.Single(Friends(fern).receives).friendKey);
        Assert.Equal("Fern", Assert.Single(Friends(moss).requests).name);
        fern.Ask<PacketBody>("api/friend/approve", new RQBFriendApprovePacketBody { friendKey = moss.Known.userKey, approve = 1 });
        Assert.Equal(ResponseError.ALREADY_FRIEND, moss.CodeOf("api/friend/request", To(fern)));
        moss.Ask<PacketBody>("api/mail/send", greeting);
        Assert.Contains(fern.Ask<RSMailListPacketBody>("api/mail/all", new RQMailListPacketBody()).mails, it => it.content == greeting.content);

        clock.Pass(60);
        moss.Ask<PacketBody>("api/friend/heart/send", new RQBFriendHeartSendPacketody());
        Assert.Equal(ResponseError.NO_MORE_HEART_SEND, moss.CodeOf("api/friend/heart/send", To(fern)));
        Assert.Equal(clock.Now.ToUnixTimeSeconds(), Assert.Single(Friends(fern).friends).received);
        Assert.Equal(ResponseError.HEART_FULL, fern.CodeOf("api/friend/heart/receive", To(moss)));
        fern.Ask<PacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = GameTables.FIRST_STAGE });
        Assert.Equal(5, fern.Ask<RSFriendHeartReceivePacketBody>("api/friend/heart/receive", To(moss)).heart);
        Assert.Equal(ResponseError.NO_FRIEND_HEART, fern.CodeOf("api/friend/heart/receive", To(moss)));

        moss.Ask<PacketBody>("api/friend/delete", new RQBFriendDeletePacketBody { friends = [fern.Known.userKey] });
        Assert.Empty(Friends(fern).friends);
    }

    [Fact]
    public void NeighboursMakeTheTownALivelyPlace()
    {
        Visitor fern = new Visitor(world).SignIn([.. Enumerable.Range(GameTables.FIRST_STAGE, 6).Select(stage => new StageLocalData
        {
            type = StageLocalData.END, stageId = (short)stage, endData = new StageEndData { result = 1 },
        })]);
        Assert.Single(fern.Ask<RSUserLobbyPacketBody>("api/user/lobby", new RQUserLobbyPacketBody()).friendRecs);
        FriendData[] all = fern.Ask<RSFriendRecommendPacketBody>("api/friend/recommend").friends;
        Assert.InRange(all.Length, 20, 40);
        foreach (FriendData neighbour in all.Take(3))
            fern.Ask<PacketBody>("api/friend/request", new RQBFriendHeartSendPacketody { friendKey = neighbour.friendKey });
        Assert.Equal(3, Friends(fern).requests.Length + Friends(fern).friends.Length);

        int hearts = 0;
        for (int day = 0; day < 5; day++)
        {
            clock.Pass(20 * 3600);
            Assert.Equal(3, Friends(fern.SignIn()).friends.Length);
            hearts += Friends(fern).friends.Count(it => it.received > 0);
            // Whoever has answered or sent a heart was here then.
            Assert.All(Friends(fern).friends, it => Assert.InRange(it.lastTime, Math.Max(it.time, it.received), clock.Now.ToUnixTimeSeconds()));
            clock.Pass(4 * 3600);
        }
        Assert.InRange(hearts, 4, 14);
        Assert.All(Friends(fern).friends, it =>
            Assert.Equal(it.lastTime, fern.Ask<RSFriendInfo>("api/friend/info/popup", new RQFriendInfo { friendKey = it.friendKey }).lastTime));
        Assert.InRange(fern.Ask<RSFriendInfo>("api/friend/info/popup", new RQFriendInfo { friendKey = all[0].friendKey }).floor, 2, 8);
    }

    [Fact]
    public void NeighboursHaveAnsweredWhoComesBackAfterALongTime()
    {
        Visitor fern = new Visitor(world).SignIn();
        foreach (FriendData neighbour in fern.Ask<RSFriendRecommendPacketBody>("api/friend/recommend").friends.Take(3))
            fern.Ask<PacketBody>("api/friend/request", new RQBFriendHeartSendPacketody { friendKey = neighbour.friendKey });
        clock.Pass(100 * 24 * 3600);
        Assert.Equal(3, Friends(fern.SignIn()).friends.Length);
    }

    [Fact]
    public void WhoPartsAndMeetsAgainSendsNoSecondHeart()
    {
        Visitor fern = new Visitor(world).SignIn(), moss = new Visitor(world, "another device").SignIn();
        fern.Ask<PacketBody>("api/stage/start", new RQBStageStartPacketBody { stageId = GameTables.FIRST_STAGE });
        Befriend(fern, moss);
        moss.Ask<PacketBody>("api/friend/heart/send", To(fern));
        fern.Ask<PacketBody>("api/friend/heart/receive", To(moss));

        clock.Pass(60);
        fern.Ask<PacketBody>("api/friend/delete", new RQBFriendDeletePacketBody { friends = [moss.Known.userKey] });
        Assert.Equal((0, 0), (Friends(fern).friends.Length, Friends(moss).receives.Length));
        Befriend(fern, moss);
        Assert.Equal(ResponseError.NO_MORE_HEART_SEND, moss.CodeOf("api/friend/heart/send", To(fern)));
        Assert.Equal(ResponseError.NO_FRIEND_HEART, fern.CodeOf("api/friend/heart/receive", To(moss)));
        clock.Pass(24 * 3600);
        moss.SignIn().Ask<PacketBody>("api/friend/heart/send", To(fern));
    }

    [Fact]
    public void EachHeartCountsButNotForWhoeverHasLeft()
    {
        Visitor fern = new Visitor(world).SignIn();
        Visitor[] friends = [.. Enumerable.Range(0, 3).Select(i => new Visitor(world, $"device {i}").SignIn())];
        foreach (Visitor friend in friends)
            Befriend(fern, friend);
        friends[2].Ask<PacketBody>("api/user/withdraw");
        fern.Ask<PacketBody>("api/friend/heart/send", new RQBFriendHeartSendPacketody());
        int task = Tables.mAchievements.Values.First(it => it.subType == QuestSubType.HeartSend).index;
        Assert.Equal(2, fern.Ask<RSQuestListAllPacketBody>("api/quest/all").quests.Single(it => it.id == task).cnt);
    }

    [Fact]
    public void AFriendCannotBuryAnotherUnderLetters()
    {
        Visitor fern = new Visitor(world).SignIn(), moss = new Visitor(world, "another device").SignIn();
        Befriend(fern, moss);
        RQBMailSendPacketody letter = new() { receiver = fern.Known.userKey, content = "Hello!" };
        int sent = Enumerable.Range(0, 30).TakeWhile(_ => moss.Try<PacketBody>("api/mail/send", letter).code == 0).Count();
        Assert.InRange(sent, 5, 20);

        long read = fern.Ask<RSMailListPacketBody>("api/mail/all", new RQMailListPacketBody()).mails.First(it => it.content == letter.content).id;
        fern.Ask<RSMailOpenPacketBody>("api/mail/open", new RQMailOpenPacketBody { mailId = read });
        moss.Ask<PacketBody>("api/mail/send", letter);
    }

    [Fact]
    public void ATownCanDoWithoutNeighbours()
    {
        Visitor fern = new Visitor(world).SignIn();
        Assert.NotEmpty(fern.Ask<RSGuildRecommendPacketBody>("api/department/recommend").departmentData);
        using World quiet = new(clock.Town with { File = Town, HasTownsfolk = false });
        fern = fern.Meet(quiet);
        Assert.Empty(fern.Ask<RSFriendRecommendPacketBody>("api/friend/recommend").friends);
        Assert.Empty(fern.Ask<RSChallengeLobbyPacketBody>("api/challenge/lobby").top100);
        Assert.Empty(fern.Ask<RSGuildRecommendPacketBody>("api/department/recommend").departmentData);
    }

    private static void Befriend(Visitor one, Visitor other)
    {
        one.Ask<PacketBody>("api/friend/request", To(other));
        other.Ask<PacketBody>("api/friend/approve", new RQBFriendApprovePacketBody { friendKey = one.Known.userKey, approve = 1 });
    }

    private static RSFriendAllPacketBody Friends(Visitor visitor) => visitor.Ask<RSFriendAllPacketBody>("api/friend/all");

    private static RQBFriendHeartSendPacketody To(Visitor other) => new() { friendKey = other.Known.userKey };
}
