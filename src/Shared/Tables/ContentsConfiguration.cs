namespace Shared.Tables;

/// <summary>Settings of everything around the stages: hearts, prices, friends, events, links.</summary>
public sealed class ContentsConfiguration
{
    /// <summary>Hearts grow back up to this.</summary>
    public int heartMax;

    /// <summary>Nothing reads it: start.csv tells what a new player owns.</summary>
    public int heartInit;

    /// <summary>Diamonds for each continue.</summary>
    public int[]? continueCost;

    /// <summary>The same in coins, for any.</summary>
    public int continueCostGold;

    /// <summary>Moves that it brings.</summary>
    public int continueExtraTurn;

    /// <summary>Seconds that it brings where a clock runs.</summary>
    public int continueExtraTime;

    /// <summary>Seconds for one heart.</summary>
    public int heartRegen;

    /// <summary>Coins for a draw.</summary>
    public int gachaPriceGold;

    /// <summary>Gems for a draw.</summary>
    public int gachaPriceDia;

    /// <summary>1 shows who comes more often now.</summary>
    public int gachaProbUpOnOff;

    /// <summary>Pieces that make a helper.</summary>
    public int charSynthRequire;

    /// <summary>Continues in a stage.</summary>
    public int continueLimit;

    /// <summary>Requests of friendship that are kept.</summary>
    public int friendInviteReceiveMax;

    /// <summary>Friends that one can have.</summary>
    public int friendMax;

    /// <summary>Nothing reads it.</summary>
    public int friendMaxSns;

    /// <summary>Nothing reads it.</summary>
    public int friendMaxSnsReward;

    /// <summary>Repairs of a floor.</summary>
    public int maxStep;

    /// <summary>Errands that wait in the town at a time.</summary>
    public int subMissionRegen;

    /// <summary>0 means there are none.</summary>
    public int subMission;

    /// <summary>The page behind the news button; without one there is no button.</summary>
    public string noticeLink = "";

    /// <summary>Seconds from one free draw to the next; 0 for no free ones.</summary>
    public int freeGachaTime;

    /// <summary>Seconds.</summary>
    public int platformTimeOut;

    /// <summary>Stages up to this one know no events.</summary>
    public short eventStart;

    /// <summary>Coins for other furniture on a floor.</summary>
    public int themeChangeCost;

    /// <summary>The item that pays a draw in place of coins.</summary>
    public int goldGachaTicket;

    /// <summary>Continues a day that an advert pays for.</summary>
    public int continueCommercial;

    /// <summary>The row of the shop that brings coins for an advert.</summary>
    public int freeGold;

    /// <summary>The highest grade of the booster event.</summary>
    public int eBoosterMax;

    /// <summary>Tips that the loading screen chooses from.</summary>
    public int loadingTipMax;

    /// <summary>Floors of the tower that nobody has built yet.</summary>
    public int[]? imagineThemes;

    /// <summary>1 opens the notice board at each login, not only the day's first.</summary>
    public short notice;

    /// <summary>The item that opens the paid gifts of the day pass.</summary>
    public int attendanceId;

    /// <summary>Days between two changes.</summary>
    public long timezoneChange;

    /// <summary>What a star guest still brings when his day is over.</summary>
    public short[]? specialMissionExpireItem;

    /// <summary>Gems for a new name.</summary>
    public int nameChangeCost;

    /// <summary>New names before that.</summary>
    public int nameChangeFreeCount;

    /// <summary>Seconds for a request that is sent again.</summary>
    public int reWebRequestTimeOut;

    /// <summary>Hearts to use for each ticket of the lucky wheel.</summary>
    public int[]? eRouletteRequire;

    /// <summary>Spins that it brings.</summary>
    public int[]? eRouletteProvision;

    /// <summary>Rainbows to use for each ticket of the marble board.</summary>
    public int[]? eMarbleRequire;

    /// <summary>Dice that it brings.</summary>
    public int[]? eMarbleProvision;

    /// <summary>The pieces that an advert before a stage puts on the board.</summary>
    public int[]? adBoostSpecialBlock;

    /// <summary>How often a day.</summary>
    public int adBoostMainCnt;

    /// <summary>How often a day an advert adds to a star guest's score.</summary>
    public int adBoostSpecialCnt;

    /// <summary>Bonus as a fraction.</summary>
    public float adBoostScoreProb;

    /// <summary>How often a day an advert brings mystery pieces.</summary>
    public int adPieceDailyCnt;

    /// <summary>How many.</summary>
    public int adPieceReward;

    /// <summary>For each continue of a stage, 1 if it fills the helper's skill.</summary>
    public int[]? continueSkillCharge;

    /// <summary>For each, 1 if it puts special pieces on the board.</summary>
    public int[]? continueSpecialReplace;

    /// <summary>Which ones.</summary>
    public int[]? continueSpecialBlock;

    /// <summary>One entry for each draw that play earns.</summary>
    public int[]? eCapsuleRequire;

    /// <summary>Pieces to break for each step.</summary>
    public int[]? eMagicpotRequire;

    /// <summary>Reagents that each step brings.</summary>
    public int eMagicpotCount;

    /// <summary>Nothing reads it.</summary>
    public int startAdLimit;

    /// <summary>Nothing reads it.</summary>
    public float adRequestTimeOut;

    /// <summary>Nothing reads it.</summary>
    public float adShowTimeOut;

    /// <summary>Guilds open with this stage.</summary>
    public int teamStart;

    /// <summary>Kind of goods and amount.</summary>
    public int[]? teamMakeCost;

    /// <summary>Kind of goods and amount.</summary>
    public int[]? teamNameChangeCost;

    /// <summary>Members that a guild can have.</summary>
    public int teamMemberLimit;

    /// <summary>Seconds between two requests.</summary>
    public int teamHeartCoolTime;

    /// <summary>Beyond this stage adverts help before the next one.</summary>
    public int adBoostOpenStage;

    /// <summary>Seconds.</summary>
    public long challengeRefreshTime;

    /// <summary>Stages of the weekly challenge.</summary>
    public int maxChallengeStep;

    /// <summary>Nothing reads it.</summary>
    public long adTimeLimit;

    /// <summary>The item that opens the paid gifts of the month's pass.</summary>
    public int playpassId;

    /// <summary>1 offers to translate what guilds write.</summary>
    public int translateOnOff;

    /// <summary>Memory in MB below which the town spares effects.</summary>
    public int checkRam;

    /// <summary>The item that does away with adverts, for good.</summary>
    public int adRemoveIndex;

    /// <summary>Free space in MB below which a notice shows.</summary>
    public int checkDisk;

    /// <summary>Above 0, an interrupted stage can be resumed.</summary>
    public int gameRestore;

    /// <summary>1 makes special offers.</summary>
    public int specialofferOnOff;

    /// <summary>Whoever has got beyond this stage has gifts of the day.</summary>
    public int attendanceOpenStage;

    /// <summary>Kind of goods and amount.</summary>
    public int[]? eRoulette2Require;

    /// <summary>The partner club's page.</summary>
    public string KUVOHomePage = "";

    /// <summary>The same for servers that are being tried out.</summary>
    public string KUVOHomePage_QA = "";

    /// <summary>Nothing reads it.</summary>
    public int requestDivideCount, allowance, allowance2, friendInviteReceiveValid, charSynthGold, continueLimitTime,
        comIndicator, freeGoldCount, offlineModeWaitingTime, webRequestTimeOut, adMemorylimitAOS, adMemorylimitIOS, adRemove;

    /// <summary>Nothing reads it.</summary>
    public string friendInviteFb = "", ovaUrl = "", charAniResource = "", subtitlesOpening = "", translateKey = "",
        infoUrlEventCookie = "", infoUrlEventPot = "", infoUrlEventCapsule = "";

    /// <summary>Nothing reads it.</summary>
    public short specialMission, friendSuggest, idfaOn, idfaForcing;

    /// <summary>Nothing reads it.</summary>
    public string[]? subtitlesPath;

    /// <summary>Nothing reads it.</summary>
    public long challengeRankingRefreshTime, TransferNoticeEnd;
}
