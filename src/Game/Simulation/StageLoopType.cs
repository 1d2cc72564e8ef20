namespace Game.Simulation;

/// <summary>Plays of each stage. Except for Custom the value is the count.</summary>
public enum StageLoopType
{
    Custom = 0,
    Thousand = 1000,
    TwoThousandFiveHundred = 2500,
    FiveThousand = 5000,
    TenThousand = 10000,
}
