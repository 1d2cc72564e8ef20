namespace Shared.Rules;

/// <summary>How hearts come back with time. Hearts above the cap stay, but none are added.</summary>
public readonly record struct HeartRegen(int Cap, int SecondsPerHeart)
{
    /// <summary>The hearts with all that have grown until now. What has begun to grow goes on.</summary>
    public Hearts Grow(Hearts hearts, long now)
    {
        long grown = hearts.Count < Cap ? Math.Max(0, now - hearts.Since) / SecondsPerHeart : 0;
        return grown == 0
            ? hearts
            : new Hearts((int)Math.Min(Cap, hearts.Count + grown), hearts.Since + grown * SecondsPerHeart);
    }

    /// <summary>Takes one for a stage. With the first that is missing the next begins to grow.</summary>
    public Hearts Take(Hearts hearts, long now) =>
        new(Math.Max(0, hearts.Count - 1), hearts.Count >= Cap ? now : hearts.Since);

    /// <summary>Seconds until the next heart; 0 when none grows.</summary>
    public long Next(Hearts hearts, long now) => hearts.Count < Cap ? SecondsPerHeart - (now - hearts.Since) % SecondsPerHeart : 0;

    /// <summary>Seconds until there are as many as can grow.</summary>
    public long Full(Hearts hearts, long now) =>
        hearts.Count < Cap ? Next(hearts, now) + (long)SecondsPerHeart * (Cap - hearts.Count - 1) : 0;
}
