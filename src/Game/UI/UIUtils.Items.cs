namespace Game.UI;

// What windows ask about items.
public static partial class UIUtils
{
    private const string ITEM_ICON = $"{ResourceUtils.UI_PREFABS_DIR}/support/standard_item";
    private const string STANDING_HELPER = $"{ResourceUtils.CHARACTER_DIR}/standing";
    private const short ENDLESS_HEARTS = 1;
    private const int TEXT_HEARTS_FULL = 1004028;
    private const int TEXT_HEARTS_ENDLESS = 1200040;
    private const int TEXT_STILL_ENDLESS = 1200041;
    private const int TEXT_ROOM_FOR_FEWER = 1200042;

    public static ItemType GetItemType(int itemIndex) =>
        GameTableManager.GetNullableData<ItemTable>(itemIndex)?.invenType ?? ItemType.None;

    public static string GetItemNameQuantity(int index, long quantity) =>
        GameTableManager.GetNullableData<ItemTable>(index) is { } item
            ? $"{GameTableManager.GetText(item.name)} x{GetCountComma(quantity)}"
            : "";

    /// <summary>Whether the item has to be taken by itself.</summary>
    public static bool IsRecived(int itemindex) => GameTableManager.GetNullableData<ItemTable>(itemindex) is { getAll: not 0 };

    /// <summary>Whether there is room for so many hearts. Red dots never lead to some that would be refused.</summary>
    public static bool HasRoomForHearts(int count) => !InventoryManager.Instance.IsUseHeartPeriod() && !AreTooMany(count);

    /// <summary>The same; if there is none, a toast says why.</summary>
    public static bool IsRecivedHeart(int count) =>
        !Refuses(InventoryManager.Instance.IsUseHeartPeriod(), TEXT_HEARTS_ENDLESS)
        && !Refuses(AreTooMany(1), TEXT_HEARTS_FULL)
        && !Refuses(AreTooMany(count), TEXT_ROOM_FOR_FEWER, HeartRoom);

    /// <summary>Whether the item can be taken now: endless hearts would be wasted on others.</summary>
    public static bool IsRecivedPeriodHeart(int itemid) => !Refuses(
        GameTableManager.GetNullableData<ItemTable>(itemid) is { effect: ENDLESS_HEARTS }
            && InventoryManager.Instance.IsUseHeartPeriod(),
        TEXT_STILL_ENDLESS);

    /// <summary>Whether the player chooses which helper the item is for.</summary>
    public static bool IsRecivedSelctedCharacterItem(int itemid) =>
        GameTableManager.GetNullableData<ItemTable>(itemid) is { IsHelperOfChoice: true };

    /// <summary>What an item holds; null for one that is no pack.</summary>
    public static PackageTable? GetPackage(int itemIndex) => GameTableManager.GetNullableData<ItemTable>(itemIndex) is { } item
        ? GameTableManager.GetNullableData<PackageTable>(item.package)
        : null;

    /// <summary>How many of the rewards come by mail.</summary>
    public static int GetMailSendCount(IEnumerable<RewardItem>? items) => items?.Count(item => item.byMail == 1) ?? 0;

    /// <summary>The icon that shows any item, as a child of the parent.</summary>
    public static UIStandardItem? CreateItem(Node parent) =>
        SceneObjectFactory.CreateObject(ITEM_ICON, bundle: true, parent)?.Get<UIStandardItem>();

    /// <summary>A helper standing there, and breathing.</summary>
    public static Node? GetStandingCharacter(int index)
    {
        if (GameTableManager.GetNullableData<CharacterTable>(index) is not { standPath: { Length: > 0 } path })
            return null;
        Node? helper = SceneObjectFactory.CreateObject(STANDING_HELPER, bundle: true);
        helper?.Get<Sprite>(Search.BelowWithHidden).SetSprite(path);
        return helper;
    }

    /// <summary>The picture that warns of a boss.</summary>
    public static Node? GetAlramBossCharacter(int blockIndex) =>
        SceneObjectFactory.CreateObject($"{ResourceUtils.ALRAM_BOSS_DIR}/{blockIndex}", bundle: true);

    public static T? CreateAfterGetComponent<T>(Template? resource) where T : Component =>
        SceneObjectFactory.CreateObejct(resource)?.Get<T>(Search.BelowWithHidden);

    private static int HeartRoom =>
        GameTableManager.Instance.ContentsConf is { heartMax: var most } ? most - UserManager.Instance.GetTotalHeart() : int.MaxValue;

    private static bool AreTooMany(int moreHearts) => moreHearts > HeartRoom;

    private static bool Refuses(bool refuses, [TextId] int textId, params object[] told)
    {
        if (refuses)
            UIWindowToast.Open(StringFormat(textId, told), 1);
        return refuses;
    }
}
