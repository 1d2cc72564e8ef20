/*
 * Holds a guild's crest, rules and memo while they are being edited. Fill copies in a guild's
 * values and must come first, since it also works out the highest stage that the buttons allow.
 * The handlers for crest, way of joining, stage and language change one property and call Show,
 * which redraws the form from the properties. The memo lives in its text input alone and is read
 * from there, trimmed, through Memo.
 */
namespace Game.Guilds;

/// <summary>What a guild says of itself and whom it takes in, as its founder or leader writes it down.</summary>
public sealed class UIGuildForm : Component
{
    private const int TEXT_OPEN_TO_ALL = 1021004;
    private const int TEXT_ASK_FIRST = 1021005;
    private const int LONGEST_MEMO = 50;

    public Sprite mBadge = null!;

    /// <summary>Seen before there is a crest.</summary>
    public Node? mNoBadge;
    [Required]
    public TextInput? mMemo;
    public Sprite mLanguageName = null!;
    public Label mJoinTypeLabel = null!;
    public Label mJoinLvLabel = null!;

    /// <summary>Seen for guilds that want to be asked, and for all others.</summary>
    public UICustomToggleObject mLock = null!;

    /// <summary>The languages to choose from.</summary>
    public Node mLanguages = null!;
    public UILanguageButton[] mLanguageButtons = [];

    /// <summary>
    /// The upper bound for ChangeStage, as a stage number converted from the highest stage index.
    /// </summary>
    private int highestStage;

    public int mBadgeId { get; private set; }
    public short mJoinType { get; private set; }
    public int mJoinLv { get; private set; }
    public short mLanguage { get; private set; }
    public string Memo => mMemo!.Text.Trim();

    public static string NameOfJoinType(short joinType) => GameTableManager.GetText(joinType == 0 ? TEXT_OPEN_TO_ALL : TEXT_ASK_FIRST);

    public void Fill(GuildData guild)
    {
        (mBadgeId, mJoinType, mJoinLv, mLanguage) = (guild.badge, guild.joinType, guild.joinLv, guild.language);
        highestStage = UserManager.Instance.ConvertStageNum(GameTableManager.Instance.GetMaxStageIndex());
        mMemo!.Limit = LONGEST_MEMO;
        mMemo.Text = guild.memo;
        Show();
    }

    public void OnClickBadge() => UIManager.Instance.OpenModalWindow<UIWindowGuild_BadgeList>()?.SetInfo(mBadgeId, chosen =>
    {
        mBadgeId = chosen;
        Show();
    });

    public void OnClickJoinType()
    {
        // Flips between the two kinds: 1 - 0 gives 1, and 1 - 1 gives 0. This needs Fill to have
        // brought one of the two.
        mJoinType = (short)(1 - mJoinType);
        Show();
    }

    public void OnClickLess() => ChangeStage(-1);
    public void OnClickMuchLess() => ChangeStage(-10);
    public void OnClickMore() => ChangeStage(1);
    public void OnClickMuchMore() => ChangeStage(10);
    public void OnClickLanguage() => mLanguages.Active = true;
    public void OnLanguageClose() => CloseLanguages();

    /// <summary>False when they weren't open.</summary>
    public bool CloseLanguages()
    {
        // The answer lets the window around the form tell whether the escape key has been used up
        // here.
        bool wasOpen = mLanguages.Active;
        mLanguages.Active = false;
        return wasOpen;
    }

    private void ChangeStage(int by)
    {
        int lowest = GuildManager.Instance.GetGuildJoinMinLv();
        // With bounds of 10 and 200, going 10 down from 15 stops at 10, and 10 up from 195 stops
        // at 200. The inner Max matters when the highest stage lies below the lowest allowed one,
        // for Math.Clamp throws if its bounds are crossed.
        mJoinLv = Math.Clamp(mJoinLv + by, lowest, Math.Max(lowest, highestStage));
        Show();
    }

    private void ChooseLanguage(LanguageType language)
    {
        // Stores the language's place in GuildLanguages, not the enum's value; Show turns it back
        // with GuildLanguages.At.
        mLanguage = GuildLanguages.PlaceOf(language);
        Show();
    }

    private void Show()
    {
        GuildBadgeTable? badge = GameTableManager.GetNullableData<GuildBadgeTable>(mBadgeId);
        mBadge.Node.Active = badge != null;
        mBadge.SetSprite(badge?.resources);
        mNoBadge.SetActiveSelf(badge == null);
        mLanguageName.SetSprite($"text_language_{mLanguage:D2}");
        mJoinTypeLabel.Text = NameOfJoinType(mJoinType);
        mLock.SetToggleActive(mJoinType > 0);
        mJoinLvLabel.Text = $"{mJoinLv}";
        // Every redraw closes the language list, which is also how choosing a language dismisses
        // it.
        mLanguages.Active = false;
        foreach (UILanguageButton button in mLanguageButtons)
        {
            button.SetClickCallBack(ChooseLanguage);
            button.SetCurrent(GuildLanguages.At(mLanguage));
        }
    }
}
