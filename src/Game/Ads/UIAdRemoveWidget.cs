namespace Game.Ads;

/// <summary>Leads to a game without adverts, and shows whether the player has it already.</summary>
public sealed class UIAdRemoveWidget : Component
{
    public Node? mOnObject;
    public Node? mOffObject;

    public void Refresh() => SetOn(InventoryManager.Instance.IsUseAdRemovePeriod());

    public void SetOn(bool isOn)
    {
        mOnObject.SetActiveSelf(isOn);
        mOffObject.SetActiveSelf(!isOn);
    }

    public void OnClickButton() => UIManager.Instance.OpenModalWindow<UIWindowShopAdRemove>();
}
