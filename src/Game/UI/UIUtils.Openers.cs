namespace Game.UI;

// Where banners, quests, letters and buttons lead.
public static partial class UIUtils
{
    private const float PAGE_FADE_TIME = 0.4f;
    private const float PAGE_DARK_TIME = 0.5f;
    private const int TEXT_OPENS_AFTER = 1200035;

    /// <summary>Whether a shortcut leads anywhere.</summary>
    public static bool HasShortcut(Shortcuts shortcut) => OpensAttribute.Ways.ContainsKey(shortcut);

    /// <param name="shortcutsName">The name of one of the <see cref="Shortcuts"/>, exactly; anything else leads nowhere.</param>
    public static void ShortcutsUI(string shortcutsName)
    {
        if (Enum.TryParse(shortcutsName, out Shortcuts shortcut))
            ShortcutsUI(shortcut);
    }

    public static void ShortcutsUI(Shortcuts shortcuts) => OpensAttribute.Ways.GetValueOrDefault(shortcuts)?.Invoke();

    /// <summary>Whether a row has a film, which is watched on the web.</summary>
    public static bool HasFilm(string? address) => address?.Contains("http") == true;

    public static void PlayFilm(string? address)
    {
        if (HasFilm(address))
            App.Current.Device.OpenLink(address!);
    }

    /// <summary>Says when something opens that the player has tried too early.</summary>
    /// <param name="stage">The last one that he has to win for it.</param>
    internal static void TellWhenOpen(int stage, [TextId] int text = TEXT_OPENS_AFTER) =>
        UIWindowToast.Open(StringFormat(text, UserManager.Instance.ConvertStageNum(stage)), 1);

    /// <summary>Opens something that is of no use without the server.</summary>
    internal static void WhenOnline(Action open) => WebManager.Instance.OnWebRequestQuickLogin(isOnline =>
    {
        if (isOnline)
            open();
    });

    /// <summary>Opens a page behind a fade, in place of all that is open.</summary>
    internal static void OpenPage<T>(IUIInfoData? data = null) where T : UIBaseWindow =>
        UIFade.FadeInOut(() => UIManager.Instance.HistorySaveAndOpenWindow<T>(data), PAGE_FADE_TIME, 0, PAGE_DARK_TIME);
}
