namespace Game.Tests.UI;

/// <summary>Goes every way through the windows that a player can go.</summary>
public class WayTests
{
    public static TheoryData<string> Names => [.. WayAttribute.All().Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void HasNoDeadEnd(string way)
    {
        using Walk walk = new();
        WayAttribute.All()[way](walk);
    }
}
