namespace Game.Shell;

/// <summary>Which servers a build talks to.</summary>
public enum DomainType
{
    Dev,
    Alpha,
    Beta,
    Qa,
    Production,
}
