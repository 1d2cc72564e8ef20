/*
 * Maps ids to event names for PurchaseEvents, which is why the three tables differ in what happens
 * to a name: those in Products are sent as they stand, while those in Counted and Themes get an
 * ending first. AttributionManager also uses the finished name as a key in LocalPrefs, so a new
 * name must not match a key that is used there for something else.
 */
namespace Game.Analytics;

/// <summary>What events call the things that are for sale.</summary>
internal static class PurchaseNames
{
    /// <summary>
    /// The key is the product's index in ShopTable, so 921000 sends "shop_dia_30_first" and 921006
    /// sends "shop_dia_30". A product left out here and in Counted is sold without a named event.
    /// Writing an id twice raises no error, because this form of initializer lets the later entry
    /// replace the earlier one.
    /// </summary>
    public static readonly Dictionary<int, string> Products = new()
    {
        [921000] = "shop_dia_30_first", [921001] = "shop_dia_50_first", [921002] = "shop_dia_100_first",
        [921003] = "shop_dia_300_first", [921004] = "shop_dia_500_first", [921005] = "shop_dia_1000_first",
        [921006] = "shop_dia_30", [921007] = "shop_dia_50", [921008] = "shop_dia_100", [921009] = "shop_dia_300",
        [921010] = "shop_dia_500", [921011] = "shop_dia_1000", [921015] = "shop_ad_1dia", [921016] = "shop_dia_10_first",
        [921017] = "shop_dia_200_first", [921018] = "shop_dia_200", [922001] = "goldshop_5000", [922002] = "goldshop_15000",
        [922003] = "goldshop_50000", [922004] = "goldshop_150000", [922005] = "goldshop_250000", [923002] = "heartshop_dia_6",
        [925000] = "monthly", [950603] = "shop_select", [950604] = "shop_dunmar", [950605] = "shop_bromlinsuit",
        [950606] = "shop_starter_pack", [950607] = "shop_starter2_pack", [950609] = "shop_dia_pack",
        [950610] = "shop_unlimited_heart_pack", [950611] = "shop_100mgold_pack", [950613] = "shop_daily_pack",
        [950614] = "shop_sorvel", [950619] = "shop_richgold1_pack", [950620] = "shop_richgold2_pack", [950650] = "shop_spoffer1",
        [950651] = "shop_spoffer2", [950652] = "shop_spoffer3", [950653] = "shop_spoffer4", [950654] = "shop_spoffer5",
        [950655] = "shop_spoffer6", [950700] = "attendance", [950701] = "reservation", [950702] = "shop_playpass",
        [950705] = "shop_dont_give_up", [950706] = "shop_weekly_package", [950800] = "toy_hammer", [950801] = "shop_golden_piggy",
        [950999] = "shop_no_ad",
    };

    /// <summary>Products that are bought again and again. Their count stands behind the name.</summary>
    public static readonly Dictionary<int, string> Counted = new()
    {
        [922006] = "ad_goldshop_gold_700", [923000] = "heartshop_gold_500", [923006] = "ad_heartshop_heart",
    };

    /// <summary>
    /// Theme ids run in steps of 100, and only these exact numbers match: 91000 is found, 91001 is
    /// not. The names carry no ending, since SendThemeBuyEvent adds "_dia" or "_gold".
    /// </summary>
    public static readonly Dictionary<int, string> Themes = new()
    {
        [91000] = "tm_office", [91100] = "tm_cafeteria", [91200] = "tm_beach", [91300] = "tm_gym", [91400] = "tm_wedding",
        [91500] = "tm_jungle", [91600] = "tm_hotspr", [91700] = "tm_yoga", [91800] = "tm_kids", [91900] = "tm_newtro",
        [92000] = "tm_marketing", [92100] = "tm_CEO", [92200] = "tm_busi", [92300] = "tm_lounge", [92400] = "tm_depot",
        [92500] = "tm_conven", [92600] = "tm_bowling", [92700] = "tm_aqua", [92800] = "tm_garden", [92900] = "tm_summerfest",
        [93000] = "tm_fan", [93100] = "tm_hallow", [93200] = "tm_xmas", [93300] = "tm_newyear", [93400] = "tm_valentine",
        [93500] = "tm_office_spr", [93600] = "tm_snowhal", [93700] = "tm_shopping", [93800] = "tm_picnic", [93900] = "tm_santo",
    };
}
