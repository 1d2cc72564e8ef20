namespace Game.Tests.UI;

/// <summary>
/// Goes every way through the windows that a player can go. Tests of one class wait for each other, and these take the most
/// time by far; so some classes share them.
/// </summary>
public abstract class WayTests<TShare> where TShare : WayTests<TShare>, IWayShare
{
    private const int SHARES = 4;

    public static TheoryData<string> Names => [.. WayAttribute.All().Keys.Where((_, i) => i % SHARES == TShare.Number)];

    [Theory]
    [MemberData(nameof(Names))]
    public void HasNoDeadEnd(string way)
    {
        using Walk walk = new();
        WayAttribute.All()[way](walk);
    }
}

public interface IWayShare
{
    static abstract int Number { get; }
}

public sealed class WayTests0 : WayTests<WayTests0>, IWayShare { public static int Number => 0; }
public sealed class WayTests1 : WayTests<WayTests1>, IWayShare { public static int Number => 1; }
public sealed class WayTests2 : WayTests<WayTests2>, IWayShare { public static int Number => 2; }
public sealed class WayTests3 : WayTests<WayTests3>, IWayShare { public static int Number => 3; }
