namespace Game.UI.Windows;

/// <summary>A window to read, from which only one way leads on: Enter goes it as well as the back key.</summary>
public abstract class UINoticeWindow : UIClosableWindow
{
    public override bool OnKeyConfirmExcute() => OnKeyEscapeExcute();
}
