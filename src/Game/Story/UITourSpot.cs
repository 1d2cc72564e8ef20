namespace Game.Story;

/// <summary>A bright spot on a real button, wherever that is. A touch on it is the tour's own, which does what the button would.</summary>
public sealed class UITourSpot : TouchArea
{
    /// <summary>The class of the window in which the button is, and the button's node.</summary>
    public string mWindow = "";
    public string mButton = "";
    public UITourShade mShade = null!;

    /// <summary>Whether the hand comes; a spot may show more than it could.</summary>
    public bool mHasHand = true;

    /// <summary>Pointed at in place of a button of a window.</summary>
    public Node? mTarget;

    private Node? button;

    /// <summary>What is pointed at; null while it isn't there.</summary>
    public Node? Target => mTarget != null ? Shown(mTarget) : Shown(button) ?? (button = Find());

    /// <summary>Whether another window lies on what is pointed at.</summary>
    public bool IsCovered()
    {
        if (mTarget != null || Target is not { } target || target.Get<HitArea>(Search.Below) is not { } area)
            return false;
        Node tour = Node.Get<TutorialStepBase>(Search.Above)!.Node;
        Node? top = Pick.All(area.Middle, target.Channel).FindLast(hit => hit != tour && !hit.IsBelow(tour));
        return top != null && top != target && !top.IsBelow(target) && !target.IsBelow(top);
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

    private static Node? Shown(Node? node) => node.Live is { ActiveInTree: true } ? node : null;

    private Node? Find()
    {
        if (UIResource.GetResourceType(mWindow) is not { } type)
            return null;
        UIBaseWindow? window = UIManager.Instance.GetPoolListClass(type)?.Find(window => window is { Exists: true, mIsClose: false, Node.Active: true });
        return window == null ? null : Find(window.Node);
    }

    /// <summary>Lists also hold rows that nobody sees.</summary>
    private Node? Find(Node within)
    {
        foreach (Node child in within.Children)
        {
            if (child.Active && (child.Name == mButton ? child : Find(child)) is { } found)
                return found;
        }
        return null;
    }
}
