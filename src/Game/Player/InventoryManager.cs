namespace Game.Player;

/// <summary>What the player owns. The server will tell of it; until then there is nothing.</summary>
public sealed class InventoryManager : Singleton<InventoryManager>
{
    /// <summary>Until when hearts are endless, in seconds since 1970.</summary>
    public long mHeartPeriodTime;

    public bool IsUseHeartPeriod() => UserManager.Instance.GetCurrentServerTimeLong() < mHeartPeriodTime;
}
