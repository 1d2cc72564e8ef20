using Game.Tests.Account;
using Server;
using Server.Events;
using Tests.Server;

namespace Game.Tests.Stage;

/// <summary>A challenge stage that was cut off goes on as long as its season does.</summary>
public sealed class ChallengeResumeTests : IDisposable
{
    private const int HOUR = 3600;

    private readonly TownClock clock = new();
    private readonly World world;
    private readonly string folder = Directory.CreateTempSubdirectory("challenge-").FullName;

    public ChallengeResumeTests()
    {
        clock.Now = DateTimeOffset.FromUnixTimeSeconds(Calendar.WeekOf(clock.Now.ToUnixTimeSeconds()).End - HOUR);
        world = new World(new WorldOptions { Content = Engine.Contents.ContentFolder.Find(), Time = clock, Log = clock.Problems.Add });
    }

    private static PuzzleStageManager Stage => PuzzleStageManager.Instance;

    [Fact]
    public void ItGoesOnWhereItStopped()
    {
        (short stage, int score) = PlayAndLeave();
        using Visit visit = Return();
        visit.WaitFor(() => StageGame.IsPlaying, "play goes on");
        Assert.Equal((StageModeType.Challenge, stage, score), (Stage.LastStageType, Stage.LastSelectedStage, Stage.CurrentScore.score));
        Assert.Empty(clock.Problems);
    }

    [Fact]
    public void AfterTheSeasonNothingIsLeftOfIt()
    {
        PlayAndLeave();
        clock.Pass(HOUR + 1);
        using Visit visit = Return();
        visit.WaitFor(() => StageGame.Open<UIWindowToast>() != null, "an explanation");
        visit.WaitFor(() => visit.Lobby != null, "the lobby again");
        Assert.False(CrashPuzzleDataManager.Instance.LoadJsonCrashStageManager());
    }

    public void Dispose()
    {
        world.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Makes a move in the next stage of the season; then the power goes.</summary>
    private (short Stage, int Score) PlayAndLeave()
    {
        using Visit visit = new(world, folder);
        visit.GoToLobby();
        bool isKnown = false;
        WebManager.Instance.RequestChallengeLobby(reply => isKnown = reply.success);
        visit.WaitFor(() => isKnown, "the season");
        visit.Lobby!.GameStartCallBack(StageModeType.Challenge, UserManager.Instance.GetChallengeStep());
        visit.App.StepFor(0.5f);
        visit.Click(StageGame.Open<UIWindowStageReady>()!, "start");
        visit.WaitFor(() => StageGame.IsPlaying, "the player's turn");
        (Vector2 from, Vector2 to) = Hand.FindMove()!.Value;
        Touch.Drag(from, to);
        visit.WaitFor(() => StageGame.IsPlaying && Stage.CurrentScore.score > 0, "the board settles");
        visit.App.StepFor(0.2f);
        return (Stage.LastSelectedStage, Stage.CurrentScore.score);
    }

    private Visit Return()
    {
        Visit visit = new(world, folder);
        visit.WaitFor(() => StageGame.Open<UIWindowDialogCommon>() is { mIsClose: false }, "the question");
        visit.App.StepFor(0.5f);
        StageGame.Open<UIWindowDialogCommon>()!.OnConfirmClick();
        return visit;
    }
}
