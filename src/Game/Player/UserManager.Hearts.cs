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

    public void SetHeartTime(long hertTime) => Save.HeartRT = mHeartTImeLong = hertTime;

    /// <summary>Adds the hearts that have come back with time.</summary>
    public void UpdateHeartTime()
    {
        if (Regen is not { } regen)
            return;
        HeartCount now = regen.At(HeartsOwned, mHeartTImeLong, GetCurrentServerTimeLong());
        mTotalHeart = now.Hearts;
        mHeartUpdateTime = now.Wait;
        if (now.Since != mHeartTImeLong)
            Keep(now);
    }

    /// <summary>Pays for a stage without the server. Endless hearts cost none.</summary>
    public void SpendHeart()
    {
        if (Regen is { } regen && !InventoryManager.Instance.IsUseHeartPeriod())
            Keep(regen.Spend(HeartsOwned, mHeartTImeLong, GetCurrentServerTimeLong()));
    }

    /// <summary>Adds hearts up to the cap. Those above it stay.</summary>
    public void AddHearts(int count)
    {
        UpdateHeartTime();
        if (Regen is { } regen && count > 0 && mTotalHeart < regen.Cap)
            Keep(new HeartCount(Math.Min(mTotalHeart + count, regen.Cap), mHeartTImeLong, Wait: 0));
    }

    public bool IsStageStartAble() => InventoryManager.Instance.IsUseHeartPeriod() || mTotalHeart > 0;

    private static int HeartsOwned => (int)InventoryManager.Instance.GetGoodsQuantity(GoodsType.Heart);

    private void Keep(HeartCount hearts)
    {
        SetHeartTime(hearts.Since);
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Heart, hearts.Hearts, questCheck: false);
        UpdateHeartTime();
    }
}
