namespace Game.Stage.Skills;

/// <summary>Shows one of several variants, so that a row of equal effects looks alive.</summary>
public sealed class TargetingRandom : Component
{
    public Node[] mObjects = [];

    protected override void OnShown()
    {
        if (mObjects.Length == 0)
            return;
        // A draw of its own: looks must not change the game that follows.
        int chosen = (int)((uint)Node.Id % (uint)mObjects.Length);
        mObjects.ShowGroupArrayObject(chosen);
    }
}
