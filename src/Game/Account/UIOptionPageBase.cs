namespace Game.Account;

/// <summary>A page of the options.</summary>
public abstract class UIOptionPageBase : Component
{
    /// <summary>The page is chosen, or another one.</summary>
    public abstract void ShowPage(UIOptionPopup option, bool isShow);

    /// <summary>Does what the back key does on this page; false lets it close the options.</summary>
    public virtual bool OnKeyEscapeExcute() => false;

    /// <summary>The options are about to close.</summary>
    public virtual void OnCloseProcess() { }
}
