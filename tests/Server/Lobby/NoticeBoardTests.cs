/*
 * Looks at the lobby on 28 days in a row, signing in anew each day because the clock of the town
 * has moved on. One test collects the banners and fetches their pictures, the other compares the
 * events they advertise with those that are open to the player.
 */
using Bench;
using Server;

namespace Tests.Server.Lobby;

public class NoticeBoardTests : TownTest
{
    [Fact]
    public async Task EveryBannerHasItsPicture()
    {
        Visitor fern = new Visitor(world).SignIn();
        HashSet<string> seen = [];
        // Four whole weeks, so each weekday comes up four times.
        for (int day = 0; day < 28; day++)
        {
            BannerData[] banners = fern.SignIn().Ask<RSUserLobbyPacketBody>("api/user/lobby", new RQUserLobbyPacketBody()).banners;
            Assert.InRange(banners.Length, 3, 7);
            Assert.DoesNotContain(banners, it => it.linkEn.StartsWith("SHOP", StringComparison.Ordinal));
            // It says when this month's pass is over, not when the calendar begins anew. That hides nothing new.
            BannerData pass = Array.Find(banners, it => it.linkEn == nameof(Shortcuts.PLAYPASS))!;
            Assert.Equal((GameTables.EndOfMonth(clock.Now.ToUnixTimeSeconds()), banners.Max(it => it.priority)), (pass.end, pass.priority));
            seen.UnionWith(banners.Select(it => it.bannerEn));
            clock.Pass(24 * 3600);
        }
        // A PNG file begins with the byte 0x89 and the letters PNG. Each picture is fetched once,
        // however many days showed it.
        foreach (string picture in seen)
            Assert.Equal([0x89, .. "PNG"u8], (await Fetch(picture)).Data[..4]);
        // Shows that a missing picture would be noticed above.
        Assert.Equal(404, (await Fetch("nothing.png")).Status);

        Task<Reply> Fetch(string name) => world.Answer(new Uri($"{GameConfiguration.HOME}/content/img/{name}"), null);
    }

    /// <summary>Who has won the whole road has no new stages for the run. A letter brings something in its place, and says so.</summary>
    [Fact]
    public void NobodyIsInvitedToWhatIsClosedToHim()
    {
        Visitor fern = new Visitor(world).SignIn();
        // Puts the player at the last normal stage before any day is looked at.
        Change(fern, it => it.FinalStage = (short)Tables.GetNormalMaxStage());
        const int INSTEAD = 4500021;
        bool hasLetter = false;
        for (int day = 0; day < 28; day++)
        {
            clock.Pass(24 * 3600);
            var lobby = fern.SignIn().Ask<RSUserLobbyPacketBody>("api/user/lobby", new RQUserLobbyPacketBody());
            // Banners also link to things that are no events; only names found in LimitedEvent
            // count here.
            var invited = lobby.banners.Select(it => it.linkEn).Where(Enum.GetNames<LimitedEvent>().Contains);
            Assert.Empty(invited.Except(lobby.eventMasters.Select(it => it.name)));
            // The mail is asked for each day, even after the letter was found, as |= evaluates
            // both sides.
            hasLetter |= fern.Ask<RSMailListPacketBody>("api/mail/all", new RQMailListPacketBody()).mails.Any(it => it.title == INSTEAD);
        }
        Assert.True(hasLetter);
    }
}
