namespace Game.UI.Windows;

/// <summary>A window that the back key closes, as the button in its corner does.</summary>
public abstract class UIClosableWindow : UIBaseWindow
{
    public virtual void OnClose() => Close();

    public override bool OnKeyEscapeExcute()
    {
        OnClose();
        return true;
    }
}
