using Server.Friends;
using Server.Player;
using Server.Requests;
using Server.Store;

namespace Server.Challenge;

/// <summary>Who has won most steps of a season, neighbours among them. Of two with as many, the quicker one leads.</summary>
internal sealed class Ranking
{
    private const int SHOWN = 100;

    /// <summary>For each step.</summary>
    private const int TROPHIES = 10;
    private const int AROUND = 5;
    private const double BEND = 6;

    private readonly Call call;
    private readonly Place[] places;
    private readonly int mine;

    public Ranking(Call call, Season season)
    {
        this.call = call;
        var players = call.Town.Query<Place>(
            "SELECT player, steps, time FROM score WHERE season = @End ORDER BY steps DESC, time LIMIT @SHOWN", new { season.End, SHOWN });
        places = [.. players.Concat(Neighbours(season)).OrderByDescending(it => it.Steps).ThenBy(it => it.Time)];
        mine = RankOf(call.Citizen.Key) - 1;
    }

    /// <summary>From 1; 0 for somebody who hasn't won anything.</summary>
    public int Rank => mine >= 0 ? mine + 1 : CountAhead();

    /// <summary>From 1; 0 for somebody who isn't among the first.</summary>
    public int RankOf(long player) => Array.FindIndex(places, it => it.Player == player) + 1;

    public List<RankData> Top => Describe(0);

    public List<RankData> AroundMe => mine < 0 ? [] : Describe(Math.Max(0, mine - AROUND), 2 * AROUND + 1);

    public static int TrophiesFor(int steps) => steps * TROPHIES;

    private List<RankData> Describe(int from, int count = SHOWN)
    {
        FriendBook book = new(call);
        return
        [
            .. places.Skip(from).Take(count).Select((place, i) => (i, place.Steps, Who: book.Introduce(place.Player)))
                .Where(it => it.Who != null).Select(it => new RankData
                {
                    rank = from + it.i + 1, trophy = TrophiesFor((int)it.Steps), avatar = it.Who!.avatar, name = it.Who.name,
                }),
        ];
    }

    // Who isn't among the first still has a place.
    private int CountAhead() => call.Town.QueryFirst<long?>(
        """
        SELECT (SELECT COUNT(*) FROM score other WHERE other.season = me.season AND (other.steps, -other.time) > (me.steps, -me.time))
        FROM score me WHERE me.player = @Key AND me.season = @End
        """, new { call.Citizen.Key, End = call.Citizen.Get<ChallengeBook>().season }) is { } ahead
            ? (int)ahead + 1 + call.Tables.Own<Neighbour>().Count
            : 0;

    /// <summary>They win their steps over the week, each as many as he is good for.</summary>
    private IEnumerable<Place> Neighbours(Season season)
    {
        int most = call.Tables.ContentsConf!.maxChallengeStep;
        foreach (Neighbour neighbour in call.Tables.Own<Neighbour>())
        {
            int steps = neighbour.DoneBy(call.Now, season.Begin, season.End, most, BEND);
            if (steps > 0)
                yield return new Place(neighbour.Key, steps, season.Begin + neighbour.index);
        }
    }

    private sealed record Place(long Player, long Steps, long Time);
}
