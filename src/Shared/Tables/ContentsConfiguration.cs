namespace Shared.Tables;

/// <summary>Settings of everything around the stages: hearts, prices, friends, events, links.</summary>
public sealed class ContentsConfiguration
{
    public int heartMax;
    public int heartInit;

    /// <summary>Diamonds for each continue.</summary>
    public int[]? continueCost;
    public int continueCostGold;
    public int continueExtraTurn;
    public int continueExtraTime;
    public int requestDivideCount;

    /// <summary>Seconds for one heart.</summary>
    public int heartRegen;
    public int gachaPriceGold;
    public int gachaPriceDia;
    public int gachaProbUpOnOff;
    public int charSynthRequire;
    public int continueLimit;
    public int allowance;
    public int allowance2;
    public int friendInviteReceiveMax;
    public int friendInviteReceiveValid;
    public int friendMax;
    public int friendMaxSns;
    public int friendMaxSnsReward;
    public string friendInviteFb = "";
    public int maxStep;
    public int subMissionRegen;
    public int subMission;
    public int charSynthGold;
    public int continueLimitTime;
    public string ovaUrl = "";
    public string noticeLink = "";
    public int freeGachaTime;
    public int comIndicator;

    /// <summary>Seconds.</summary>
    public int platformTimeOut;

    /// <summary>Stages up to this one know no events.</summary>
    public short eventStart;
    public int themeChangeCost;
    public int goldGachaTicket;
    public int continueCommercial;
    public int freeGoldCount;
    public int freeGold;
    public int eBoosterMax;
    public int loadingTipMax;
    public string charAniResource = "";
    public int[]? imagineThemes;
    public short notice;
    public short specialMission;
    public short friendSuggest;
    public int attendanceId;

    /// <summary>Days between two changes.</summary>
    public long timezoneChange;
    public short[]? specialMissionExpireItem;
    public string[]? subtitlesPath;
    public string subtitlesOpening = "";
    public int offlineModeWaitingTime;
    public int nameChangeCost;
    public int nameChangeFreeCount;
    public int webRequestTimeOut;

    /// <summary>Seconds.</summary>
    public int reWebRequestTimeOut;
    public int[]? eRouletteRequire;
    public int[]? eRouletteProvision;
    public int[]? eMarbleRequire;
    public int[]? eMarbleProvision;
    public int[]? adBoostSpecialBlock;
    public int adBoostMainCnt;
    public int adBoostSpecialCnt;

    /// <summary>Bonus as a fraction.</summary>
    public float adBoostScoreProb;
    public int adPieceDailyCnt;
    public int adPieceReward;
    public int[]? continueSkillCharge;
    public int[]? continueSpecialReplace;
    public int[]? continueSpecialBlock;

    /// <summary>One entry for each draw that play earns.</summary>
    public int[]? eCapsuleRequire;

    /// <summary>Pieces to break for each step.</summary>
    public int[]? eMagicpotRequire;
    public int eMagicpotCount;
    public int startAdLimit;

    /// <summary>Seconds.</summary>
    public float adRequestTimeOut;

    /// <summary>Seconds.</summary>
    public float adShowTimeOut;
    public int adMemorylimitAOS;
    public int adMemorylimitIOS;
    public int teamStart;

    /// <summary>Kind of goods and amount.</summary>
    public int[]? teamMakeCost;

    /// <summary>Kind of goods and amount.</summary>
    public int[]? teamNameChangeCost;
    public int teamMemberLimit;

    /// <summary>Seconds between two requests.</summary>
    public int teamHeartCoolTime;
    public int adBoostOpenStage;

    /// <summary>Seconds.</summary>
    public long challengeRefreshTime;
    public int maxChallengeStep;
    public long challengeRankingRefreshTime;
    public short idfaOn;
    public short idfaForcing;

    /// <summary>Seconds between two ads.</summary>
    public long adTimeLimit;
    public int playpassId;
    public int translateOnOff;

    /// <summary>Stays empty in the tables; a setting of the player's machine fills it.</summary>
    public string translateKey = "";

    /// <summary>Memory in MB below which the town spares effects.</summary>
    public int checkRam;
    public int adRemove;
    public int adRemoveIndex;

    /// <summary>Free space in MB below which a notice shows.</summary>
    public int checkDisk;

    /// <summary>Above 0, an interrupted stage can be resumed.</summary>
    public int gameRestore;
    public int specialofferOnOff;
    public int attendanceOpenStage;
    public long TransferNoticeEnd;

    /// <summary>Kind of goods and amount.</summary>
    public int[]? eRoulette2Require;
    public string KUVOHomePage = "";
    public string KUVOHomePage_QA = "";
    public string infoUrlEventCookie = "";
    public string infoUrlEventPot = "";
    public string infoUrlEventCapsule = "";
}
