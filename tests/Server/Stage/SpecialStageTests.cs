/*
 * Plays special stages as a client would and checks which ones are open on a day, what a win
 * brings and what happens when the day turns. The tests put a player's progress straight into the
 * town's file, then ask for today's list and play by a start request followed by an end request.
 * Days change only when a test moves the clock, so the order of clock steps and requests decides
 * which list a player sees.
 */
using Bench;

namespace Tests.Server.Stage;

public class SpecialStageTests : TownTest
{
    [Fact]
    public void EachDayHasItsOwn()
    {
        Visitor fern = new Visitor(world).SignIn();
        Change(fern, it => it.FinalStage = (short)Tables.GetNormalMaxStage());
        var lobby = fern.Ask<RSUserLobbyPacketBody>("api/user/lobby", new RQUserLobbyPacketBody());
        Assert.Equal(3, lobby.smToday.Length);
        short stage = lobby.smToday[0].id;
        // Tomorrow's stages are already announced, but starting one today is refused.
        Assert.Equal(ResponseError.MISSION_TIME_OVER, fern.CodeOf("api/stage/start", Start(lobby.smTomorrow[0].id)));

        RewardItem[] first = Win(fern, stage, score: 999_999);
        Assert.Contains(first, it => it.itemId >= 1100 && it.quantity > 0);
        Assert.Contains(first, it => it.itemId == 5);
        // The same stars bring their gifts once a day.
        Assert.Equal([10], Win(fern, stage, score: 999_999).Select(it => it.itemId));

        // A play that outlasts the day gives back its heart, and nothing else.
        fern.Ask<PacketBody>("api/stage/start", Start(lobby.smToday[1].id));
        // The clock is set to the very second of expiry, which must already count as the next day.
        // The stage was started before it and is ended after it.
        clock.Now = DateTimeOffset.FromUnixTimeSeconds(lobby.smExpire);
        Assert.Equal([5], End(fern, lobby.smToday[1].id, score: 999_999).Select(it => it.itemId));
        var next = fern.Ask<RSSpecialMissionStagePacketBody>("api/specialmission/all");
        // What was announced as tomorrow's list has to become today's unchanged, and its grades
        // begin at 0 again.
        Assert.Equal(lobby.smTomorrow.Select(it => it.id), next.today.Select(it => it.id));
        Assert.All(next.today, it => Assert.Equal(0, it.grade));
    }

    [Fact]
    public void GuestsKeepToBoardsThatThePlayerKnows()
    {
        const short WON = 10013;
        Visitor fern = new Visitor(world).SignIn();
        Change(fern, it => it.FinalStage = WON);
        HashSet<short> met = [];
        for (int day = 0; day < 12; day++)
        {
            short[] today = [.. List(fern).today.Select(it => it.id)];
            Assert.Equal(3, today.Distinct().Count());
            // The stage number in a special stage's table row must not lie beyond the player's
            // progress.
            Assert.All(today, stage => Assert.InRange(Tables.GetStageTable(StageModeType.Special, stage)!.stage, 0, WON));
            met.UnionWith(today);

            // A win doesn't send anybody away who is there.
            Change(fern, it => it.FinalStage = (short)Tables.GetNormalMaxStage());
            // Once the day's list has been asked for, it stays fixed even when progress jumps to
            // the last stage. Progress is put back afterwards, so the next day is again chosen for
            // 10013.
            Assert.Equal(today, List(fern).today.Select(it => it.id));
            Change(fern, it => it.FinalStage = WON);
            clock.Pass(24 * 3600);
        }
        Assert.True(met.Count > 3);
    }

    [Fact]
    public void ABeginnerHasNoGuestsBeforeHeKnowsTheirBoards()
    {
        Visitor fern = new Visitor(world).SignIn();
        Assert.Empty(List(fern).today);
        Change(fern, it => it.FinalStage = 10007);
        Assert.Empty(List(fern).today);
        // The limit is exact: at 10007 the list is empty, at 10008 three come at once. The ids are
        // sorted because their order isn't checked.
        Change(fern, it => it.FinalStage = 10008);
        Assert.Equal([13001, 13002, 13003], List(fern).today.Select(it => (int)it.id).Order());
    }

    private static RSSpecialMissionStagePacketBody List(Visitor visitor) =>
        visitor.Ask<RSSpecialMissionStagePacketBody>("api/specialmission/all");

    private static RewardItem[] Win(Visitor visitor, short stage, int score)
    {
        visitor.Ask<PacketBody>("api/stage/start", Start(stage));
        return End(visitor, stage, score);
    }

    /// <summary>
    /// Kept apart from the start request so that a test can let time pass between the two.
    /// </summary>
    private static RewardItem[] End(Visitor visitor, short stage, int score) => visitor.Ask<RSStageEndPacketBody>("api/stage/end",
        new RQStageEndPacketBody { stageId = stage, mode = (short)StageModeType.Special, result = 1, starScore = score }).received;

    private static RQBStageStartPacketBody Start(short stage) => new() { stageId = stage, mode = (short)StageModeType.Special };
}
