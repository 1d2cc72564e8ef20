namespace Tests.Game.Player;

/// <summary>
/// Whoever goes on while answers are on their way ends where he wanted to, with all that is his. "./dev press --haste all" lets
/// each answer come at every moment.
/// </summary>
public class HastyPlayerTests
{
    public static TheoryData<string> Ways => [.. HastyWays.All().Keys];

    [Theory]
    [MemberData(nameof(Ways))]
    public void EndsWhereHeWantedTo(string way)
    {
        using SharedTown town = new(seed: 1);
        using HastyPlayer player = new(town);
        player.Go(HastyWays.All()[way], Fate.After(1.5f));
        player.Go(HastyWays.All()[way], new Fate(0, Lost: 1));
    }
}
