using Tests.Game.Stage;

namespace Tests.Game.Events;

public class MarksTests
{
    [Theory]
    [InlineData(LimitedEvent.FLORIST, 2)]
    [InlineData(LimitedEvent.WAFFLE, 1)]
    public void BlocksBearTheMarksOfTheEvent(LimitedEvent kind, int row)
    {
        using StageGame game = new(1, stage: 10050);
        StageGame.Begin(kind, param1: row);
        game.WaitFor(() => StageGame.IsPlaying, "the stage");
        Assert.True(UserManager.Instance.IsOpenedEvent(kind) > 0);
        Assert.Equal(row, StageGame.Stage.CurrentPhaseBoard!.CurrentCollectEventId);
        game.PlayUntil(() => StageGame.HasEnded, "the end");
        QuestBlockConditionData found = QuestManager.Instance.mBlockConditionData;
        Assert.InRange(kind == LimitedEvent.FLORIST ? found.mFloristDestoryCount : found.mWaffleDestoryCount, 1, int.MaxValue);
        Assert.Empty(game.Errors);
    }
}
