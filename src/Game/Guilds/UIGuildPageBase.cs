namespace Game.Guilds;

/// <summary>A page of the guild's window, or of its leader's.</summary>
public abstract class UIGuildPageBase : Component
{
    /// <summary>Comes each time that a tab is opened, whether it is this page's or not.</summary>
    public abstract void ShowPage(bool IsShow);
}
