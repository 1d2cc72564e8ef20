/*
 * Takes the first gifts of the day pass and of the play pass, from the free side and from the paid
 * one, and thanks for each before the next press. Where passes cost money, the paid gift comes
 * only after "foot/buy" and the shop's own "buy".
 */
namespace Ways;

/// <summary>Ways along the passes.</summary>
public static class PassWays
{
    [Way]
    public static void DaysGift(Walk walk) => walk.Come(won: 30)
        .Press<UIWindowLobby>("day_pass")
        .Press<UIWindowBattlePass>("0/free/beside/on/get")
        .Press<UIRewardSinglePopUp>("thanks")
        .See<UIWindowBattlePass>()
        .Press<UIWindowBattlePass>("foot/buy")
        .Press<UIShopBuyPopup>("buy")
        .Press<UIWindowBattlePass>("0/paid/beside/on/get")
        .Press<UIRewardSinglePopUp>("thanks")
        .Press<UIWindowBattlePass>("close")
        .See<UIWindowLobby>();

    /// <summary>Two new stages bring enough medals for the first level.</summary>
    [Way]
    public static void MedalsToAReward(Walk walk) => walk.Come(won: 20)
        .PlayNext()
        .Win()
        .Press<UIWindowGameResult>("next")
        .Press<UIWindowStageReady>("starts")
        .Win()
        .Press<UIWindowGameResult>("home")
        .Press<UIWindowLobby>("right/events")
        .Press<UIWindowPlayPass>("help")
        .Press<UIPlayPassRulePopup>("bye")
        .Press<UIWindowPlayPass>("0/free/beside/on/get")
        .Press<UIRewardSinglePopUp>("thanks")
        .Press<UIWindowPlayPass>("foot/buy")
        .Press<UIShopBuyPopup>("buy")
        .Press<UIWindowPlayPass>("0/paid/beside/on/get")
        .Press<UIRewardSinglePopUp>("thanks")
        .See<UIWindowPlayPass>();

    /// <summary>
    /// WithoutMoney is set before the player comes. The paid gift is then taken with no purchase
    /// before it, unlike in DaysGift. The play pass is only opened, as no stage was played for it.
    /// </summary>
    [Way]
    public static void PassesForEverybody(Walk walk) => walk.WithoutMoney().Come(won: 30)
        .Press<UIWindowLobby>("day_pass")
        .Press<UIWindowBattlePass>("0/paid/beside/on/get")
        .Press<UIRewardSinglePopUp>("thanks")
        .Press<UIWindowBattlePass>("close")
        .Press<UIWindowLobby>("right/events")
        .See<UIWindowPlayPass>();
}
