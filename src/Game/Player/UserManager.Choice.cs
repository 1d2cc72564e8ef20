namespace Game.Player;

// What the player chose to play, and with whom.
public sealed partial class UserManager
{
    private const short FIRST_HELPER = 100;

    private (StageModeType Mode, short Index, short Day, long BossKey) lastSelected;
    private bool isUseSkill;
    private short buddy = FIRST_HELPER;

    /// <param name="day">Of the year, for a stage of the day.</param>
    public void SetLastSelectStage(StageModeType mode, short stage, short day = 0, long bossKey = 0) =>
        lastSelected = (mode, stage, day, bossKey);

    /// <summary>The stage that was chosen last; without one the next on the main road.</summary>
    public void GetLastSelectStage(out StageModeType mode, out short index, out long bossKey)
    {
        (mode, index, _, bossKey) = lastSelected;
        if (index == 0 && mode is not (StageModeType.Challenge or StageModeType.Raid))
            (mode, index) = (StageModeType.Normal, GetBestStageNormal());
    }

    public short GetLastSelectStageDay() => lastSelected.Day;

    /// <summary>Whether the helper uses its skill in the next stage.</summary>
    public bool GetUseSkill() => isUseSkill;
    public void SetUseSkill(bool isUse) => isUseSkill = isUse;

    /// <summary>The helper that comes along.</summary>
    public short GetBuddy() => buddy;
    public void SetEquip(short index) => buddy = index == 0 ? FIRST_HELPER : index;
}
