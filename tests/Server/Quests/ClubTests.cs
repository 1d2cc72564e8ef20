/*
 * Ties an address to a player, then claims the reward of a club quest, which is refused before the
 * draw and after the first claim.
 */
using Bench;

namespace Tests.Server.Quests;

public class ClubTests : TownTest
{
    /// <summary>One draw.</summary>
    private const int DRAW = 3;

    [Fact]
    public void AnAddressBelongsToOneMember()
    {
        Visitor fern = new Visitor(world).SignIn(), moss = new Visitor(world, "another device").SignIn();
        Assert.Equal(9100, (int)fern.CodeOf("api/KUVOquest/connect", new RQKuvoUserConnect { id = "no address" }));
        Assert.Equal(1, fern.Ask<RSKuvoUserConnect>("api/KUVOquest/connect", new RQKuvoUserConnect { id = "Fern@town.example" }).state);
        // Differs from fern's address only in its capital letter, which must not make it another
        // one.
        Assert.Equal(9103, (int)moss.CodeOf("api/KUVOquest/connect", new RQKuvoUserConnect { id = "fern@town.example" }));

        Assert.Equal(ResponseError.UNFINISHED_QUEST, fern.CodeOf("api/KUVOquest/reward", new RQKuvoQuestReward { questIndex = DRAW }));
        // The free draw is what finishes the quest, so the same claim now succeeds and brings 30
        // points.
        fern.Ask<PacketBody>("api/shop/freegacha");
        Assert.Equal(30, fern.Ask<RSKuvoQuestReward>("api/KUVOquest/reward", new RQKuvoQuestReward { questIndex = DRAW }).point);
        Assert.Equal(9104, (int)fern.CodeOf("api/KUVOquest/reward", new RQKuvoQuestReward { questIndex = DRAW }));
        Assert.Equal(1, fern.Ask<RSKuvoQuestInfo>("api/KUVOquest/info").quests.Single(it => it.id == DRAW).reward);
    }
}
