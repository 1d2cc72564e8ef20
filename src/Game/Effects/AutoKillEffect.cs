namespace Game.Effects;

/// <summary>The lifetime that an effect's template brings along.</summary>
public sealed class AutoKillEffect : AutoKill
{
    public float mLifeTime = 2;

    public float mTime => Elapsed;

    protected override void OnShown() => Begin(mLifeTime);
}
