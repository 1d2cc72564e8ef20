namespace Game.Player;

// Hearts are what a stage costs. They grow back here between two replies of the server.
public sealed partial class UserManager
{
    /// <summary>Since when the next heart grows, in server seconds.</summary>
    private long mHeartTImeLong;

    /// <summary>Hearts with those that have grown, as of the last step.</summary>
    private int mTotalHeart;

    /// <summary>Seconds until the next one, as of the last step.</summary>
    private int mHeartUpdateTime;

    private static HeartRegen? Regen => GameTableManager.Instance.ContentsConf is { heartRegen: > 0 } conf
        ? new HeartRegen(conf.heartMax, conf.heartRegen)
        : null;

    public int GetTotalHeart() => mTotalHeart;
    public int GetHeartUpdateTime() => mHeartUpdateTime;
    public long GetHeartTime() => mHeartTImeLong;

    /// <summary>Seconds until there are as many as can grow.</summary>
    public long GetHeartFullTime() => Regen is { } regen && mTotalHeart < regen.Cap
        ? mHeartUpdateTime + (long)regen.SecondsPerHeart * (regen.Cap - mTotalHeart - 1)
        : 0;

    public void SetHeartTime(long hertTime) => mHeartTImeLong = hertTime;

    /// <summary>Adds the hearts that have come back with time.</summary>
    public void UpdateHeartTime()
    {
        if (Regen is not { } regen)
            return;
        int known = (int)InventoryManager.Instance.GetGoodsQuantity(GoodsType.Heart);
        HeartCount now = regen.At(known, mHeartTImeLong, GetCurrentServerTimeLong());
        mTotalHeart = now.Hearts;
        mHeartUpdateTime = now.Wait;
        if (now.Since == mHeartTImeLong)
            return;
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Heart, now.Hearts, questCheck: false);
        SetHeartTime(now.Since);
    }

    public bool IsStageStartAble() => InventoryManager.Instance.IsUseHeartPeriod() || mTotalHeart > 0;
}
