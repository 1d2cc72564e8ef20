namespace Server;

public sealed record WorldOptions
{
    /// <summary>The folder that the content build made.</summary>
    public required string Content { get; init; }

    /// <summary>Where the town is kept. Without a file it lives in memory, as long as the world does.</summary>
    public string? File { get; init; }
    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Whether the stand-in for a store sells what costs real money.</summary>
    public bool SellsForMoney { get; init; } = true;

    /// <summary>Whether people live there who are no players, and who answer whoever is alone.</summary>
    public bool HasTownsfolk { get; init; } = true;

    /// <summary>Kinds of events that run when the calendar says so.</summary>
    public IReadOnlyCollection<LimitedEvent> Events { get; init; } = Enum.GetValues<LimitedEvent>();

    /// <summary>Hears of everything that whoever runs the world should know.</summary>
    public Action<string> Log { get; init; } = Console.Error.WriteLine;
}
