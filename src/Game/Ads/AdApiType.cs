namespace Game.Ads;

/// <summary>What an advert is watched for.</summary>
public enum AdApiType
{
    SHOP_GOLD,
    SHOP_HEART,
    STAGE_CONTINUE,
    DAILY_QUEST,

    /// <summary>A special block at the start of a stage.</summary>
    STAGE_BOOSTER,

    /// <summary>A higher score for events.</summary>
    STAGE_SCORE,
    STAGE_GOLD,
    CHAR_PIECE,
    EVENT_FORTUNE,
    EVENT_CAPSULE,
    EVENT_MAGICPOT,
}
