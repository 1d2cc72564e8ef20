namespace Shared.Packets;

/// <summary>A stage of the day with borrowed helpers, and the stars earned on it.</summary>
public struct SpecialMission
{
    public short id;
    public short grade;
}
