namespace Shared.Rules;

/// <summary>The player's hearts, and since when the next one grows, in server seconds.</summary>
public readonly record struct Hearts(int Count, long Since);
