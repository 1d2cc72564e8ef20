namespace Game.Story.Tours;

/// <summary>Guilds are open.</summary>
[Window(50024)]
public sealed class TutorialStep24 : TutorialStepBase
{
    public override bool IsAble => UIUtils.HasShortcut(Shortcuts.GUILD);

    public void OnGoGuild()
    {
        RunNextStep();
        UIUtils.CreateGuildUI();
    }
}
