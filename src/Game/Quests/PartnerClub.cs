namespace Game.Quests;

/// <summary>The club's own page, outside the game. Nothing leads there as long as it has no address.</summary>
public static class PartnerClub
{
    public static bool HasPage => Page != "";

    private static string Page => GameTableManager.Instance.ContentsConf is not { } conf
        ? ""
        : GameConfiguration.DomainType_Static == DomainType.Production ? conf.KUVOHomePage : conf.KUVOHomePage_QA;

    public static void OpenPage() => App.Current.Device.OpenLink(Page);
}
