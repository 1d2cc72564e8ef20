/*
 * Checks that skill charges in a raid are bounded by the tickets held and not by earlier charges.
 */
using Bench;
using Server.Player;
using Server.Stage;

namespace Tests.Server.Stage;

public class HelperTests : TownTest
{
    private const string CHARGE = "api/stage/skill/charge";

    [Fact]
    public void ATicketFillsASkillHoweverOftenItWasFilledBefore()
    {
        const short TICKETS = 4;
        Visitor fern = new Visitor(world).SignIn();
        // Opens the raid and hands out the tickets directly in the stored citizen, so no start
        // request is needed.
        Change(fern, it =>
        {
            OpenPlay play = it.Get<OpenPlay>();
            (play.stage, play.mode) = (1, StageModeType.Raid);
            it.Get<Belongings>().items[(int)GoodsType.GuildRaidSkillTicket] = new Holding { count = TICKETS };
        });

        for (short charge = 1; charge <= TICKETS; charge++)
            Assert.Equal(charge, fern.Ask<RSStageSkillChargePacketBody>(CHARGE, new RQStageSkillChargePacketBody { type = 1 }).chargeCnt);
        // Four charges used up the four tickets, so the fifth is refused.
        Assert.Equal(ResponseError.PURCHASED_LIMIT, fern.CodeOf(CHARGE, new RQStageSkillChargePacketBody()));
    }
}
