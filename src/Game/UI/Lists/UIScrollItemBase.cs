namespace Game.UI.Lists;

/// <summary>A row of a list. It is reused for any index, so it has to be filled anew each time.</summary>
public abstract class UIScrollItemBase : Component
{
    public virtual void SetInfo(int index, Action<int>? clickCallBack) { }
}
