using Server.Player;
using Server.Store;
using Server.Town;

namespace Server.Quests;

/// <summary>How far a player has come in his quests: those for once, and today's.</summary>
[Section("quests")]
public sealed class QuestBook
{
    public Progress once = new();
    public Progress daily = new();
    public long day;

    /// <summary>Those that he was given today.</summary>
    public int[] today = [];

    /// <summary>Counts above 0, and the quests whose reward was taken.</summary>
    public sealed class Progress
    {
        public Dictionary<int, long> counts = [];
        public HashSet<int> rewarded = [];
    }

    internal static QuestBook Of(Call call)
    {
        QuestBook book = call.Citizen.Get<QuestBook>();
        if (book.day != call.Today)
            (book.day, book.daily, book.today) = (call.Today, new Progress(), []);
        if (book.today.Length == 0)
            book.today = DailyPlan.Deal(call);
        return book;
    }

    internal Progress For(QuestTable quest) => quest.type == QuestType.Daily ? daily : once;

    internal long CountOf(Call call, QuestTable quest) => quest.subType switch
    {
        // How far somebody came on the road can't be lost or missed.
        QuestSubType.StageClear => call.Citizen.FinalStage - Citizen.NO_STAGE >= quest.target ? quest.require : 0,
        // Nor can what somebody owns.
        QuestSubType.HaveTheme => call.Citizen.Get<Tower>().themes.Contains(quest.target) ? quest.require : 0,
        // It may have been bought before anybody counted, and can't be bought again.
        QuestSubType.theme => Math.Max(For(quest).counts.GetValueOrDefault(quest.index), call.CountBoughtFurniture()),
        _ => For(quest).counts.GetValueOrDefault(quest.index),
    };

    internal bool IsDone(Call call, QuestTable quest) =>
        quest.subType == QuestSubType.Advertisement || CountOf(call, quest) >= quest.require;
}
