using Server.Player;
using Server.Quests;

namespace Server.Characters;

/// <summary>Makes a helper of pieces, or lets him grow.</summary>
internal static class Synthesis
{
    /// <summary>The draw whose chances hold for pieces of nobody in particular.</summary>
    private const int ANYBODY = 0;

    [Operation("api/char/summons")]
    public static RSCharSummonsPacketBody Make(Call call, RQBCharSummonsPacketBody asked)
    {
        if (call.Tables.FindNullableData<PieceTable>(asked.pieceId) is not { } pieces)
            throw new Refusal(ResponseError.LACK_OF_ITEM_QUANTITY);
        call.Take(pieces.index, call.Tables.ContentsConf!.charSynthRequire);
        int helper = pieces.target > 0 ? pieces.target : Draw(call);
        if (!call.CanGrow(helper))
            throw new Refusal(ResponseError.ALL_CHARACTER_MAX_LEVEL);
        call.Report(QuestSubType.UseSoul);
        return new RSCharSummonsPacketBody
        {
            piece = new InvenPiece { itemId = pieces.index, quantity = (int)call.Belongings.CountOf(pieces.index) },
            received = [call.Give(helper, 1)],
        };
    }

    private static int Draw(Call call)
    {
        List<GachaTable> lots = call.Tables.GetCharacterGachaGroup(ANYBODY, call.Now, luck: null)!.FindAll(lot => call.CanGrow(lot.itemId));
        return lots.Count > 0
            ? lots[call.Dice.Pick([.. lots.Select(lot => lot.probability)])].itemId
            : throw new Refusal(ResponseError.ALL_CHARACTER_MAX_LEVEL);
    }
}
