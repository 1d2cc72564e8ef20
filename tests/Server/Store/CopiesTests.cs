using Bench;
using Microsoft.Data.Sqlite;
using Server.Store;

namespace Tests.Server.Store;

public class CopiesTests : TownTest
{
    [Fact]
    public void ABrokenFileIsPutAsideAndTheLastCopyTakesItsPlace()
    {
        Visitor fern = new Visitor(world).SignIn();
        clock.Pass(25 * 3600);
        fern.SignIn();
        world.Dispose();
        foreach (string file in Directory.GetFiles(Path.GetDirectoryName(Town)!, "town.db-*"))
            File.Delete(file);
        File.WriteAllText(Town, "this was a town once, and now it is only a text that is long enough to be one");

        world = Open();
        Visitor back = new Visitor(world).SignIn();
        Assert.Equal(fern.Known.userKey, back.Known.userKey);
        Assert.Contains(back.Ask<RSMailListPacketBody>("api/mail/all", new RQMailListPacketBody()).mails, it => it.title == 4500017);
        Assert.Contains("put aside", Assert.Single(clock.Problems));
        Assert.True(File.Exists(Town + ".broken"));
    }

    [Fact]
    public void ThreeCopiesAreKept()
    {
        for (int day = 0; day < 6; day++)
        {
            new Visitor(world).SignIn();
            clock.Pass(25 * 3600);
        }
        Assert.Equal(["town.db.copy-4", "town.db.copy-5", "town.db.copy-6"],
            Directory.GetFiles(Path.GetDirectoryName(Town)!, "*.copy-*").Select(Path.GetFileName).Order());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void AClockThatWasAheadKeepsNobodyFromCopying(bool isStartedAnew)
    {
        const int DAY = 25 * 3600;
        new Visitor(world).SignIn();
        clock.Pass(400 * DAY);
        new Visitor(world).SignIn();
        clock.Pass(-399 * DAY);
        if (isStartedAnew)
        {
            world.Dispose();
            world = Open();
        }
        new Visitor(world).SignIn();
        Assert.True(File.Exists(Town + ".copy-3"));
    }

    [Fact]
    public void ANewerTownIsLeftAlone()
    {
        Visitor fern = new Visitor(world).SignIn();
        using (SqliteConnection newer = OpenFile())
            newer.Execute("PRAGMA user_version = 9999");
        Assert.Equal(ResponseError.VERSION_WRONG, fern.CodeOf("api/user/withdraw", new PacketBody()));
        world.Dispose();
        world = Open();
        Assert.Equal(ResponseError.VERSION_WRONG, fern.Meet(world).CodeOf("api/user/withdraw", new PacketBody()));
    }
}
