namespace Game.Player;

// The red dots that tell of something new among the player's things.
public sealed partial class InventoryManager
{
    internal const int GACHA_TICKET = 950100;
    private const int FIRST_GACHA = 0;

    public void BadgeEventSend(bool show) => UIEvent.InventoryBadge = show || IsFreeGacha() || IsPieceAdvertWaiting();

    public void CheckInvenBadge() => BadgeEventSend(GetCharacterBadge() || GetCharacterPiecesBadge() || GetGachaBadge());

    /// <param name="index">The tab of the bag.</param>
    public bool GetInvenBadge(int index) => index switch
    {
        0 => GetCharacterBadge(),
        1 => GetCharacterPiecesBadge(),
        2 => GetGachaBadge(),
        _ => false,
    };

    public bool GetCharacterBadge() => Characters.Any(character => character.mBadge);

    public bool GetCharacterPiecesBadge()
    {
        if (IsPieceAdvertWaiting())
            return true;
        // The dot on these pieces stood for an advert that isn't there any more.
        GetInventoryInfo<Pieces>(ItemType.CharacterPieces, (int)GoodsType.MysteryPiece)?.mBadge = false;
        return AllPieces.Any(pieces => pieces.mBadge);
    }

    /// <summary>Whether there is a ticket for a draw that can still bring something.</summary>
    public bool GetGachaBadge() => GetInventoryInfo<SpecialItem>(ItemType.Special, GACHA_TICKET) is { mCount: >= 1 }
        && GameTableManager.Instance.IsGachaAble(FIRST_GACHA);

    public void CharacterAllShow()
    {
        foreach (Character character in Characters)
            character.mBadge = false;
    }

    public void CharacterPiecesAllShow()
    {
        foreach (Pieces pieces in AllPieces)
            pieces.mBadge = false;
    }

    /// <summary>Whether an advert would bring pieces and the player hasn't looked there today.</summary>
    internal static bool IsPieceAdvertWaiting() => AdManager.Instance.GetRewardAdRemainCount(AdApiType.CHAR_PIECE) > 0
        && LocalPrefs.GetStringFromKey(LocalPrefs.PREFS_AD_CHAR_PIECE_CHECK_DATE) != App.Current.Device.Time.GetLocalNow().ToString("yyyy-MM-dd");

    private IEnumerable<Pieces> AllPieces => User.GetInventory(ItemType.CharacterPieces)?.Values.Cast<Pieces>() ?? [];
}
