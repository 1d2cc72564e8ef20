namespace Shared.Rows;

/// <summary>What a quest counts.</summary>
public enum QuestSubType
{
    None,

    /// <summary>New names.</summary>
    EnterName,

    /// <summary>Stages won with a third star that is new.</summary>
    Clear3Star,

    /// <summary>Days on which the player came.</summary>
    Attend,

    /// <summary>The same, in a row.</summary>
    ChainAttend,

    /// <summary>Praise in won stages. The target is a <see cref="ComplimentType"/>.</summary>
    Ceremony,

    /// <summary>The level of the helper who is the target.</summary>
    CharLv,

    /// <summary>Helpers who reach the level that is the target.</summary>
    GetChar,

    /// <summary>Goods earned. The target is the item.</summary>
    GetMoney,

    /// <summary>Goods spent. The target is the item; hearts count once for each stage that is begun.</summary>
    UseMoney,

    /// <summary>Nothing counts it.</summary>
    GetItem,

    /// <summary>Won stages that brought a new star.</summary>
    GetStar,

    /// <summary>Stages played. The target is <see cref="QuestBaseTable.STAGE_WON"/> or <see cref="QuestBaseTable.STAGE_LOST"/>.</summary>
    StageResult,

    /// <summary>Continues.</summary>
    BuyTurn,

    /// <summary>Draws, free ones too.</summary>
    UseGacha,

    /// <summary>Helpers made of pieces.</summary>
    UseSoul,

    /// <summary>Skills used in won stages.</summary>
    UseSkill,

    /// <summary>Colour blocks broken in won stages. The target is a block.</summary>
    Destroy,

    /// <summary>The same for special pieces.</summary>
    DestroyBomb,

    /// <summary>The same for obstacles.</summary>
    DestroyObstacle,

    /// <summary>Nothing counts it.</summary>
    BombCombo,

    /// <summary>Days on which the task that counts the others was done.</summary>
    DailyCompleteCount,

    /// <summary>Tasks of the day that were done.</summary>
    DailyComplete,

    /// <summary>Achievements.</summary>
    CompleteOnce,
    Friend,
    HeartReceive,
    HeartSend,

    /// <summary>Nothing counts it.</summary>
    OvaView,
    AccountLink,

    /// <summary>Stages of the main road, won for the first time. The target is the number of one.</summary>
    StageClear,

    /// <summary>The advert behind the task's own button.</summary>
    Advertisement,

    /// <summary>Being in a guild.</summary>
    JoinDepratment,

    /// <summary>Raids won.</summary>
    CoopMissionPlay,

    /// <summary>Hearts asked for in the guild.</summary>
    HeartRequest,

    /// <summary>What was taken from bosses.</summary>
    SeasonContribution,

    /// <summary>The furniture that is the target.</summary>
    HaveTheme,

    /// <summary>Hammers used.</summary>
    ItemUsed,

    /// <summary>Stages of the weekly challenge that were won.</summary>
    challenge,

    /// <summary>Repairs.</summary>
    floor,

    /// <summary>Furniture bought, whichever it is.</summary>
    theme,

    /// <summary>Hard stages, won for the first time.</summary>
    hardstage,

    /// <summary>Nothing counts it.</summary>
    KUVO_fortune,

    /// <summary>Nothing counts it.</summary>
    KUVO_DailyComplete,
}
