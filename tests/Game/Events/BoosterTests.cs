/*
 * Checks that the rocket's window follows `last` of the player's record: the number of groups
 * shown, the one light, the title and the animation's state.
 */
using Game.Events.Boosters;

namespace Tests.Game.Events;

public sealed class BoosterTests : EventWindowTest
{
    [Theory]
    [InlineData(0, 0, "", "ground")]
    [InlineData(2, 2, "light_2", "second")]
    [InlineData(3, 3, "light_3", "third")]
    public void TheRocketClimbsToItsStep(int step, int reached, string lit, string place)
    {
        UIEventBoosterPopup popup = Show<UIEventBoosterPopup>(LimitedEvent.BOOSTER, "");
        // Show builds the record without a step, so the step is set afterwards and the window
        // filled again.
        Own.last = step;
        popup.SetEventData(Plan, Own);
        app.StepFor(3);
        Assert.Equal(reached, popup.mGroupObjectArray.Count(group => group.Active));
        Assert.Equal(lit, string.Join(' ', popup.mStepObjectArray.Where(light => light.Active).Select(light => light.Name)));
        Assert.Equal(($"Step {step}", place), (popup.mStepTitle.Text, popup.mBoosterAni.State));
    }
}
