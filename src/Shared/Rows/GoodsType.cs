namespace Shared.Rows;

/// <summary>Items with a meaning of their own. As a price, an advert is watched and cash is real money.</summary>
public enum GoodsType
{
    Heart = 5,
    Diamond = 6,
    Advertisement = 7,
    Star = 8,
    Cash = 9,
    Gold = 10,
    MysteryPiece = 1998,
    GuildRaidSkillTicket = 950300,
    ItemToyHammer = 950800,
}
