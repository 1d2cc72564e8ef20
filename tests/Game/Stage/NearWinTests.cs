using Game.Puzzle.Pieces.Obstacles;

namespace Tests.Game.Stage;

/// <summary>What whoever has run out of moves reads before he pays for more.</summary>
public class NearWinTests
{
    [Fact]
    public void OfABucketItIsThePiecesThatItStillWants()
    {
        const short A_BUCKET = 10053, HEART = 1005;
        using StageGame game = new(seed: 1, stage: A_BUCKET);
        game.WaitFor(() => StageGame.IsPlaying, "the first move");
        StageGame.Stage.SetLimit(1);
        Hand.Swipe();
        game.WaitFor(() => StageGame.Open<UIMissionContinuePopup>() != null, "the offer");

        BucketBlock bucket = StageGame.Stage.CurrentPhaseBoard!.CenterLayer.OfType<BucketBlock>().Distinct().Single();
        Assert.InRange(bucket.CollectCount, 2, 40);
        Assert.Equal(
            [new(Path.GetFileNameWithoutExtension(GameTableManager.Instance.GetBlockData(HEART)!.Value.icon), bucket.CollectCount)],
            UIWindowStageScreen.Instance!.Missing);
    }
}
