using Game.Puzzle.Board;

namespace Tests.Game.Puzzle.Board;

public sealed class PuzzleConfigurationTests : AppTest
{
    [Theory]
    [InlineData("""{ "mEaseInBlockDragMovementTime": 0, "mEaseOutBlockDragMovementTime": 20 }""", 0.01f, 10f, null)]
    [InlineData("""{ "mEaseInBlockDragMovementCurve": "0:0 0.5:1.2 1:1" }""", 0.16f, 0.12f, 1.2f)]
    public void TakesWhatIsStoredWithinReason(string json, float easeIn, float easeOut, float? halfway)
    {
        app.Assets.UseNothingPackaged();
        app.Assets.Mount(new AssetTexts { ["settings/puzzle_conf.json"] = json });

        PuzzleConfiguration.Load();

        Assert.Equal(easeIn, PuzzleConfiguration.EaseInBlockDragMovementTime);
        Assert.Equal(easeOut, PuzzleConfiguration.EaseOutBlockDragMovementTime);
        Assert.Equal(halfway, PuzzleConfiguration.EaseInBlockDragMovement?.At(0.5f));
    }
}
