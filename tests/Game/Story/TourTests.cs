using Game.Tests.Account;
using Game.Tests.Stage;
using Server;

namespace Game.Tests.Story;

/// <summary>Somebody who has never played is shown around.</summary>
public sealed class TourTests : IDisposable
{
    private readonly World world = new(new WorldOptions { Content = Engine.Contents.ContentFolder.Find(), Log = _ => { } });
    private readonly string folder = Directory.CreateTempSubdirectory("tours-").FullName;
    private readonly Visit visit;

    private static TutorialManager Tours => TutorialManager.Instance;

    public TourTests()
    {
        visit = new Visit(world, folder, () => Tours.IsOff = false);
        visit.GoToLobby();
    }

    [Fact]
    public void APageKeepsTheBoardStill()
    {
        visit.EnterStage();
        visit.WaitFor(() => StageGame.Open<TutorialInGame>() != null, "the first page");
        visit.App.StepFor(0.5f);
        Assert.False(PuzzleStageManager.Instance.IsPlayersTurn);
        visit.Click(StageGame.Open<TutorialInGame>()!, "done");
        visit.WaitFor(() => PuzzleStageManager.Instance.IsPlayersTurn, "the player's turn");
        Assert.True(Tours.IsCompleteStep(500101));
    }

    public void Dispose()
    {
        visit.Dispose();
        world.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
