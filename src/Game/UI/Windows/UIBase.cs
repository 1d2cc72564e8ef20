namespace Game.UI.Windows;

/// <summary>A part of the interface that is opened with a record of data.</summary>
public abstract class UIBase : Component
{
    protected IUIInfoData? mData;

    public virtual void SetInfo(IUIInfoData? data) => mData = data;
}

/// <summary>A part of the screen that is there all the time.</summary>
public abstract class UIBaseHUD : UIBase
{
    public SortingLayerType mCurrentLayer;
}
