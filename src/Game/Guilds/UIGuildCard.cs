namespace Game.Guilds;

/// <summary>What there is to know of a guild at first sight. Each place shows as much of it as it has room for.</summary>
public sealed class UIGuildCard : Component
{
    public Sprite? mBadge;
    public Sprite? mLanguage;
    public Label? mName;

    /// <summary>How it introduces itself.</summary>
    public Label? mMemo;
    public Label? mPoint;
    public Label? mMemberCount;

    /// <summary>Whether the count tells how many there can be, too.</summary>
    public bool mHasLimit = true;

    /// <summary>Its leader wants to be asked.</summary>
    public Node? mLock;

    /// <summary>Anybody may come.</summary>
    public Node? mOpen;

    public GuildData Guild { get; private set; } = new();

    public void SetInfo(GuildData guild)
    {
        Guild = guild;
        GuildBadgeTable? badge = GameTableManager.GetNullableData<GuildBadgeTable>(guild.badge);
        mBadge?.Node.SetActiveSelf(badge != null);
        mBadge.SetSprite(badge?.resources);
        mLanguage.SetSprite($"text_code_{guild.language:D2}");
        mName.SetText(guild.name);
        mMemo.SetText(guild.memo);
        mPoint.SetText(UIUtils.GetCountComma(guild.point));
        mMemberCount.SetText(mHasLimit ? $"{guild.memberCnt}/{GameTableManager.Instance.ContentsConf?.teamMemberLimit}" : $"{guild.memberCnt}");
        mLock.SetActiveSelf(guild.joinType > 0);
        mOpen.SetActiveSelf(guild.joinType <= 0);
    }
}
