namespace Game.Player.Model;

/// <summary>A won stage.</summary>
public sealed class StageClearInfo
{
    /// <summary>Stars.</summary>
    public short mGrade;
    public short mIndex;
}
