using Server.Player;

namespace Server.Ads;

/// <summary>What adverts give outside the shop. Each can be taken once, since they are numbered.</summary>
internal static class AdvertGifts
{
    [Operation("api/adgold/done", IsUnique = true)]
    public static RSAdGoldDonePacketBody TakeGold(Call call, RQBAdGoldDonePacketBody asked)
    {
        SystemConfiguration rules = call.Tables.SystemConf!;
        Count(call, it => ref it.gold, rules.clearADDailyCnt > 0 ? rules.clearADDailyCnt : int.MaxValue, asked.no);
        return new RSAdGoldDonePacketBody { gold = call.Give((int)GoodsType.Gold, rules.clearADGold).total };
    }

    [Operation("api/adpiece/done", IsUnique = true)]
    public static RSAdRewardPacketBody TakePieces(Call call, RQBAdRewardPacketBody asked)
    {
        ContentsConfiguration rules = call.Tables.ContentsConf!;
        Count(call, it => ref it.pieces, rules.adPieceDailyCnt, asked.no);
        RewardItem pieces = call.Give((int)GoodsType.MysteryPiece, rules.adPieceReward);
        return new RSAdRewardPacketBody { pieceId = pieces.itemId, quantity = pieces.quantity, total = (int)pieces.total };
    }

    private static void Count(Call call, Adverts.Purpose purpose, int most, short no)
    {
        if (call.UseAdvert(purpose, most) != no)
            throw new Refusal(ResponseError.PURCHASED_LIMIT);
    }
}
