/*
 * A button moves the tour on first, then opens the guilds.
 */
namespace Game.Story.Tours;

/// <summary>Guilds are open.</summary>
[Window(50024)]
public sealed class TutorialStep24 : TutorialStepBase
{
    public void OnGoGuild()
    {
        RunNextStep();
        UIUtils.CreateGuildUI();
    }
}
