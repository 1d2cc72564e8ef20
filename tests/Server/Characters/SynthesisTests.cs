using Bench;

namespace Tests.Server.Characters;

public class SynthesisTests : TownTest
{
    private const short BEAR = 120;
    private const short BEAR_PIECE = 1120;

    [Fact]
    public void PiecesMakeAHelper()
    {
        Visitor fern = new Visitor(world).SignIn();
        RQBCharSummonsPacketBody asked = new() { type = 1, pieceId = BEAR_PIECE, charId = BEAR };
        var made = fern.Ask<RSCharSummonsPacketBody>("api/char/summons", asked);
        Assert.Equal((0, (int)BEAR, (short)1), (made.piece!.quantity, made.received[0].itemId, made.received[0].lv));
        Assert.Equal(ResponseError.LACK_OF_ITEM_QUANTITY, fern.CodeOf("api/char/summons", new RQBCharSummonsPacketBody { pieceId = BEAR_PIECE }));
        Assert.Contains(fern.SignIn().Known.chars, it => it.charId == BEAR);
    }
}
