/*
 * Checks how errands are dealt to floors and what becomes of them during the day. The constructor
 * loads the tables and sets the server time to NOW, from which the tests count the end of the day.
 * The town is reached through one shared instance, so a test first lays out its own floors, then
 * hands ReceiveSubMissions the end of the day, today's errands and tomorrow's, and asks which
 * errand is on which floor. IsSpreadEvenly calls ErrandDeal directly and needs no town.
 */
using Game.Tools;

namespace Tests.Game.Town;

/// <summary>Errands live on the whole floors of those who ask for them, and go with the day.</summary>
public sealed class ErrandTests : AppTest
{
    private const long NOW = 1_000_000;

    private static LobbyBGManager Town => LobbyBGManager.Instance;

    public ErrandTests()
    {
        LoadedGame.LoadTables();
        UserManager.Instance.SetServerTime(NOW);
    }

    /// <summary>Floors are numbers, people are letters. A floor may host more than its share when nobody else can.</summary>
    [Theory]
    [InlineData("a:01 b:01 c:01 d:01 e:01", 2, "2 3")]
    [InlineData("a:0 b:0 c:0 d:01 e:01", 2, "2 3")]
    [InlineData("a:0 b:0 c:0 d:0", 2, "4")]
    [InlineData("a: b:", 0, "")]
    public void IsSpreadEvenly(string people, int wholeFloors, string counts)
    {
        // "b:01" becomes the key 98, the code of the letter b, with floors 0 and 1; "a:" leaves an
        // empty list, a person without a home. The key serves as both mission id and provider.
        var homes = people.Split(' ').ToDictionary(person => (int)person[0], person => person[2..].Select(floor => floor - '0').ToList());
        // The day is handed to the deal, so the counts must hold for twenty of them and not just
        // for one lucky draw.
        for (int day = 0; day < 20; day++)
        {
            var errands = homes.Keys.Select(person => (new SubMission { missionId = person }, new SubMissionTable { provider = person }));
            List<SubMissionData> dealt = ErrandDeal.Spread(errands, [], wholeFloors, person => homes[person], day);
            // The counts are sorted, so either floor may have the larger share: five errands on
            // two floors give "2 3". Where all four people live on floor 0 alone it takes "4", and
            // where nobody has a home nothing is dealt.
            Assert.Equal(counts, string.Join(' ', dealt.CountBy(errand => errand.floor).Select(floor => floor.Value).Order()));
        }
    }

    [Fact]
    public void OnlyWholeFloorsHaveSome()
    {
        // At step 9 the only floor isn't whole yet, so the errand that arrives has nowhere to go.
        // The tenth step deals it to floor 0, without asking for the errands again.
        Town.SetFloors([90100], 9, [], [], []);
        Town.ReceiveSubMissions(NOW + 100, [Errand(101)], []);
        Assert.Equal(0, Town.SubMissionCnt);
        Town.SetStep(10, star: 0, isSetLocalData: false);
        Assert.Equal((101, 0), (Town.GetCurSubMissionId(), Town.GetSubMissionData(101)!.floor));
    }

    [Fact]
    public void ASettingDoesWithoutThem()
    {
        GameTableManager.Instance.ContentsConf!.subMission = 0;
        Town.SetFloors([90100, 91100], 0, [], [], []);
        Town.ReceiveSubMissions(NOW + 100, [Errand(101)], [Errand(102)]);
        // This goes past the end of the day, so neither today's 101 nor tomorrow's 102 may turn
        // up.
        app.StepFor(101);
        Assert.Equal(0, Town.SubMissionCnt);
    }

    [Fact]
    public void TomorrowsComeWhenTheDayIsOver()
    {
        Town.SetFloors([90100, 91100], 0, [], [], []);
        // 601 arrives with all 3 done and isn't counted, which leaves 101 as the current one.
        Town.ReceiveSubMissions(NOW + 100, [Errand(101), Errand(601, done: 3)], [Errand(102)]);
        Assert.Equal((1, 101), (Town.SubMissionCnt, Town.GetCurSubMissionId()));
        // 99 seconds stop just short of the end at NOW + 100; two more pass it, and 102 takes over
        // without a new answer.
        app.StepFor(99);
        Assert.Equal(101, Town.GetCurSubMissionId());
        app.StepFor(2);
        Assert.Equal(102, Town.GetCurSubMissionId());
        // A floor that becomes whole now deals the errands of the new day.
        Town.SetSubMissionToday();
        Assert.Equal(102, Town.GetCurSubMissionId());
    }

    /// <summary>The town is told anew after each stage, and people live on several floors.</summary>
    [Fact]
    public void StayOnTheirFloorForTheDay()
    {
        Town.SaveFloorData(new RSFloorAllPacketBody { floors = [90100, 91100, 92100] });
        Town.ReceiveSubMissions(NOW + 100, [Errand(101)], []);
        Town.AllDataWrapping();
        int floor = Town.GetSubMissionData(101)!.floor;
        for (int i = 0; i < 10; i++)
        {
            Town.AllDataWrapping();
            Assert.Equal(floor, Town.GetSubMissionData(101)!.floor);
        }
    }

    /// <summary>The game knows nothing of the floors when it starts, chance has gone on, and an errand may be done.</summary>
    [Fact]
    public void AreOnTheSameFloorAfterARestart()
    {
        for (int day = 0; day < 6; day++)
        {
            // Day 0 has 101, 201 and 301; day 5 wraps round to 601, 101 and 201.
            int[] told = [101 + 100 * day, 101 + 100 * ((day + 1) % 6), 101 + 100 * ((day + 2) % 6)];
            // No errand has the id 0, so nothing is done in this deal. It gives the floors that
            // the later ones are compared with.
            int[] floors = Deal(done: 0);
            foreach (int done in told)
                Assert.Equal(told.Select((id, i) => id == done ? -1 : floors[i]), Deal(done));

            int[] Deal(int done)
            {
                // Forgetting comes first, else a floor could be carried over from the deal before
                // and the test would prove nothing.
                Town.Forget();
                Town.SetFloors([90100, 91100, 92100, 93100, 94000, 95100, 96100, 97100], 0, [], [], []);
                Town.ReceiveSubMissions(NOW + 100, [.. told.Select(id => Errand(id, id == done ? (short)3 : (short)0))], []);
                return [.. told.Select(id => Town.GetSubMissionData(id)?.floor ?? -1)];
            }
        }
    }

    [Fact]
    public void GoWithWhoeverMovesOut()
    {
        Town.SetFloors([90100, 91100, 92100], 0, [], [], []);
        Town.ReceiveSubMissions(NOW + 100, [Errand(201)], []);
        // 91100 is at index 1 and whole, since the floor above it has been begun. Once 93100 takes
        // its place, the one who asked for 201 no longer lives there.
        Assert.True(Town.HasSubMission(1));
        Town.SelectedFloorIDX_ToChange = 1;
        Town.SelectTheme(93100);
        Assert.False(Town.HasSubMission(1));
    }

    [Fact]
    public void WhatIsDoneStaysDone()
    {
        Town.SetFloors([90100, 91100], 0, [], [], []);
        Town.ReceiveSubMissions(NOW + 100, [Errand(101)], []);
        int plays = 0;
        Town.mPlayCallBack = () => plays++;
        Town.OnClickSubMission(101);
        Assert.Equal((1, 101, true), (plays, Town.mDoingSubMissionID, Town.mIsDoingSubMission));
        Town.OnCompleteSubMission();
        // Dealing again must not bring back what was completed since the errands arrived.
        Town.SetSubMissionToday();
        Assert.Equal(0, Town.SubMissionCnt);
    }

    [Fact]
    public void StarsThatAreMissingCanStillBeWon()
    {
        Town.SetFloors([90100, 91100], 0, [], [], []);
        Town.ReceiveSubMissions(NOW + 100, [Errand(101)], []);
        Town.OnClickSubMission(101);
        Town.OnProgressSubMission(2);
        // The worse result comes second: 2 has to survive it, and also the new deal below. As 2 is
        // less than 3, the errand stays on offer.
        Town.OnProgressSubMission(1);
        Assert.Equal(2, Town.GetSubMissionData(101)!.done);
        Town.SetSubMissionToday();
        Assert.Equal(2, Town.GetSubMissionData(101)!.done);
    }

    [Fact]
    public void WithoutAnAnswerTheyStay()
    {
        Town.SetFloors([90100, 91100], 0, [], [], []);
        Town.ReceiveSubMissions(NOW + 100, [Errand(101)], []);
        // Null stands for an answer that never came; the errands at hand must outlast it.
        Town.ReceiveSubMissions(null);
        Assert.Equal(101, Town.GetCurSubMissionId());
    }

    private static SubMission Errand(int id, short done = 0) => new() { missionId = id, done = done };
}
