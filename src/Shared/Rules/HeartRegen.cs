namespace Shared.Rules;

/// <summary>How many hearts there are at a moment.</summary>
/// <param name="Since">From when the next heart grows, in server seconds.</param>
/// <param name="Wait">Seconds until it is there; 0 when none grows.</param>
public readonly record struct HeartCount(int Hearts, long Since, int Wait);

/// <summary>How hearts come back with time. Hearts above the cap stay, but none are added.</summary>
public readonly record struct HeartRegen(int Cap, int SecondsPerHeart)
{
    /// <param name="hearts">The hearts at the last count.</param>
    /// <param name="since">From when the next heart grew then.</param>
    public HeartCount At(int hearts, long since, long now)
    {
        if (hearts >= Cap || SecondsPerHeart < 1)
            return new HeartCount(hearts, since, Wait: 0);
        long grown = Math.Max(0, (now - since) / SecondsPerHeart);
        // Whole hearts only: what has grown of the next one isn't lost.
        long next = since + grown * SecondsPerHeart;
        return hearts + grown < Cap
            ? new HeartCount(hearts + (int)grown, next, (int)(next + SecondsPerHeart - now))
            : new HeartCount(Cap, next, Wait: 0);
    }

    /// <summary>Pays with a heart, if there is one. The first below the cap begins to grow at once.</summary>
    public HeartCount Spend(int hearts, long since, long now)
    {
        HeartCount there = At(hearts, since, now);
        return there with { Hearts = Math.Max(0, there.Hearts - 1), Since = there.Hearts >= Cap ? now : there.Since };
    }
}
