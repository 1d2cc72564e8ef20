namespace Game.Account;

// Which events run, and how far the player has come in them.
public sealed partial class UserManager
{
    /// <summary>The progress in each running event. The server will tell of them; until then none runs.</summary>
    public readonly Dictionary<LimitedEvent, int> mEventSteps = [];

    public bool IsOpenedEvent(LimitedEvent limitedEvent) => mEventSteps.ContainsKey(limitedEvent);
}
