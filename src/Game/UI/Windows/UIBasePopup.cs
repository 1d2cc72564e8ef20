namespace Game.UI.Windows;

/// <summary>A window of a running stage, which the back key closes.</summary>
public abstract class UIBasePopup : UIBaseWindow
{
    /// <summary>Closes a notice for whoever has read it. It goes first: the next touch is meant for the board.</summary>
    public Node? mSkip;

    public virtual void OpenPopup(Action? closeCallback)
    {
        mSkip.SetActiveSelf(true);
        SetCloseCallBack(closeCallback);
    }

    public virtual void ClosePopup()
    {
        // A notice that is closed by hand would close a second time.
        CallOff(nameof(ClosePopup));
        mSkip.SetActiveSelf(false);
        Close();
        TakeAndRunCloseCallback();
    }

    public override bool OnKeyEscapeExcute()
    {
        ClosePopup();
        return true;
    }

    public override bool IsKeyEscapeExcute() => true;

    /// <summary>Enter closes what a tap would close.</summary>
    public override bool OnKeyConfirmExcute()
    {
        if (mSkip is { ActiveInTree: true })
            ClosePopup();
        return true;
    }
}
