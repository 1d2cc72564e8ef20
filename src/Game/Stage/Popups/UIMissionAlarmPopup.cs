using Game.Puzzle.Goals;

namespace Game.Stage.Popups;

/// <summary>Says at the start what is to be done, or who is in the way.</summary>
[Window(40005)]
public sealed class UIMissionAlarmPopup : UIBasePopup
{
    private const string GOAL_TEMPLATE = $"{ResourceUtils.UI_PREFABS_STAGE_DIR}/stage_alarm_element";
    private const float GOALS_TIME = 1.5f;
    private const float BOSS_TIME = 2;

    public Table? mMissionGroup;
    public Node? mBaseGroup;
    public Node? mBossGroup;

    /// <summary>The boss himself.</summary>
    public UIRaidBossImageHelper? mBossObject;
    public Sprite? mBossBand;

    /// <summary>Large, and most stages have no boss: it is only loaded for those that do.</summary>
    [SpriteName] public string mBossPicture = "";

    public void OpenPopup(bool isBoss, List<CollectBlockGoal> goals, Action? closeCallback)
    {
        OpenPopup(closeCallback);
        // In some storms nobody shows himself: then there is more to be said about the goals.
        int boss = isBoss ? FindBoss(goals) : 0;
        isBoss = boss != 0;
        mBaseGroup.SetActiveSelf(!isBoss);
        mBossGroup.SetActiveSelf(isBoss);
        if (isBoss)
        {
            mBossBand?.Image = mBossPicture;
            mBossObject?.SetInfo(boss);
        }
        else
        {
            UIGoalElement.FillTable(mMissionGroup, goals, GOAL_TEMPLATE);
        }
        Run(ShowFor(isBoss ? BOSS_TIME : GOALS_TIME));
    }

    public override void ClosePopup()
    {
        mEnableAni?.Enabled = true;
        base.ClosePopup();
    }

    /// <summary>The notice waits for the curtain: below it, half of its time would pass unseen.</summary>
    private IEnumerator<Wait> ShowFor(float seconds)
    {
        mEnableAni?.Enabled = false;
        yield return Wait.Until(() => !UIUtils.IsCurtainDown);
        mEnableAni?.Enabled = true;
        mBossObject?.Shout();
        After(seconds, ClosePopup, nameof(ClosePopup));
    }

    /// <summary>The block of the boss who has to be beaten; 0 for none.</summary>
    private static int FindBoss(List<CollectBlockGoal> goals) =>
        goals.Find(goal => GameTableManager.Instance.GetBlockData(goal.collect) is { IsBoss: true })?.collect ?? 0;
}
