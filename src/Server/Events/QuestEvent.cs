using Server.Quests;

namespace Server.Events;

/// <summary>An event with quests of its own. Their counts are in the same list of each.</summary>
internal abstract class QuestEvent(LimitedEvent kind) : EventRules(kind)
{
    protected override bool TellsMidnight => false;

    /// <summary>In the order of their counts.</summary>
    protected abstract IReadOnlyList<QuestBaseTable> Quests(Call call, EventData own);

    protected virtual void End(Call call, EventData own, QuestBaseTable quest) { }

    /// <summary>What the player can't do any more counts as done.</summary>
    protected override void StartDay(Call call, EventMasterData plan, EventData own)
    {
        IReadOnlyList<QuestBaseTable> quests = Quests(call, own);
        for (int i = 0; i < quests.Count; i++)
        {
            if (!call.CanDo(quests[i]))
                Add(call, own, quests[i], i, quests[i].require);
        }
    }

    protected override void Hear(Call call, EventData own, QuestSubType what, long amount, int condition)
    {
        // What stages destroyed comes by their lists.
        if (what.IsDestruction)
            return;
        IReadOnlyList<QuestBaseTable> quests = Quests(call, own);
        for (int i = 0; i < quests.Count; i++)
        {
            if (quests[i].subType == what && quests[i].HearsInEvent(condition))
                Add(call, own, quests[i], i, amount);
        }
    }

    /// <summary>Counts the lists of a stage. They name what each quest asks for, in the order of the quests.</summary>
    protected void Count(Call call, EventData own, int[]? blocks, int[]? counts)
    {
        List<(int Block, int Count)> told = [.. (blocks ?? []).Zip(counts ?? [])];
        IReadOnlyList<QuestBaseTable> quests = Quests(call, own);
        for (int i = 0; i < quests.Count; i++)
        {
            int place = quests[i].subType.IsDestruction ? told.FindIndex(it => it.Block == quests[i].target) : -1;
            if (place < 0)
                continue;
            Add(call, own, quests[i], i, Math.Max(0, told[place].Count));
            told.RemoveAt(place);
        }
    }

    private void Add(Call call, EventData own, QuestBaseTable quest, int place, long amount)
    {
        List<long> counts = own.data[BingoCells.COUNTS];
        if (counts[place] >= quest.require)
            return;
        counts[place] = quest.After(counts[place], amount);
        if (counts[place] >= quest.require)
            End(call, own, quest);
    }
}
