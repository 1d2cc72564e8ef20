/*
 * Switches two groups of nodes in opposition and keeps the last choice in mIsActive; the nodes
 * stay as they are until a method is called.
 */
namespace Game.UI.Parts;

/// <summary>Shows one group of objects or the other.</summary>
public sealed class UICustomToggleObject : Component
{
    public Node[] mActivate = [];
    public Node[] mDeactivate = [];
    public bool mIsActive = true;

    public void SetToggleActive(bool active)
    {
        mIsActive = active;
        Show(active, !active);
    }

    public void Toggle() => SetToggleActive(!mIsActive);

    /// <summary>
    /// Leaves mIsActive alone, so a Toggle after this shows the group opposite to the last choice.
    /// </summary>
    public void SetDisableAll() => Show(first: false, second: false);

    private void Show(bool first, bool second)
    {
        foreach (Node thing in mActivate)
            thing.Active = first;
        foreach (Node thing in mDeactivate)
            thing.Active = second;
    }
}
