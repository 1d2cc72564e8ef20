namespace Game.Quests;

public sealed class DestoryCount
{
    /// <summary>Destroyed by the fireworks at the end of a stage.</summary>
    public int mAwardCount;

    /// <summary>Destroyed in play.</summary>
    public int mCount;
}
