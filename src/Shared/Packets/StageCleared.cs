namespace Shared.Packets;

/// <summary>A won stage and its stars.</summary>
public struct StageCleared
{
    public short grade;
    public short stageId;
}
