namespace Engine.Devices;

/// <summary>What a player is told who looks at something else then.</summary>
public sealed record Notice(string Title, string Text, DateTimeOffset Time);
