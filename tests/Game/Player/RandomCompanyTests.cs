namespace Tests.Game.Player;

/// <summary>
/// Four who play at once in one town find all that is theirs, and agree about who is whose friend and in which guild.
/// "./dev press --company" goes on where this ends.
/// </summary>
public class RandomCompanyTests
{
    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void AgreesAboutWhatHappened(ulong seed)
    {
        const int ROUNDS = 2, TURNS = 30;
        using SharedTown town = new(seed, days: (int)seed);
        using RandomCompany company = new(town, seed);
        for (int round = 0; round < ROUNDS; round++)
        {
            for (int turn = 0; turn < TURNS; turn++)
                company.Act();
            company.Settle();
        }
    }
}
