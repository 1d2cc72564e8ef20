namespace Ways;

/// <summary>Somebody, or several, who press at random.</summary>
public interface IRandomPlay : IDisposable
{
    int Presses { get; }

    /// <summary>Seconds that were played.</summary>
    double Played { get; }

    /// <summary>Hears of each deed.</summary>
    Action<string>? Told { set; }

    /// <summary>Does one thing, and sees a little of what comes of it.</summary>
    void Act();

    /// <summary>With a sound line the way leads home, and all is found as it should be.</summary>
    /// <exception cref="DeadEndException">It isn't so.</exception>
    void Settle();
}
