namespace Game.Stage.Skills;

/// <summary>Takes a part of a skill's show away after its time.</summary>
public sealed class AutoKillSkillObject : AutoKill
{
    public float mLifeTime = 2;

    protected override void OnShown() => Begin(mLifeTime);
}
