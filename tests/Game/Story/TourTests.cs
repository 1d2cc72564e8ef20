using Game.Tests.Account;
using Game.Tests.Stage;

namespace Game.Tests.Story;

/// <summary>Somebody who has never played is shown around, and does what he is told.</summary>
public sealed class TourTests : VisitTest
{
    private const int FIRST_STAGE = 500001;
    private const int FIRST_PAGE = 500101;
    private const int FIRST_STARS = 500002;
    private const int FIRST_REPAIR = 500003;
    private const int FIRST_FLOOR = 500004;

    private readonly List<int> seen = [];

    private static TutorialManager Tours => TutorialManager.Instance;
    private static LobbyBGManager Town => LobbyBGManager.Instance;

    public TourTests() => ComeBack();

    [Fact]
    public void TheFirstVisitLeadsToAFloorOfOnesOwn()
    {
        ObeyUntil(() => PuzzleStageManager.Instance.IsPlayersTurn, "the first move");
        visit.WinStage();
        int won = Town.mStar;
        ObeyUntil(() => Tours.IsCompleteStep(FIRST_FLOOR), "a new floor");

        Assert.Equal([FIRST_STAGE, FIRST_PAGE, FIRST_STARS, FIRST_REPAIR, FIRST_FLOOR], seen);
        // What was spent in the lesson was only lent.
        Assert.Equal((2, 0, won), (Town.mCurMaxFloor, Town.mStep, Town.mStar));

        seen.Clear();
        ComeBack();
        visit.App.StepFor(3);
        Assert.Empty(seen);
        Assert.NotNull(visit.Lobby);
    }

    [Fact]
    public void WhoeverIsCutShortSeesItAgain()
    {
        Tours.AddCompleteIndex([FIRST_STAGE, FIRST_STARS]);
        UserManager.Instance.SetBestStageIndex(StageModeType.Normal, 10001);
        Tours.RunLobbyTutorial();
        ObeyUntil(() => StageGame.Open<UIWindowMapDeco>() != null, "the price of the awning");
        Assert.Equal(FIRST_REPAIR, Tours.mPlayingTutorialIndex);

        ComeBack();
        Assert.False(Tours.IsCompleteStep(FIRST_REPAIR));
        Assert.Equal(0, Town.mStar);
    }

    private void ComeBack() => ComeBackAfter(TimeSpan.Zero, () => Tours.IsOff = false);

    private void ObeyUntil(Func<bool> isDone, string what)
    {
        for (int i = 0; !isDone(); i++)
        {
            Assert.True(i < 300, $"{what}: {UIManager.Instance.GetTopUI()?.Node.Name}, tour {Tours.mPlayingTutorialIndex}");
            visit.App.StepFor(0.3f);
            if (Tours.mPlayingTutorialIndex is > 0 and int tour && seen.LastOrDefault() != tour)
                seen.Add(tour);
            Hand.Obey();
        }
    }
}
