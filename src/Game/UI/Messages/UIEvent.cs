namespace Game.UI.Messages;

/// <summary>Lets windows and services tell each other things without knowing each other.</summary>
public static class UIEvent
{
    private const int EFFECT_DESTROYED = 119796;

    public static bool QuestBadge { get => Has<EventQuestBadge>(); set => Set<EventQuestBadge>(value); }
    public static bool InventoryBadge { get => Has<EventInventoryBadge>(); set => Set<EventInventoryBadge>(value); }

    public static bool ShopFreeCharactersBadge
    {
        get => Has<FreeItemCharacterBadge>();
        set => Set<FreeItemCharacterBadge>(value);
    }

    public static bool ShopFreeGoldBadge { get => Has<FreeItemGoldBadge>(); set => Set<FreeItemGoldBadge>(value); }
    public static bool ShopFreeDiamondBadge { get => Has<FreeItemDiamondBadge>(); set => Set<FreeItemDiamondBadge>(value); }
    public static bool ShopFreePackageBadge { get => Has<FreeItemPackageBadge>(); set => Set<FreeItemPackageBadge>(value); }
    public static bool ShopFreeHeartBadge { get => Has<FreeItemHartBadge>(); set => Set<FreeItemHartBadge>(value); }

    private static Bus Current => App.Current.Service<Bus>();

    /// <summary>The callback is let go by <see cref="RemoveEvent{T}"/> or by disposing what this returns.</summary>
    public static IDisposable AddEvent<T>(Action<IEvent?> callback) where T : UIEventObjectBase, new()
    {
        Dictionary<Type, UIEventObjectBase> events = Current.Events;
        if (!events.TryGetValue(typeof(T), out UIEventObjectBase? found))
            events[typeof(T)] = found = new T();
        return found.Listeners.Add(callback);
    }

    public static void RemoveEvent<T>(Action<IEvent?> callback) where T : UIEventObjectBase =>
        Current.Events.GetValueOrDefault(typeof(T))?.Listeners.Remove(callback);

    /// <summary>Calls every listener of the event, in the order in which they came.</summary>
    public static void Invoke<T>(IEvent? payload = null) where T : UIEventObjectBase =>
        Current.Events.GetValueOrDefault(typeof(T))?.Listeners.Raise(payload);

    public static void SendSkillCancel() => Invoke<EventSkillCancel>();

    public static void SendExpression(ExpressionAni expression) =>
        Invoke<EventChangeExpression>(new ExpressionData((int)expression));

    /// <summary>Shows points above a place of the board. The colour is written as #rrggbb or #rrggbbaa.</summary>
    public static void SendStageScore(int score, Vector2 position, string color)
    {
        if (score < 1)
            return;
        Color.TryParse(color, null, out Color shade);
        Invoke<EventStageText>(new StageTextData(StageTextType.Score, shade, UIUtils.GetCountComma(score), position));
    }

    /// <summary>Shows how many layers a piece lost at once; a single one isn't worth telling.</summary>
    public static void SendStageDstory(int count, Vector2 position)
    {
        count = Math.Abs(count);
        if (count < 2)
            return;
        if (EffectManager.Instance.GetPoolOrInstanceObject(EFFECT_DESTROYED) is { } effect)
            effect.WorldPosition = position;
        Invoke<EventStageText>(new StageTextData(StageTextType.Destory, new Color(1, 0, 0), $"-{count}", position));
    }

    private static bool Has<T>() => Current.Badges.Contains(typeof(T));

    private static void Set<T>(bool on) where T : UIEventObjectBase
    {
        HashSet<Type> badges = Current.Badges;
        if (on ? badges.Add(typeof(T)) : badges.Remove(typeof(T)))
            Invoke<T>();
    }

    private sealed class Bus
    {
        public Dictionary<Type, UIEventObjectBase> Events { get; } = [];

        /// <summary>The badges that are on, by the event that tells of them.</summary>
        public HashSet<Type> Badges { get; } = [];
    }
}
