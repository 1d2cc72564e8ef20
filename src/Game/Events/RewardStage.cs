namespace Game.Events;

public enum RewardStage
{
    /// <summary>There is more to do for it.</summary>
    NONE,
    RECIVE,
    COMPLETE,
}

/// <summary>Looks that tell how far something is that can be taken.</summary>
internal static class RewardLooks
{
    private const int SOUND_CLAIM = 120;

    /// <summary>Shows the look of a stage. What has just been taken is ticked off.</summary>
    public static void ShowStage(this Node[] looks, ref RewardStage shown, RewardStage stage, Motion check)
    {
        bool isNew = shown == RewardStage.RECIVE && stage == RewardStage.COMPLETE;
        shown = stage;
        looks.ShowGroupArrayObject((int)stage);
        if (!isNew)
        {
            check.Finish(calls: false);
            return;
        }
        SoundManager.Instance.PlaySound(SOUND_CLAIM);
        check.Restart();
    }
}
