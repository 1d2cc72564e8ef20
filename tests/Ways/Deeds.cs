namespace Ways;

/// <summary>Knows which requests pay, send, delete or begin something, so that no player should make them by accident.</summary>
internal static class Deeds
{
    /// <summary>What may be asked of a town by itself, brings the player something that he can't lose by that, or is chosen anew for nothing.</summary>
    private static readonly HashSet<string> Harmless =
    [
        "account/all", "account/device", "account/find", "account/login", "adgold/done", "adpiece/done", "banner/all", "battlepass/all", "battlepass/reward",
        "challenge/lobby", "challenge/myrank", "char/all", "department/boardall", "department/find", "department/getinfo", "department/inviteinfo",
        "department/recommend", "event/all", "event/bomb/gacha", "event/master/all", "event/marble/add", "event/marble/reward", "event/nightshift/questreward", "event/nightshift/reward",
        "event/playpass/reward", "event/reward", "event/roulette/add", "event/roulette/reward", "event/roulette2/reward", "event/season/piececomplete",
        "event/season/piecereward", "event/season/questreward", "event/treasure/gacha", "event/waffle/reward", "event/wake/gacha", "event/wake/reward", "event/magicpot/get", "floor/all", "floor/reward",
        "floor/submission/all", "friend/all", "friend/heart/receive", "friend/info/popup", "friend/recommend", "item/all", "KUVOquest/info", "KUVOquest/reward",
        "mail/all", "mail/open", "ova/play", "quest/all", "quest/daily", "quest/reward", "raid/bosslog", "raid/list", "raid/ranklist", "raid/reward",
        "resource/download", "shop/check", "shop/limit", "specialmission/all", "stage/freecontinue", "stage/cleared", "user/asset", "user/attend", "user/avatar", "user/detail", "user/find",
        "user/lobby", "user/spoffer", "user/token", "user/tutorial",
    ];

    /// <param name="asked">As in <see cref="Visit.Asked"/>.</param>
    public static bool IsOne(string asked) => !asked.StartsWith('/') && !Harmless.Contains(asked);
}
