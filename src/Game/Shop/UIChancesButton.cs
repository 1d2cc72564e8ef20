namespace Game.Shop;

/// <summary>Leads to the chances of what a pack leaves to luck, in countries where that has to be told.</summary>
public sealed class UIChancesButton : Component
{
    public void Show(PackageTable? package) => Node.Active = package is { probabilityBtn: 1 } && UITermsOfServicePopup.IsKor();

    public void OnGachaProbability() => UIManager.Instance.OpenModalWindow<UIGachaProbabilityPopup>();
}
