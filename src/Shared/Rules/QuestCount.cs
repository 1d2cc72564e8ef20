namespace Shared.Rules;

/// <summary>How a quest counts what is reported to it.</summary>
public static class QuestCount
{
    /// <param name="condition">What the report is about.</param>
    public static bool Hears(this QuestBaseTable quest, int condition) => quest.target == 0 || quest.target == condition;

    /// <summary>The same for quests of events. Those that name nothing count every block, but else only what is about nothing.</summary>
    public static bool HearsInEvent(this QuestBaseTable quest, int condition) =>
        quest.target == condition || (quest.target == 0 && quest.subType.IsDestruction);

    extension(QuestSubType what)
    {
        /// <summary>Whether it is about blocks that were destroyed.</summary>
        public bool IsDestruction => what is QuestSubType.Destroy or QuestSubType.DestroyBomb or QuestSubType.DestroyObstacle;
    }

    /// <summary>
    /// The count after a report. A level or a number of days takes the place of the one before. Friends who have left still
    /// count: they were friends.
    /// </summary>
    public static long After(this QuestBaseTable quest, long count, long reported) => quest.subType switch
    {
        QuestSubType.Attend or QuestSubType.ChainAttend or QuestSubType.CharLv => reported,
        QuestSubType.Friend => Math.Max(count, reported),
        _ => count + reported,
    };
}
