namespace Game.Guilds;

/// <summary>A page of the guild's window, or of its leader's.</summary>
public abstract class UIGuildPageBase : Component
{
    protected UIWindowGuild? mUIWindowGuild;
    protected UIGuildManagementPopup? mUIGuildManagementPopup;

    /// <summary>Comes each time that a tab is opened, whether it is this page's or not.</summary>
    public virtual void ShowPage(bool IsShow) { }

    public virtual void SetParent(UIWindowGuild window) => mUIWindowGuild = window;
    public virtual void SetParent(UIGuildManagementPopup popup) => mUIGuildManagementPopup = popup;
}
