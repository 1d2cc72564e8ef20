namespace Game.Mail;

/// <summary>A letter in the list.</summary>
public sealed class UIScrollItemMail : Component
{
    private const int TEXT_JOIN_US = 1021114;
    private const int TEXT_LOOK = 1019014;
    private const int TEXT_OPEN = 1001005;
    private const int TEXT_INSIDE = 1001026;

    public Label? mTitle;
    public Label? mDesc;
    public Label? mCount;
    public Label? mRemainTime;
    public Label? mButtonLabel;
    public Node? mItemParent;

    /// <summary>The crest of a guild that invites.</summary>
    public Sprite? mGuildBadge;

    private UIStandardItem? mStandardItem;
    private long mail;
    private int item;
    private Action<long>? mReciveCallBack;

    public void SetInfo(Letter letter, Action<long> open)
    {
        (mail, item, mReciveCallBack) = (letter.id, letter.itemId, open);
        bool isInvitation = letter.type == (short)MailType.INVITE_GUILD;
        mItemParent?.SetActiveSelf(!isInvitation);
        GuildBadgeTable? crest = isInvitation ? GameTableManager.GetNullableData<GuildBadgeTable>(letter.quantity) : null;
        mGuildBadge?.Node.SetActiveSelf(crest != null);
        mGuildBadge.SetSprite(crest?.resources);
        if (!isInvitation && mItemParent != null)
        {
            mStandardItem ??= CreateItem(mItemParent);
            mStandardItem?.SetItem(letter.itemId, isShowShadow: true);
        }
        // What a friend has written stands as he wrote it.
        mTitle?.HasTags = letter.title != 0;
        mTitle.SetText(letter.title != 0 ? GameTableManager.GetText(letter.title) : letter.content);
        mDesc.SetText(isInvitation ? GameTableManager.GetText(TEXT_JOIN_US) : Inside(letter));
        mButtonLabel.SetText(GameTableManager.GetText(isInvitation ? TEXT_LOOK : TEXT_OPEN));
        mCount.SetText(UIUtils.GetCountComma(letter.quantity));
        mRemainTime.SetText(UIUtils.GetRemainTime(letter.expire - UserManager.Instance.GetCurrentServerTimeLong(), oneLine: false));
    }

    public void OnRecive() => mReciveCallBack?.Invoke(mail);

    private UIStandardItem? CreateItem(Node parent)
    {
        UIStandardItem? icon = UIUtils.CreateItem(parent);
        if (icon?.mCollider is { } picture)
            Own(picture.Clicked.Add(ShowPackage), forLife: true);
        return icon;
    }

    private void ShowPackage()
    {
        if (GameTableManager.GetNullableData<ItemTable>(item) is { } pack && GameTableManager.GetNullableData<PackageTable>(pack.package) is { } contents)
            UIManager.Instance.OpenModalWindow<UIWindowPackagePopUp>(new UIWindowPackageData { ItemName = pack.name, mTable = contents });
    }

    private static string Inside(Letter letter) => GameTableManager.GetNullableData<ItemTable>(letter.itemId) is { } item
        ? UIUtils.StringFormat(TEXT_INSIDE, GameTableManager.GetText(item.name), letter.quantity)
        : "";
}
