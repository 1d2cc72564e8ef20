namespace Tests.Game.Player;

/// <summary>
/// Whatever is pressed, and whatever becomes of line, computer and town meanwhile: there is a way home, and nothing is lost.
/// "./dev press" goes on where this ends.
/// </summary>
public class RandomPlayerTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void ComesHomeWithAllThatIsHis(ulong seed)
    {
        const int ROUNDS = 5, PRESSES = 40;
        using SharedTown town = new(seed, days: (int)seed);
        using RandomPlayer player = new(town, seed, won: 10 * (int)seed);
        for (int round = 0; round < ROUNDS; round++)
        {
            for (int press = 0; press < PRESSES; press++)
                player.Act();
            player.Settle();
        }
    }
}
