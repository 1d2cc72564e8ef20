/*
 * Checks that sending a request again yields the same reply and moves no goods, while a new play
 * with an equal body still counts. The first test walks through a day of paid operations and
 * repeats each one. The others cover a stage end that is asked anew and requests that end the
 * session.
 */
using Bench;
using System.Text.Json;
using Server.Player;

namespace Tests.Server.Requests;

/// <summary>A lost reply looks to the game like a lost request: it asks again.</summary>
public class RepeatTests : TownTest
{
    private const short STAGE = GameTables.FIRST_STAGE;
    /// <summary>
    /// These bodies are shared by the tests, so none may change them.
    /// </summary>
    private static readonly RQBStageStartPacketBody Start = new() { stageId = STAGE };
    private static readonly RQBStageContinuePacketBody Continue = new() { stageId = STAGE };
    private static readonly RQStageEndPacketBody Won = new() { stageId = STAGE, result = 1, starScore = 99999 };

    [Fact]
    public void NothingIsPaidTwice()
    {
        Visitor fern = new Visitor(world).SignIn();
        (string, PacketBody)[] day =
        [
            ("api/stage/start", Start), ("api/stage/continue", Continue), ("api/stage/use/hammer", new PacketBody()),
            ("api/stage/end", Won), ("api/user/name/change", new RQBUserNameChangePacketBody { name = "Fern" }),
        ];
        // The order matters: the stage has to be open for the continue, the hammer and the end.
        foreach ((string path, PacketBody body) in day)
        {
            string before = GoodsOf(fern);
            RSPacket<PacketBody> first = fern.Try<PacketBody>(path, body);
            string after = GoodsOf(fern);
            Assert.Equal(0, first.code);
            // Only the new name leaves the goods alone. For the rest a change is demanded, or the
            // check after the repetition would prove nothing.
            Assert.Equal(path == "api/user/name/change", before == after);

            // LastReply is read before SendAgain runs, since arguments are evaluated from left to
            // right.
            Assert.Equal(fern.LastReply, fern.SendAgain());
            Assert.Equal(after, GoodsOf(fern));
        }
    }

    [Fact]
    public void WhatCanHappenOnlyOnceIsKnownAgainWhenItIsAskedAnew()
    {
        Visitor fern = new Visitor(world).SignIn();
        fern.Ask<PacketBody>("api/stage/start", Start);
        var paid = fern.Ask<RSStageEndPacketBody>("api/stage/end", Won);

        // No stage is open any more, yet the end is answered as before instead of being refused.
        Assert.Equivalent(paid, fern.Ask<RSStageEndPacketBody>("api/stage/end", Won));

        // Two plays may well be alike.
        fern.Ask<PacketBody>("api/stage/start", Start);
        Assert.Equal(0, fern.Ask<RSStageEndPacketBody>("api/stage/end", Won).isFirstClear);
        // The second win is no first clear and adds nothing to item 8.
        Assert.Equal(paid.received.Single(it => it.itemId == 8).total, CountOf(fern, 8));
    }

    /// <summary>Else whoever deletes his town would be asked whether he wants it back.</summary>
    [Theory]
    [InlineData("api/account/logout")]
    [InlineData("api/user/withdraw")]
    public void WhatEndsASessionIsAnsweredOnceMoreToo(string path)
    {
        Visitor fern = new Visitor(world).SignIn();
        fern.Ask<PacketBody>(path);

        Assert.Equal(fern.LastReply, fern.SendAgain());
        Assert.Equal(ResponseError.SESSION_WRONG, fern.CodeOf("api/floor/all", new PacketBody()));
    }

    /// <summary>
    /// The serializer skips fields unless told otherwise, and changes in them would go unnoticed.
    /// </summary>
    private string GoodsOf(Visitor visitor) =>
        JsonSerializer.Serialize(Find(visitor).Get<Belongings>(), new JsonSerializerOptions { IncludeFields = true });
}
