/*
 * Opens the quest window on its Once tab for a player with forty remembered wins and checks that
 * one press pays what is due: the button's disabled state is off before the press and on after the
 * gifts.
 */
using Tests.Game.Account;
using Tests.Game.Stage;

namespace Tests.Game.Quests;

/// <summary>Somebody who has come far looks at his achievements for the first time.</summary>
public sealed class AchievementTests() : VisitTest(() => Visit.RememberWins(40))
{
    [Fact]
    public void AllStepsThatAreDoneArePaidAtOnce()
    {
        UIUtils.ShortcutsUI(Shortcuts.QUEST);
        UIWindowQuest window = WaitFor<UIWindowQuest>();
        window.mToggles[(int)QuestType.Once].On = true;
        visit.App.StepFor(0.5f);
        Assert.False(window.mAllReceiveDisable!.Active);

        window.OnAllReceiveItem();
        visit.WaitFor(() => StageGame.Open<UIRewardTallPopUp>() != null, "the gifts");
        visit.App.StepFor(0.5f);
        Assert.True(window.mAllReceiveDisable.Active);
    }
}
