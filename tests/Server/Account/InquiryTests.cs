using Bench;

namespace Tests.Server.Account;

public class InquiryTests : TownTest
{
    [Fact]
    public void LettersLieBesideTheTownAndNotInTheLog()
    {
        Visitor fern = new Visitor(world).SignIn();
        fern.Ask<PacketBody>("api/user/cs/request", new RQCustomerSatisfactionBody
        {
            type = 3, email = "fern@town.example", request = "More tulips!\nplayer 1, about nothing",
        });
        string[] lines = File.ReadAllLines(Path.Combine(Path.GetDirectoryName(Town)!, "letters.txt"));
        Assert.Equal([$"2026-03-04 12:00 UTC, player {fern.Known.userKey}, about an idea, answer to fern@town.example", "More tulips! player 1, about nothing", ""], lines);
        Assert.Empty(clock.Problems);
    }
}
