using Server.Store;

namespace Ways;

/// <summary>
/// Neighbours who play at once, each with troubles of his own. They become friends, found guilds, talk, send each other away and
/// fight bosses. The same seed gives the same play.
/// </summary>
public sealed class RandomCompany : IRandomPlay
{
    private const int FRIENDS = 4;

    /// <summary>One deed in so many is like that of somebody who plays alone.</summary>
    private const int COMPANY = 3;

    private readonly Rng chance;
    private readonly SharedTown town;
    private readonly RandomPlayer[] players;

    public RandomCompany(SharedTown town, ulong seed)
    {
        (this.town, chance) = (town, new Rng(seed));
        // Far enough for guilds.
        players = [.. Enumerable.Range(0, FRIENDS).Select(i => new RandomPlayer(town, seed * FRIENDS + (ulong)i, won: 70 + i))];
    }

    public int Presses => players.Sum(player => player.Presses);
    public double Played => players.Sum(player => player.Played);

    public Action<string>? Told
    {
        set
        {
            for (int i = 0; i < players.Length; i++)
            {
                string who = $"{i + 1}: ";
                players[i].Told = value == null ? null : deed => value(who + deed);
            }
        }
    }

    public void Act()
    {
        foreach (RandomPlayer player in players)
        {
            if (chance.Int(COMPANY) == 0)
                player.Act();
            else
                player.Act(hand => PuzzleStageManager.Instance.IsPlayersTurn ? player.LetPlay() : MeetOthers(hand));
        }
    }

    public void Settle()
    {
        foreach (RandomPlayer player in players)
            player.Settle();
        string[] wrong = [.. SocialLife.FaultsOf(town)];
        if (wrong.Length > 0)
            throw new DeadEndException($"The town's books are wrong: {string.Join("; ", wrong)}");
        foreach (RandomPlayer player in players)
            player.Hear(SocialLife.Ask, () => SocialLife.DifferencesFrom(town));
    }

    public void Dispose()
    {
        foreach (RandomPlayer player in players)
            player.Dispose();
    }

    private string MeetOthers(Rng hand)
    {
        long[] others = [.. players.Select(player => player.Key).Where(key => key > 0 && key != UserManager.Instance.GetUserKey())];
        return others.Length == 0 ? Hand.DoAnything(hand) : SocialLife.Do(town, hand, others[hand.Int(others.Length)]);
    }
}
