namespace Game.Guilds;

/// <summary>A page of the guild's window, or of its leader's.</summary>
public abstract class UIGuildPageBase : Component
{
    /// <summary>Whether the player is offered its tab now. Most pages are for members.</summary>
    public virtual bool IsOffered => GuildManager.Instance.IsGuildJoined();

    /// <summary>Whether something waits for him there.</summary>
    public virtual bool HasNews => false;

    /// <summary>Comes each time that a tab is opened, whether it is this page's or not.</summary>
    public abstract void ShowPage(bool IsShow);
}
