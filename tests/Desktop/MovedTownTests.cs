/*
 * Sets up folders of several towns on disk and checks what a player is told who arrives in the
 * town "new" but has played in another one. Play writes the saves and the key of one player in one
 * town, Tell asks for the message, and KeyOf reads which key lies there afterwards. The message
 * holds a shell command in its second line, which the first test really runs.
 */
using System.Diagnostics;
using Desktop;
using Game.Player.Saves;
using Server.Store;

namespace Tests.Desktop;

public sealed class MovedTownTests : FolderTest
{
    /// <summary>
    /// The space and the apostrophe make the command fail in the shell unless it quotes its paths
    /// properly.
    /// </summary>
    private string Servers => Path.Combine(folder, "Mum's games");

    [Theory, InlineData(""), InlineData("players/fern")]
    public void WhoeverDoesWhatHeReadsIsTheSamePlayer(string player)
    {
        Play("former-7450", player, account: "5", key: "his own");
        Play("never-reached", player, account: "device_1", key: "nobody's");
        Play("new", "players/other", account: "6", key: "another's");
        // He has looked around there, and won nothing.
        Play("new", player, account: "7", key: "a newcomer's", last: Citizen.NO_STAGE);

        string[] lines = Tell(player)!.Split('\n');
        // Two lines are one offer, so "never-reached", with its account "device_1", must not add
        // another.
        Assert.Equal(2, lines.Length);
        using (Process shell = Process.Start("bash", ["-c", lines[1]]))
            shell.WaitForExit();

        Assert.Equal("his own", KeyOf("new", player));
        // With an empty player name the folder of the town itself is the player's, and
        // "players/other" lies inside it. Moving the one must leave the other alone.
        Assert.Equal("another's", KeyOf("new", "players/other"));
        Assert.Null(Tell(player));
    }

    [Fact]
    public void WhoeverKnowsNoOtherTownReadsNothing()
    {
        // At this point not even the folder of the servers exists.
        Assert.Null(Tell(""));
        Play("former-7450", "players/other", account: "5", key: "another's");
        // From there he has only his saves.
        Directory.CreateDirectory(Path.Combine(Servers, "half-copied", "LocalMode", "5"));
        // "half-copied" has an account but no file "device", and without a key there is nothing to
        // go on with.
        Assert.Null(Tell(""));
    }

    private string? Tell(string player) => MovedTown.TellNewcomer("http://new", Path.Combine(Servers, "new"), player);

    private string KeyOf(string town, string player) => File.ReadAllText(Path.Combine(Servers, town, player, "device"));

    private void Play(string town, string player, string account, string key, short last = GameTables.FIRST_STAGE)
    {
        string own = Path.Combine(Servers, town, player);
        UserInfoTotal save = new() { mUserInfo = { normalBestStage = last } };
        // This has to come first: it brings the player's folder into being, which
        // File.WriteAllText below wouldn't create.
        SafeFile.Write(Path.Combine(own, "LocalMode", account, "usertotal.csv"), PacketCodec.Write(save));
        File.WriteAllText(Path.Combine(own, "device"), key);
    }
}
