/*
 * Opens a second world on the file that the inherited one already uses and sends requests through
 * both, at the same time or in turn. Keys, lessons and names must agree as if there were one
 * world, though the two share only the file.
 */
using Bench;
using Server;

namespace Tests.Server.Store;

/// <summary>Two windows of the game write one town.</summary>
public class TwoWorldsTests : TownTest
{
    private const int TURNS = 40;

    [Fact]
    public void NoChangeIsLostOrDoubled()
    {
        using World other = Open();
        // Even players go through one world and odd ones through the other, so keys are handed out
        // by both and must still differ.
        Visitor[] players = [.. Enumerable.Range(0, 6).Select(i => new Visitor(i % 2 == 0 ? world : other, $"device {i}").SignIn())];
        Assert.Equal(players.Length, players.Select(it => it.Known.userKey).Distinct().Count());

        Parallel.ForEach(players, player =>
        {
            for (int i = 1; i <= TURNS; i++)
                player.Ask<PacketBody>("api/user/tutorial", new RQUserTutorialSavePacketBody { tutorials = [i] });
        });

        // A fresh sign-in reads what is stored: 40 requests with one lesson each must leave 40
        // lessons.
        Assert.All(players, player => Assert.Equal(TURNS, player.SignIn().Known.tutorials.Length));
        Assert.Empty(clock.Problems);
    }

    [Fact]
    public void ANameBelongsToOnePlayer()
    {
        using World other = Open();
        new Visitor(world).SignIn().Ask<PacketBody>("api/user/name/change", new RQBUserNameChangePacketBody { name = "Éva" });
        Visitor second = new Visitor(other, "another device").SignIn();
        // The names differ only in case, also in the accented letter, which SQLite's own NOCASE
        // would not fold.
        Assert.Equal(ResponseError.UNAVAILABLE_NICKNAME, second.CodeOf("api/user/name/change", new RQBUserNameChangePacketBody { name = "éVA" }));
    }
}
