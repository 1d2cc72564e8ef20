/*
 * Adds listeners to UIEvent and checks which calls raise an event and what data it brings.
 */
namespace Tests.Game.UI.Messages;

public sealed class UIEventTests : AppTest
{
    [Fact]
    public void ABadgeTellsOfChangesOnly()
    {
        int raised = 0;
        UIEvent.AddEvent<FreeItemHartBadge>(_ => raised++);

        // The badge must start as false, or this line would raise a third event.
        UIEvent.ShopFreeHeartBadge = false;
        UIEvent.ShopFreeHeartBadge = true;
        UIEvent.ShopFreeHeartBadge = true;
        UIEvent.ShopFreeHeartBadge = false;

        Assert.Equal(2, raised);
    }

    [Theory]
    [InlineData(-5, "-5")]
    [InlineData(2, "-2")]
    [InlineData(1, null)]
    public void SeveralLayersLostAtOnceAreTold(int count, string? text)
    {
        // Stays null if no event comes, as for a single layer; larger losses are written with a
        // minus, whatever sign they came with.
        string? shown = null;
        UIEvent.AddEvent<EventStageText>(data => shown = ((StageTextData)data!).mText);

        UIEvent.SendStageDstory(count, default);

        Assert.Equal(text, shown);
    }
}
