namespace Game.Tables;

// Helpers and their skills.
public sealed partial class GameTableManager
{
    public void LoadCharacterTable() => Load(TableGroup.Characters);

    public void LoadSkillTable()
    {
        Load(TableGroup.Skills);
        WrapperSkillTable();
    }

    /// <summary>The value of a skill at a level, counted from 1.</summary>
    public static int GetSkillValue(int index, int level) => IsInstance() ? Instance.SkillValue(index, level) : 0;
}
