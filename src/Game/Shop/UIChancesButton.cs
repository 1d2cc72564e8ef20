namespace Game.Shop;

/// <summary>Leads to the chances of what a pack leaves to luck, in countries where that has to be told.</summary>
public sealed class UIChancesButton : Component
{
    private const string COUNTRY = "kr";

    public void Show(PackageTable? package) => Node.Active = package is { probabilityBtn: 1 }
        && string.Equals(App.Device.Country, COUNTRY, StringComparison.OrdinalIgnoreCase);

    public void OnGachaProbability() => UIManager.Instance.OpenModalWindow<UIGachaProbabilityPopup>();
}
