namespace Tests.Game.UI;

/// <summary>
/// Goes every way through the windows that a player can go. Tests of one class wait for each other, and these take the most
/// time by far; so all classes at the end share them, however many there are.
/// </summary>
public abstract class WayTests<TShare> where TShare : WayTests<TShare>
{
    private static readonly Type[] Shares = [.. typeof(TShare).Assembly.GetTypes()
        .Where(type => type.BaseType is { IsGenericType: true } shared && shared.GetGenericTypeDefinition() == typeof(WayTests<>))];

    public static TheoryData<string> Names => [.. WayAttribute.All().Keys.Where((_, i) => Shares[i % Shares.Length] == typeof(TShare))];

    [Theory]
    [MemberData(nameof(Names))]
    public void HasNeitherDeadEndNorFlaw(string way)
    {
        using Walk walk = new();
        WayAttribute.All()[way](walk);
        Assert.Empty(walk.Flaws);
    }
}

public sealed class WayTests0 : WayTests<WayTests0>;
public sealed class WayTests1 : WayTests<WayTests1>;
public sealed class WayTests2 : WayTests<WayTests2>;
public sealed class WayTests3 : WayTests<WayTests3>;
