namespace Game.Quests;

/// <summary>The partner's club, which isn't open everywhere. Its own page lies outside the game; nothing leads there as long as it has no address.</summary>
internal sealed class PartnerClub() : EventKind(LimitedEvent.KUVOQUEST, name: 4800822)
{
    private const int TEXT_WANTS_LINK = 1026200;
    private static readonly string[] WithoutClub = ["kr", "jp", "cn"];

    public static bool HasPage => Page != "";

    private static string Page => GameTableManager.Instance.ContentsConf is not { } conf
        ? ""
        : GameConfiguration.DomainType_Static == DomainType.Production ? conf.KUVOHomePage : conf.KUVOHomePage_QA;

    public static void OpenPage() => App.Current.Device.OpenLink(Page);

    public override bool IsHere => !WithoutClub.Contains(App.Current.Device.Country.ToLowerInvariant());

    /// <summary>Shows how the player stands in the club. It takes only those whose account would outlive this device.</summary>
    [Opens(Shortcuts.KUVOQUEST)]
    private static void Open() => UIUtils.WhenOnline(() => AuthenticationManager.Instance.CheckLinkPlatform(() =>
    {
        AuthenticationManager signIn = AuthenticationManager.Instance;
        if (!signIn.IsCheckedLinks)
            return;
        if (signIn.IsConnectedPlatform())
            Show();
        else
            UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonTwo, GameTableManager.GetText(TEXT_WANTS_LINK), answer =>
            {
                if (answer == DialogButtonClickType.Confirm)
                    signIn.OnGoogleLink(OnLinked);
            });
    }));

    private static void OnLinked(bool isSuccess)
    {
        if (!isSuccess)
            AuthenticationManager.Instance.ShowLoginFailMessage();
        else if (AuthenticationManager.Instance.IsConnectedPlatform())
            Show();
    }

    private static void Show() => WebManager.Instance.RequestKuvoQuestInfo(reply =>
    {
        if (reply is { code: 0, body: RSKuvoQuestInfo info })
            UIManager.Instance.OpenModalWindow<UIWindowKuvoQuest>()?.SetKuvoQuestInfo(info);
        else if (reply.code == 0)
            UINetworkErrorPopup.OpenModal();
    });
}
