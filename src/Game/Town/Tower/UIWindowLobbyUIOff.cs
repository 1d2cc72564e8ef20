namespace Game.Town.Tower;

/// <summary>The town without any buttons, except one that brings them back.</summary>
[Window(30055)]
public sealed class UIWindowLobbyUIOff : UIBaseWindow
{
    /// <summary>Comes when the others are gone.</summary>
    public Node mObjShow = null!;
    public float mFadeTime = 0.35f;

    private readonly List<IFaded> hidden = [];

    /// <summary>The open window, or null.</summary>
    public static UIWindowLobbyUIOff? Inst => UIManager.Instance.FindUIWindow<UIWindowLobbyUIOff>(active: true);

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        mObjShow.Active = false;
        hidden.Clear();
        hidden.AddRange(UIRootDontDestory.GetOrCreate().Node.GetAll<ILobbyControl>()
            .OfType<UIBaseWindow>().Select(window => window.mPanel).OfType<Panel>());
        if (UIWindowLobbyBG.mInst is { } town)
        {
            hidden.AddRange(town.Signs);
            town.OfferFloor(false);
        }
        Change(Node, at => Fade(1 - at), mFadeTime).Ended(() => mObjShow.Active = true);
    }

    /// <summary>Not before everything is hidden: that would bring back what is still going.</summary>
    public void OnClickClose()
    {
        if (mObjShow.Active)
            Close();
    }

    public override bool OnKeyEscapeExcute()
    {
        OnClickClose();
        return true;
    }

    public override bool IsKeyEscapeExcute() => true;

    protected override void OnHidden()
    {
        base.OnHidden();
        StopAll();
        Fade(1);
        hidden.Clear();
        UIWindowLobbyBG.mInst?.OfferFloor(true);
    }

    private void Fade(float alpha)
    {
        foreach (IFaded control in hidden)
            control.Alpha = alpha;
    }
}
