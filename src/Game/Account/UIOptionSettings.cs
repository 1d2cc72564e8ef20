/*
 * Shows and changes the opening video, performance, language, time zone and notices. ShowPage
 * reads the present values from their managers, and each handler writes its choice back.
 * Performance and language ask first, since they restart the content through OpenGameAgain. The
 * time zone needs a sign-in and a waiting time. The language list lies over the page and is closed
 * whenever the page is shown, hidden or left with the back key.
 */
namespace Game.Account;

/// <summary>How the game speaks, looks and begins, and what it may tell while nobody plays.</summary>
public sealed partial class UIOptionSettings : UIOptionPageBase
{
    private const int TEXT_LIGHT = 1000135;
    private const int TEXT_FULL = 1000144;
    private const int TEXT_LANGUAGE = 1000021;
    private const int TEXT_ZONE_CHANGED_LATELY = 1000112;

    public Toggle? mOpeningVedio;
    public Toggle? mPerformance;

    /// <summary>The rows, which stand closer in a country with one more.</summary>
    public Table? mSettingTable;
    /// <summary>
    /// The gap while the row about the night is shown. Without that row mSettingInterval_etc
    /// applies, which is wider by default, 20 against 5.
    /// </summary>
    public float mSettingInterval = 5;
    public float mSettingInterval_etc = 20;

    public Label? mTimeZoneText;
    public Label? mAddTimeText;

    public Sprite? mLanguageFlag;
    public Sprite? mLanguageText;
    public UILanguageButton[] mLanguageArray = [];

    /// <summary>All languages, above everything else.</summary>
    [Required]
    public Node? mLanguageOption;

    public override void ShowPage(UIOptionPopup option, bool isShow)
    {
        bool isKor = UITermsOfServicePopup.IsKor();
        mObjNight.SetActiveSelf(isKor);
        mSettingTable?.Gap = new Vector2(0, isKor ? mSettingInterval : mSettingInterval_etc);
        // Comes after the row and the gap are set, as both change where the rows stand.
        mSettingTable?.Reposition();
        Node.Active = isShow;
        // Runs before the return below, so the list also closes when another page is chosen.
        OnLanguageClose();
        if (!isShow)
            return;
        mTimeZoneText.SetText(UserManager.Instance.GetUserTimeZone());
        mAddTimeText.SetText(UITimeZonePopup.GetAddTime(UserManager.Instance.GetTimeGap()));
        LanguageType language = LocailManager.Instance.GetLanguageCode();
        // The flag's sprite is named after the enum member and the text's after its number, so
        // renaming or renumbering a language needs matching sprites.
        mLanguageFlag.SetSprite($"{language}");
        mLanguageText.SetSprite($"text_nation_{(int)language}", snap: true);
        RefreshToggles();
    }

    public override bool OnKeyEscapeExcute()
    {
        // Read before the list closes, or it would be false each time. True tells the popup that
        // the key is used up, so the options stay open.
        bool isOpen = mLanguageOption!.Active;
        OnLanguageClose();
        return isOpen;
    }

    public void OnOpeningVedio() => MoviePlayerManager.Instance.SetOpeningVideoShow(mOpeningVedio!.On);

    public void OnPerformance()
    {
        // The toggle has already turned when this runs, so its value is the wish. Turned from off
        // to on, isLight is true and the toggle shows off again until the player confirms.
        bool isLight = mPerformance!.On;
        // It turns only when the player agrees.
        mPerformance.Show(!isLight);
        UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonTwo, isLight ? TEXT_LIGHT : TEXT_FULL, answer =>
        {
            if (answer != DialogButtonClickType.Confirm)
                return;
            mPerformance.Live?.Show(isLight);
            LobbyBGManager.Instance.SetGameSpecificationType(isLight ? GameSpecification_Type.Low : GameSpecification_Type.High);
            OpenGameAgain();
        });
    }

    public void OnLanguageOn() => mLanguageOption!.Active = true;
    public void OnLanguageClose() => mLanguageOption!.Active = false;

    public void OnChangeLanguage(LanguageType language) => UIWindowDialogCommon.Open(
        DialogButtonOptionType.EdgeAndButtonOne, TEXT_LANGUAGE, answer =>
        {
            if (answer != DialogButtonClickType.Confirm)
                return;
            // The language is changed first, because the texts and the font loaded next depend on
            // it.
            LocailManager.Instance.ChangeLanguage(language, isSetPrefs: true);
            GameTableManager.Instance.LoadReourceLocailTable();
            LocailManager.Instance.LoadFont(isFontChangeEvent: false);
            OpenGameAgain();
        });

    public void OnTimeZoneChange() => WebManager.Instance.OnWebRequestQuickLogin(isOnline =>
    {
        if (!isOnline)
            return;
        UserManager user = UserManager.Instance;
        long days = GameTableManager.Instance.ContentsConf?.timezoneChange ?? 0;
        // Seconds left until the zone may change again, counted from the time that
        // SetChangeUserTimeZoneTime returns. With 7 days to wait and a change 2 days ago, 604800 -
        // 172800 leaves 432000, which is 5 days. Zero or less opens the choice.
        long left = user.SetChangeUserTimeZoneTime() + days * TimeSpan.SecondsPerDay - user.GetCurrentServerTimeLong();
        if (left > 0)
            UIWindowDialogCommon.Open(
                DialogButtonOptionType.EdgeAndButtonOne,
                UIUtils.StringFormat(TEXT_ZONE_CHANGED_LATELY, days, UIUtils.GetRemainTime(left, oneLine: true)));
        else
            UIManager.Instance.OpenModalWindow<UITimeZonePopup>();
    });

    protected override void OnCreated()
    {
        OnLanguageClose();
        foreach (UILanguageButton button in mLanguageArray)
            button.SetClickCallBack(OnChangeLanguage);
    }

    /// <summary>The content is made ready anew. Without a connection, from what is here.</summary>
    private static void OpenGameAgain()
    {
        // The mode is set before the patch scene starts, so that scene already finds it.
        if (!LocalModeManager.IsLocal && !WebManager.IsConnectInternet())
            LocalModeManager.Instance.SetLocalMode();
        GameSceneManager.Instance.GoToPatchScene();
    }

    private void RefreshToggles()
    {
        mOpeningVedio?.Show(MoviePlayerManager.Instance.mIsOpeningVideo);
        // On stands for the low setting, as in OnPerformance.
        mPerformance?.Show(LobbyBGManager.Instance.GetGameSpecificationType() == GameSpecification_Type.Low);
        RefreshNotices();
    }
}
