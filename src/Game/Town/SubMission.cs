namespace Game.Town;

/// <summary>A task of the town.</summary>
/// <param name="done">Stars that it has earned.</param>
public sealed record SubMission(int done);
