namespace Game.UI.Windows;

/// <summary>A window of a running stage, which the back key closes.</summary>
public abstract class UIBasePopup : UIBaseWindow
{
    public virtual void OpenPopup(Action? closeCallback) => SetCloseCallBack(closeCallback);

    public virtual void ClosePopup()
    {
        Close();
        TakeAndRunCloseCallback();
    }

    public override bool OnKeyEscapeExcute()
    {
        ClosePopup();
        return true;
    }

    public override bool IsKeyEscapeExcute() => true;
}
