using Server.Challenge;
using Server.Events;
using Server.Guilds;
using Server.Player;
using Server.Quests;
using Server.Store;
using Server.Town;

namespace Server.Friends;

/// <summary>Makes friends, and lets them send each other hearts.</summary>
[Section("friends")]
public sealed class Friendship
{
    private const short YES = 1;
    private const int RECOMMENDED = 40;

    /// <summary>The number of the stage from which neighbours take notice of somebody.</summary>
    private const int NOTICED_FROM = 5;

    /// <summary>Who has that many friends isn't asked by neighbours any more.</summary>
    private const int POPULAR = 8;

    /// <summary>When the player last looked at his friends.</summary>
    public long looked;

    /// <summary>The last day on which a neighbour asked him.</summary>
    public long askedOn;

    [Operation("api/friend/all")]
    internal static RSFriendAllPacketBody List(Call call)
    {
        RSFriendAllPacketBody all = ListAll(call);
        call.Citizen.Get<Friendship>().looked = call.Now;
        return all;
    }

    [Operation("api/friend/recommend")]
    internal static RSFriendRecommendPacketBody Recommend(Call call)
    {
        FriendBook book = new(call);
        HashSet<long> known = [.. book.Chosen(), .. book.Choosing()];
        // Those who are about as far as the player come first.
        var keys = call.Tables.Own<Neighbour>().OrderBy(it => it.language == call.Language ? 0 : 1)
            .ThenBy(it => Math.Abs(it.StageAt(call) - call.Citizen.FinalStage)).Select(it => it.Key);
        return new RSFriendRecommendPacketBody
        {
            friends =
            [
                .. call.Citizens.FindRecent(call.Citizen.Key, RECOMMENDED / 2).Concat(keys)
                    .Where(key => !known.Contains(key))
                    .Take(RECOMMENDED).Select(key => book.Describe(key)).OfType<FriendData>(),
            ],
        };
    }

    [Operation("api/friend/request")]
    internal static void Ask(Call call, RQBFriendHeartSendPacketody asked)
    {
        FriendBook book = new(call);
        long me = call.Citizen.Key, other = asked.friendKey;
        if (other == me)
            throw new Refusal(ResponseError.FRIEND_CANT_ADD_ME);
        if (book.Describe(other) == null)
            throw new Refusal(ResponseError.USER_NOT_FOUND);
        if (book.Find(me, other) is { IsFriend: > 0 })
            throw new Refusal(ResponseError.ALREADY_FRIEND);
        CheckRoom(call, book, other);
        if (book.Find(other, me) != null)
            book.Befriend(me, other, call.Now);
        else
            book.Ask(me, other);
    }

    [Operation("api/friend/approve")]
    internal static void Answer(Call call, RQBFriendApprovePacketBody asked)
    {
        FriendBook book = new(call);
        if (book.Find(asked.friendKey, call.Citizen.Key) is not { IsFriend: 0 })
            throw new Refusal(ResponseError.NO_FRIEND_REQUEST);
        book.Part(asked.friendKey, call.Citizen.Key);
        if (asked.approve != YES)
            return;
        if (book.Describe(asked.friendKey) == null)
            throw new Refusal(ResponseError.USER_NOT_FOUND);
        CheckRoom(call, book, asked.friendKey);
        book.Befriend(call.Citizen.Key, asked.friendKey, call.Now);
        call.Report(QuestSubType.Friend, book.CountFriends(call.Citizen.Key));
    }

    [Operation("api/friend/delete")]
    internal static void Part(Call call, RQBFriendDeletePacketBody asked)
    {
        FriendBook book = new(call);
        foreach (long friend in asked.friends.Take(call.Tables.ContentsConf!.friendMax))
            book.Part(call.Citizen.Key, friend);
    }

    [Operation("api/friend/heart/send")]
    internal static RSBFriendHeartSendPacketody SendHeart(Call call, RQBFriendHeartSendPacketody asked)
    {
        FriendBook book = new(call);
        // Whoever has left is on no list any more.
        FriendBook.Bond[] waiting =
        [
            .. book.Friends().Where(it => (asked.friendKey == 0 || it.Other == asked.friendKey)
                && !IsToday(call, it.Sent) && book.Introduce(it.Other) != null),
        ];
        if (waiting.Length == 0)
            throw new Refusal(ResponseError.NO_MORE_HEART_SEND);
        foreach (FriendBook.Bond friend in waiting)
            book.NoteSent(friend.Other);
        call.Report(QuestSubType.HeartSend, waiting.Length);
        return new RSBFriendHeartSendPacketody { bingoEvent = Bingo.CardOf(call) };
    }

    [Operation("api/friend/heart/receive")]
    internal static RSFriendHeartReceivePacketBody TakeHeart(Call call, RQBFriendHeartSendPacketody asked)
    {
        FriendBook book = new(call);
        if (book.Find(call.Citizen.Key, asked.friendKey) is not { IsFriend: > 0 } friend || !IsToday(call, book.ReceivedFrom(friend)))
            throw new Refusal(ResponseError.NO_FRIEND_HEART);
        call.CountHearts();
        if (call.HasEndlessHearts || call.Belongings.CountOf((int)GoodsType.Heart) >= call.Tables.ContentsConf!.heartMax)
            throw new Refusal(ResponseError.HEART_FULL);
        book.NoteTaken(asked.friendKey);
        RewardItem heart = call.Give((int)GoodsType.Heart, 1);
        call.Report(QuestSubType.HeartReceive);
        return new RSFriendHeartReceivePacketBody { quantity = heart.quantity, heart = heart.total, heartRT = heart.heartRT };
    }

    [Operation("api/friend/info/popup")]
    internal static RSFriendInfo Introduce(Call call, RQFriendInfo asked)
    {
        FriendBook book = new(call);
        // The same as the lists say of him.
        FriendData other = (book.Find(call.Citizen.Key, asked.friendKey) is { IsFriend: > 0 } friend
            ? DescribeFriend(book, friend)
            : book.Describe(asked.friendKey, book.Find(asked.friendKey, call.Citizen.Key))) ?? throw new Refusal(ResponseError.USER_NOT_FOUND);
        Citizen? citizen = call.Citizens.Find(asked.friendKey);
        int[] floors = book.FindNeighbour(asked.friendKey)?.FloorsAt(call) ?? [.. citizen!.Get<Tower>().floors];
        GuildBook guilds = new(call);
        GuildBook.Guild? guild = guilds.FindMember(asked.friendKey) is { IsWaiting: 0 } member ? guilds.Find(member.Guild) : null;
        (long points, long thisWeek) = RaidRanking.PointsOf(call, asked.friendKey);
        return new RSFriendInfo
        {
            deptName = guild?.Name ?? "", badge = (int)(guild?.Badge ?? 0), crank = new Ranking(call, Season.At(call, call.Now)).RankOf(asked.friendKey),
            memo = citizen?.Get<Profile>().memo ?? MemoOf(call, book.FindNeighbour(asked.friendKey)!), floors = floors, floor = (short)floors.Length,
            point = (int)points, spoint = (int)thisWeek, lastStage = other.lastStage, lastTime = other.lastTime,
            // Most haven't come to that road.
            hardStage = other.hardStage > Citizen.NO_STAGE ? other.hardStage : (short)0,
        };
    }

    [Tells]
    internal static void Tell(Call call, RSLoginPacketBody login) => login.friendTime = call.Sane(call.Citizen.Get<Friendship>().looked, period: 0);

    [Tells]
    internal static void Tell(Call call, RSUserLobbyPacketBody lobby)
    {
        RSFriendAllPacketBody all = ListAll(call);
        (lobby.friends, lobby.friendReqs, lobby.friendRecs) = (all.friends, all.requests, all.receives);
    }

    private static RSFriendAllPacketBody ListAll(Call call)
    {
        FriendBook book = new(call);
        book.LetNeighboursAct();
        LetNeighbourAsk(call, book);
        FriendData[] friends = [.. book.Friends().Select(bond => DescribeFriend(book, bond)).OfType<FriendData>()];
        call.Report(QuestSubType.Friend, friends.Length);
        return new RSFriendAllPacketBody
        {
            friends = friends,
            requests = [.. book.Asked().Select(bond => book.Describe(bond.Other, bond)).OfType<FriendData>()],
            receives = [.. book.Asking().Select(bond => book.Describe(bond.Player, bond)).OfType<FriendData>()],
        };
    }

    private static FriendData? DescribeFriend(FriendBook book, FriendBook.Bond bond)
    {
        if (book.Describe(bond.Other, bond) is not { } data)
            return null;
        data.received = book.ReceivedFrom(bond);
        data.lastTime = FriendBook.LastSeen(data, data.received);
        return data;
    }

    private static void LetNeighbourAsk(Call call, FriendBook book)
    {
        Friendship own = call.Citizen.Get<Friendship>();
        if (own.askedOn == call.Today || call.Citizen.FinalStage - Citizen.NO_STAGE < NOTICED_FROM
            || book.CountFriends(call.Citizen.Key) + book.Asking().Length >= POPULAR)
            return;
        own.askedOn = call.Today;
        HashSet<long> chosen = book.Chosen();
        if (call.Tables.Own<Neighbour>().Where(it => !chosen.Contains(it.Key))
            .MinBy(it => (it.language == call.Language ? 0 : 1, Math.Abs(it.StageAt(call) - call.Citizen.FinalStage))) is { } neighbour)
            book.Ask(neighbour.Key, call.Citizen.Key);
    }

    private static void CheckRoom(Call call, FriendBook book, long other)
    {
        int most = call.Tables.ContentsConf!.friendMax;
        if (book.CountFriends(call.Citizen.Key) >= most)
            throw new Refusal(ResponseError.FRIEND_FULL_ME);
        if (!Neighbour.Is(other) && book.CountFriends(other) >= most)
            throw new Refusal(ResponseError.FRIEND_FULL_OTHER);
    }

    private static string MemoOf(Call call, Neighbour neighbour)
    {
        ChatLine[] all = [.. call.Tables.Own<ChatLine>().Where(it => it.when == "memo" && it.topic == neighbour.topic)];
        return all[neighbour.Whim(0, 0, all.Length)].In(neighbour.language);
    }

    private static bool IsToday(Call call, long moment) => moment > 0 && call.DayOf(moment) == call.Today;
}
