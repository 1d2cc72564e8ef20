using Server.Account;
using Server.Contents;
using Server.Player;
using Server.Store;

namespace Server.Friends;

/// <summary>Who is whose friend, and who would like to be.</summary>
internal sealed class FriendBook(Call call)
{
    private const long DAY = 24 * 60 * 60;

    /// <summary>How long somebody can be asked before it is forgotten.</summary>
    private const long PATIENCE = 30 * DAY;
    private const int MINUTE = 60;

    /// <summary>Minutes after which a neighbour has certainly answered.</summary>
    private const int SLOWEST_ANSWER = 15;

    /// <summary>Of three days, a neighbour thinks of his friends on two.</summary>
    private const int FORGETFUL = 3;

    private readonly Dictionary<long, FriendData?> met = [];

    private long Me => call.Citizen.Key;

    public sealed record Bond(long Player, long Other, long IsFriend, long Time, long Sent, long Taken);

    public Bond? Find(long player, long other) => call.Database.QueryFirst<Bond>(
        "SELECT player, other, isFriend, time, sent, taken FROM friend WHERE player = @player AND other = @other AND time > 0", new { player, other });

    public Bond[] Friends() => Read("player = @Me AND isFriend");

    /// <summary>Whom the player asked.</summary>
    public Bond[] Asked() => Read("player = @Me AND NOT isFriend AND time > @since");

    /// <summary>Who asked him.</summary>
    public Bond[] Asking() => Read("other = @Me AND NOT isFriend AND time > @since");

    /// <summary>All whom he asked or who are his friends.</summary>
    public HashSet<long> Chosen() => [.. call.Database.Query<long>("SELECT other FROM friend WHERE player = @Me AND time > 0", new { Me })];

    /// <summary>All who asked him or are his friends.</summary>
    public HashSet<long> Choosing() => [.. call.Database.Query<long>("SELECT player FROM friend WHERE other = @Me AND time > 0", new { Me })];

    public int CountFriends(long player) => call.Database.QueryFirst<int>(
        "SELECT COUNT(*) FROM friend WHERE player = @player AND isFriend", new { player });

    public void Ask(long from, long whom) => Bind(from, whom, isFriend: false, call.Now);

    public void Befriend(long one, long other, long time)
    {
        Bind(one, other, isFriend: true, time);
        Bind(other, one, isFriend: true, time);
    }

    /// <summary>Undoes what is between two. Today's hearts stay noted, or whoever parts and meets again could send more of them.</summary>
    public void Part(long one, long other) => call.Database.Execute(
        """
        UPDATE friend SET isFriend = 0, time = 0 WHERE (player = @one AND other = @other) OR (player = @other AND other = @one);
        DELETE FROM friend WHERE player IN (@one, @other) AND time = 0 AND MAX(sent, taken) < @yesterday
        """, new { one, other, yesterday = call.Now - 2 * DAY });

    public void NoteSent(long friend) =>
        call.Database.Execute("UPDATE friend SET sent = @Now WHERE player = @Me AND other = @friend", new { call.Now, Me, friend });

    public void NoteTaken(long friend) =>
        call.Database.Execute("UPDATE friend SET taken = @Now WHERE player = @Me AND other = @friend", new { call.Now, Me, friend });

    /// <summary>When a friend last sent a heart that wasn't taken yet; 0 if there is none.</summary>
    public long ReceivedFrom(Bond bond)
    {
        long sent = FindNeighbour(bond.Other) is { } neighbour ? HeartOf(neighbour) : Find(bond.Other, Me)?.Sent ?? 0;
        return sent > bond.Taken && sent >= bond.Time ? sent : 0;
    }

    public Neighbour? FindNeighbour(long key) => Neighbour.Is(key) ? Neighbour.Find(call.Tables.Own<Neighbour>(), key) : null;

    /// <summary>Neighbours take a while to answer who asked them, and ask somebody new now and then.</summary>
    public void LetNeighboursAct()
    {
        // They have long answered whoever comes back after a season.
        foreach (Bond asked in Read("player = @Me AND NOT isFriend AND time > 0"))
        {
            if (FindNeighbour(asked.Other) is { } neighbour
                && asked.Time + neighbour.Whim(Me, asked.Time, SLOWEST_ANSWER) * MINUTE is var answered && answered <= call.Now)
                Befriend(Me, asked.Other, answered);
        }
    }

    /// <summary>Describes the other one of a bond.</summary>
    public FriendData? Describe(long key, Bond? bond = null)
    {
        if (Introduce(key) is not { } data)
            return null;
        (data.time, data.sent, data.expire) = (bond?.Time ?? 0, bond?.Sent ?? 0, bond is { IsFriend: 0 } ? bond.Time + PATIENCE : 0);
        if (bond is { IsFriend: > 0 } || bond?.Player == key)
            data.lastTime = LastSeen(data, bond.Time);
        data.departmentId = call.Database.QueryFirst<long?>("SELECT guild FROM member WHERE player = @key AND NOT isWaiting", new { key }) ?? 0;
        return data;
    }

    /// <summary>What everybody sees of somebody; null for whoever has left. It is looked up once, as lists name many of them often.</summary>
    public FriendData? Introduce(long key)
    {
        if (!met.TryGetValue(key, out FriendData? data))
            met[key] = data = Meet(key);
        return data;
    }

    /// <summary>When somebody was last here. Neighbours' visits aren't noted, but they were when they asked, answered or sent something.</summary>
    public static long LastSeen(FriendData who, long deed) => Neighbour.Is(who.friendKey) ? Math.Max(who.lastTime, deed) : who.lastTime;

    private FriendData? Meet(long key)
    {
        FriendData data = new() { friendKey = key };
        if (FindNeighbour(key) is { } neighbour)
        {
            data.name = neighbour.name;
            (data.avatar, data.charlv) = (neighbour.helper, neighbour.level);
            data.lastStage = neighbour.StageAt(call);
            data.hardStage = Citizen.NO_STAGE;
            data.lastTime = call.Now - neighbour.Whim(0, call.Today, (int)DAY);
            return data;
        }
        if (call.Citizens.Find(key) is not { } citizen || citizen.Get<Papers>().withdrawn > 0)
            return null;
        data.name = call.CallingOf(citizen);
        data.avatar = citizen.Get<Profile>().avatar;
        data.charlv = citizen.Get<Belongings>().helpers.TryGetValue(data.avatar, out Helper? helper) ? helper.level : (short)1;
        (data.lastStage, data.hardStage, data.lastTime) = (citizen.FinalStage, citizen.HardStage, citizen.Visit);
        return data;
    }

    private void Bind(long player, long other, bool isFriend, long time) => call.Database.Execute(
        """
        INSERT INTO friend (player, other, isFriend, time, sent, taken) VALUES (@player, @other, @isFriend, @time, 0, 0)
        ON CONFLICT DO UPDATE SET isFriend = @isFriend, time = @time
        """, new { player, other, isFriend, time });

    private Bond[] Read(string condition) =>
    [
        .. call.Database.Query<Bond>(
            $"SELECT player, other, isFriend, time, sent, taken FROM friend WHERE {condition} ORDER BY time DESC", new { Me, since = call.Now - PATIENCE }),
    ];

    private long HeartOf(Neighbour neighbour)
    {
        if (neighbour.Whim(Me, call.Today, FORGETFUL) == 0)
            return 0;
        long moment = call.Midnight - DAY + neighbour.Whim(Me, -call.Today, (int)DAY * 3 / 4);
        return moment <= call.Now ? moment : 0;
    }
}
