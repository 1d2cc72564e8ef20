namespace Game.Player;

/// <summary>A helper that the player has.</summary>
public sealed class Character
{
    public int mIndex;
    public short mLevel;
    public short mExp;

    /// <summary>Whether the player hasn't looked at it yet.</summary>
    public bool mBadge;
}
