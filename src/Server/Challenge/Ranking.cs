using Server.Friends;
using Server.Player;
using Server.Store;

namespace Server.Challenge;

/// <summary>Who has won most steps of a season, neighbours among them. Of two with as many, the quicker one leads.</summary>
internal sealed class Ranking(Call call, Season season)
{
    private const int SHOWN = 100;

    /// <summary>For each step.</summary>
    private const int TROPHIES = 10;
    private const int AROUND = 5;
    private const double BEND = 6;

    private readonly Place[] neighbours = [.. FindNeighbours(call, season)];

    public List<RankData> Top => Describe(Sort(FindPlayers(0, SHOWN)).Take(SHOWN), first: 1);

    public static int TrophiesFor(int steps) => steps * TROPHIES;

    /// <summary>From 1; 0 for somebody who hasn't won anything.</summary>
    public int RankOf(long player) => Find(player) is { } place ? CountPlayersAhead(place) + neighbours.Count(place.IsBehind) + 1 : 0;

    /// <summary>Those next to a player, and he himself.</summary>
    public List<RankData> Around(long player)
    {
        if (Find(player) is not { } place)
            return [];
        Place[] near = [.. Sort(FindPlayers(Math.Max(0, CountPlayersAhead(place) - AROUND), 2 * AROUND + 1))];
        int own = Array.IndexOf(near, place), from = Math.Max(0, own - AROUND);
        return Describe(near.Skip(from).Take(2 * AROUND + 1), RankOf(player) - own + from);
    }

    private List<RankData> Describe(IEnumerable<Place> places, int first)
    {
        FriendBook book = new(call);
        return
        [
            .. places.Select((place, i) => (i, place.Steps, Who: book.Introduce(place.Player)))
                .Where(it => it.Who != null).Select(it => new RankData
                {
                    rank = first + it.i, trophy = TrophiesFor((int)it.Steps), avatar = it.Who!.avatar, name = it.Who.name,
                }),
        ];
    }

    private IEnumerable<Place> Sort(IEnumerable<Place> players) =>
        players.Concat(neighbours).OrderByDescending(it => it.Steps).ThenBy(it => it.Time);

    private Place? Find(long player) => Array.Find(neighbours, it => it.Player == player) ?? call.Database.QueryFirst<Place>(
        "SELECT player, steps, time FROM score WHERE season = @End AND player = @player", new { season.End, player });

    // A town may have thousands of players: only those are read who are shown.
    private IEnumerable<Place> FindPlayers(int from, int count) => call.Database.Query<Place>(
        "SELECT player, steps, time FROM score WHERE season = @End ORDER BY steps DESC, time, player LIMIT @count OFFSET @from",
        new { season.End, count, from });

    private int CountPlayersAhead(Place place) => (int)call.Database.QueryFirst<long>(
        "SELECT COUNT(*) FROM score WHERE season = @End AND (steps, -time, -player) > (@Steps, -@Time, -@Player)",
        new { season.End, place.Steps, place.Time, place.Player });

    /// <summary>They win their steps over the week, each as many as he is good for.</summary>
    private static IEnumerable<Place> FindNeighbours(Call call, Season season)
    {
        int most = call.Tables.ContentsConf!.maxChallengeStep;
        foreach (Neighbour neighbour in call.Tables.Own<Neighbour>())
        {
            int steps = neighbour.DoneBy(call.Now, season.Begin, season.End, most, BEND);
            if (steps > 0)
                yield return new Place(neighbour.Key, steps, neighbour.TimeOf(steps, season.Begin, season.End, most, BEND));
        }
    }

    private sealed record Place(long Player, long Steps, long Time)
    {
        public bool IsBehind(Place other) => other.Steps > Steps || (other.Steps == Steps && other.Time < Time);
    }
}
