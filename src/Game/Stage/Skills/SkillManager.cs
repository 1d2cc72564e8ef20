namespace Game.Stage.Skills;

/// <summary>The skills that can be used in the running stage. Helpers have none yet.</summary>
public sealed class SkillManager : Singleton<SkillManager>
{
    /// <summary>The skill that the helper uses; 0 without one.</summary>
    public int GetSkillIndex() => 0;

    /// <summary>Makes the skills for a new play.</summary>
    public void CreateSkills() { }

    /// <summary>A block was destroyed, which may charge a skill.</summary>
    public void OnUpdateConditionSkill(int blockID) { }

    /// <summary>The stage is left.</summary>
    public void ClearSkill() { }
}
