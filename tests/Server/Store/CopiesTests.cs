/*
 * Damages, deletes or replaces the town's file and checks what the next world opened on it does:
 * fall back on a numbered copy, keep the broken file under another name, or leave a foreign or
 * newer file as it is. A world is disposed before its file is damaged, and its successor goes into
 * the inherited field, which the base class disposes at the end. A sign-in more than a day after
 * the last copy brings the next one, so the tests steer the copies with the clock. What the world
 * reports is read from the clock's list of problems.
 */
using Bench;
using Microsoft.Data.Sqlite;
using Server;
using Server.Store;

namespace Tests.Server.Store;

public class CopiesTests : TownTest
{
    /// <param name="sound">Bytes at its beginning that are still as they were.</param>
    [Theory, InlineData(0), InlineData(4096), InlineData(65536)]
    public async Task ABrokenFileIsPutAsideAndTheLastCopyTakesItsPlace(int sound)
    {
        Visitor fern = new Visitor(world).SignIn();
        // The second sign-in comes 25 hours later, so a copy is made that already holds this
        // player. Without it only a copy from before he joined would be there.
        clock.Pass(25 * 3600);
        fern.SignIn();
        world.Dispose();
        // SQLite keeps its journals beside the database under names that begin with "town.db-".
        // Left there, they could be applied to the damaged file. The copies, named
        // "town.db.copy-", don't match the pattern.
        foreach (string file in Directory.GetFiles(Path.GetDirectoryName(Town)!, "town.db-*"))
            File.Delete(file);
        byte[] bytes = File.ReadAllBytes(Town);
        // With 0 even SQLite's header is gone. With 4096 or 65536 the header is intact and only
        // what follows is damaged, so looking at the header alone would not be enough. The file
        // must be at least as long as the sound part, or AsSpan throws.
        bytes.AsSpan(sound).Fill((byte)'?');
        File.WriteAllBytes(Town, bytes);

        world = Open();
        Assert.True(await world.Opened);
        Visitor back = new Visitor(world).SignIn();
        Assert.Equal(fern.Known.userKey, back.Known.userKey);
        Assert.Contains(back.Ask<RSMailListPacketBody>("api/mail/all", new RQMailListPacketBody()).mails, it => it.title == 4500017);
        Assert.Contains("put aside", Assert.Single(clock.Problems));
        Assert.True(File.Exists(Town + ".broken"));
    }

    /// <param name="left">What is left of the town; null when nothing is.</param>
    [Theory, InlineData(null), InlineData(""), InlineData("damage")]
    public void TheLastSoundCopyTakesThePlaceOfALostTown(string? left)
    {
        const int LESSON = 5;
        Visitor fern = new Visitor(world).SignIn();
        fern.Ask<PacketBody>("api/user/tutorial", new RQUserTutorialSavePacketBody { tutorials = [LESSON] });
        // Two more days make copies 2 and 3, both with the lesson. Copy 3 is damaged below, so
        // copy 2 has to be chosen.
        for (int day = 0; day < 2; day++)
        {
            clock.Pass(25 * 3600);
            fern.SignIn();
        }
        world.Dispose();
        // Whatever took the town has hurt one of them, too.
        File.WriteAllText(Town + ".copy-3", "damage");
        File.Delete(Town);
        if (left != null)
            File.WriteAllText(Town, left);

        world = Open();
        // Copy 1 is older than the lesson, so falling back too far would show here as an empty
        // list.
        Assert.Equal([LESSON], new Visitor(world).SignIn().Known.tutorials);
        Assert.Contains("last sound copy", Assert.Single(clock.Problems));
    }

    /// <summary>As long as it does, any file looks broken.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void ADiskThatFailsCostsNobodyHisTown(bool isSoonBack)
    {
        world.Dispose();
        byte[] before = File.ReadAllBytes(Town);
        Copies copies = new(Town, clock.Town.Time);
        if (isSoonBack)
        {
            // When the check that is handed in finds the file sound, nothing is moved and the
            // answer is null.
            Assert.Null(copies.PutAside(_ => true));
        }
        else
        {
            // Whoever reads there hears what a failing disk says.
            File.Delete(Town + ".copy-1");
            // On Linux this file can be opened, but a read at its beginning fails with an
            // input/output error. That must come out as an exception and not count as a damaged
            // copy, and the town must still be in its place afterwards.
            File.CreateSymbolicLink(Town + ".copy-1", "/proc/self/mem");
            Assert.Throws<IOException>(() => copies.PutAside(_ => false));
        }
        Assert.Equal(before, File.ReadAllBytes(Town));
        world = Open();
    }

    [Fact]
    public void WhoeverJoinedAfterTheCopyIsNotTakenForTheNextNewcomer()
    {
        Visitor fern = new Visitor(world).SignIn();
        world.Dispose();
        File.WriteAllText(Town, "damage");
        clock.Pass(60);

        world = Open();
        Visitor moss = new Visitor(world, "another device").SignIn();
        // The only copy is older than fern, so the restored town gives the next newcomer the same
        // key that fern had.
        Assert.Equal(fern.Known.userKey, moss.Known.userKey);
        // The shared key must not let fern's old session into the newcomer's account.
        Assert.Equal(ResponseError.SESSION_WRONG, fern.Meet(world).CodeOf("api/user/lobby", new RQUserLobbyPacketBody()));
    }

    [Fact]
    public void WhatWasPutAsideBeforeIsKept()
    {
        // Each round damages the file anew, so a fixed name for the broken file would leave only
        // "damage 2" in the end.
        for (int i = 0; i < 3; i++)
        {
            world.Dispose();
            File.WriteAllText(Town, $"damage {i}");
            world = Open();
            new Visitor(world).SignIn();
        }
        Assert.Equal(["damage 0", "damage 1", "damage 2"],
            Directory.GetFiles(Path.GetDirectoryName(Town)!, "*.broken*").Order().Select(File.ReadAllText));
    }

    /// <summary>
    /// The cases are a plain text file, an SQLite database without a version, and one that has a
    /// version but foreign tables. A version number alone must not make a file a town.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("PRAGMA user_version = 3")]
    public async Task WhatNeverWasATownIsLeftAlone(string? statements)
    {
        string file = Path.Combine(Path.GetDirectoryName(Town)!, "album");
        if (statements == null)
            File.WriteAllText(file, "Our summer by the sea");
        else
        {
            using SqliteConnection album = new($"Data Source={file};Pooling=False");
            album.Open();
            album.Execute($"CREATE TABLE picture (name); {statements}");
        }
        byte[] before = File.ReadAllBytes(file);

        using (World mistaken = new(clock.Town with { File = file }))
            Assert.False(await mistaken.Opened);

        Assert.Equal(before, File.ReadAllBytes(file));
        // Neither a copy nor a renamed file may appear beside the foreign one.
        Assert.Equal([file], Directory.GetFiles(Path.GetDirectoryName(file)!, "album*"));
        Assert.Contains("is no town", Assert.Single(clock.Problems));
    }

    [Fact]
    public void ThreeCopiesAreKept()
    {
        for (int day = 0; day < 6; day++)
        {
            new Visitor(world).SignIn();
            clock.Pass(25 * 3600);
        }
        // Six days bring copies 1 to 6, of which the newest three stay. Numbers go on rising and
        // are not used again.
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
        // Copy 1 is from day 0, copy 2 from day 400, and now it is day 1. Copy 3 must come
        // although the newest copy lies 399 days ahead, both in a running world and in one that
        // has only the files to go by.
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
        // The version changes behind the back of a world that is already open. It must refuse the
        // next request, and so must a world opened afterwards.
        using (SqliteConnection newer = OpenFile())
            newer.Execute("PRAGMA user_version = 9999");
        Assert.Equal(ResponseError.VERSION_WRONG, fern.CodeOf("api/user/withdraw", new PacketBody()));
        world.Dispose();
        world = Open();
        Assert.Equal(ResponseError.VERSION_WRONG, fern.Meet(world).CodeOf("api/user/withdraw", new PacketBody()));
    }
}
