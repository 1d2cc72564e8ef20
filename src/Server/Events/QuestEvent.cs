using Server.Requests;

namespace Server.Events;

/// <summary>An event with quests of its own, whose counts are in the second list.</summary>
internal abstract class QuestEvent(LimitedEvent kind) : EventRules(kind)
{
    protected override bool TellsMidnight => false;

    /// <summary>In the order of their counts.</summary>
    protected abstract IReadOnlyList<QuestBaseTable> Quests(Call call, EventData own);

    protected virtual void End(EventData own, QuestBaseTable quest) { }

    protected override void Hear(Call call, EventData own, QuestSubType what, long amount, int condition)
    {
        // What stages destroyed comes by their lists.
        if (!IsDestruction(what))
            Add(call, own, amount, quest => quest.subType == what && quest.Hears(condition));
    }

    protected void Count(Call call, EventData own, int[]? blocks, int[]? counts)
    {
        for (int i = 0; i < Math.Min(blocks?.Length ?? 0, counts?.Length ?? 0); i++)
            Add(call, own, Math.Max(0, counts![i]), quest => IsDestruction(quest.subType) && quest.target == blocks![i]);
    }

    private void Add(Call call, EventData own, long amount, Func<QuestBaseTable, bool> concerns)
    {
        IReadOnlyList<QuestBaseTable> quests = Quests(call, own);
        for (int i = 0; i < quests.Count; i++)
        {
            if (!concerns(quests[i]) || own.data[1][i] >= quests[i].require)
                continue;
            own.data[1][i] = quests[i].After(own.data[1][i], amount);
            if (own.data[1][i] >= quests[i].require)
                End(own, quests[i]);
        }
    }

    private static bool IsDestruction(QuestSubType what) =>
        what is QuestSubType.Destroy or QuestSubType.DestroyBomb or QuestSubType.DestroyObstacle;
}
