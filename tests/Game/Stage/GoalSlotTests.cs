using Game.Tools;

namespace Tests.Game.Stage;

public sealed class GoalSlotTests : AppTest
{
    [Theory]
    [InlineData(8)]
    [InlineData(120000)]
    public void WhateverIsAskedForStaysOnItsCard(int count)
    {
        LoadedGame.Prepare();
        UIStageGoal goal = app.Service<TemplateLibrary>().Get("parts/goal_slot")!.Create().Get<UIStageGoal>()!;

        UIStageGoal.Show([goal], [new("piece_red", count)]);

        Rect card = goal.Node.Get<Sprite>()!.Box;
        Rect words = goal.mLabelTabel!.Node.WidgetBounds(goal.Node);
        Assert.InRange(words.Width, 1, card.Width);
        Assert.Equal(card.Center.X, words.Center.X, 5f);
    }
}
