namespace Game.Town.Tower;

/// <summary>Sky, clouds and hills behind the tower. The farther they are, the less they move with it.</summary>
public sealed class TownSky : Component
{
    /// <summary>From the farthest to the nearest, with the share of the town's way that each goes.</summary>
    public Node[] mLayers = [];
    public float[] mShares = [];

    public void Follow(UIScrollViewCustom town, float scale)
    {
        if (scale == 0)
            return;
        Vector2 way = new(town.Node.Position.X, Math.Min(0, town.Node.Position.Y - town.Lowest));
        for (int i = 0; i < mLayers.Length; i++)
            mLayers[i].Position = way * (mShares[i] / scale);
    }
}
