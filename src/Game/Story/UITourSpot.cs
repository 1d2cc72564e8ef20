namespace Game.Story;

/// <summary>A bright spot on a real button, wherever that is. A touch on it is the tour's own, which does what the button would.</summary>
public sealed class UITourSpot : TouchArea
{
    /// <summary>The class of the window in which the button is, and the button's node.</summary>
    public string mWindow = "";
    public string mButton = "";
    public UITourShade mShade = null!;

    private Node? target;

    /// <summary>What is pointed at; null while it isn't there.</summary>
    [NotAuthored]
    public Node? Target
    {
        get => target.Live is { ActiveInTree: true } ? target : target = Find();
        set => target = value;
    }

    /// <summary>The bright part, in the shade's own space.</summary>
    protected override Rect Box => mShade.Spot == this ? mShade.Hole : default;

    protected override void OnShown()
    {
        base.OnShown();
        mShade.Spot = this;
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        if (mShade.Spot == this)
            mShade.Spot = null;
    }

    protected override void OnClick()
    {
        SoundManager.Instance.PlaySound(SoundManager.mButtonClickSound);
        base.OnClick();
    }

    private Node? Find() => UIResource.GetResourceType(mWindow) is not { } type ? null
        : UIManager.Instance.GetPoolListClass(type)?.Find(window => window is { Exists: true, mIsClose: false, Node.ActiveInTree: true })?
            .Node.FindChildRecursively(mButton) is { ActiveInTree: true } button ? button : null;
}
