namespace Game.Shop;

public sealed class UIWindowPackageData : IUIInfoData
{
    [TextId] public int ItemName;
    public PackageTable mTable;
}

/// <summary>Lists what a pack holds that came by letter.</summary>
[Window(30026)]
public sealed class UIWindowPackagePopUp : UIPackageContents
{
    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        var posted = data as UIWindowPackageData;
        Show(posted?.ItemName ?? 0, posted?.mTable);
    }
}
