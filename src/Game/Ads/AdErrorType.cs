namespace Game.Ads;

/// <summary>Why an advert brings nothing.</summary>
public enum AdErrorType
{
    NONE = 0,
    DISCONENCT = 1,
    NOT_ENOUGH_REMAIN_COUNT = 4,
    NOT_FIND_ADRECORD = 12,
    PLAY_FAIL = 13,
    ALREADY_SHOWN = 14,
}
