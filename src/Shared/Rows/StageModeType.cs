namespace Shared.Rows;

/// <summary>The ways to play stages; each has its own stage table.</summary>
public enum StageModeType
{
    Normal,
    Hard,
    Mission,
    Special,
    Challenge,
    Raid,
}
