using Tests.Game.Account;
using Tests.Game.Stage;

namespace Tests.Game.Quests;

/// <summary>What a stage brings the tasks, as the screen counts it and as the server does.</summary>
public sealed class CountedOnceTests : VisitTest
{
    protected override IReadOnlyCollection<LimitedEvent> Events => [LimitedEvent.BINGO];

    [Fact]
    public void TheScreenAndTheServerCountAlike()
    {
        visit.EnterStage();
        visit.WaitFor(() => StageGame.IsPlaying, "the player's turn");
        visit.WinStage();
        string[] shown = [.. Counts()];

        int answers = 0;
        WebManager.Instance.RequestQuestAll(_ => answers++);
        WebManager.Instance.RequestQuestDaily(_ => answers++);
        WebManager.Instance.RequestUserLobby(_ => answers++);
        visit.WaitFor(() => answers == 3, "what the server says");
        QuestManager.Instance.CreateQuestAll();
        QuestManager.Instance.CreateEventQuestRefrsh();

        Assert.Equal(Counts(), shown);
        Assert.Contains(shown, it => it.StartsWith("BINGO", StringComparison.Ordinal) && !it.EndsWith(" 0", StringComparison.Ordinal));
    }

    private static IEnumerable<string> Counts() =>
    [
        .. new[] { QuestType.Daily, QuestType.Once }
            .SelectMany(type => UserManager.Instance.GetUserQuest(type)!.Values.SelectMany(groups => groups).SelectMany(group => group.mQuestList))
            .Select(quest => Describe("", quest)).Order(StringComparer.Ordinal),
        .. QuestManager.Instance.GetBingoEventQuest().Select(quest => Describe("BINGO ", quest)),
    ];

    private static string Describe(string kind, Quest quest) => $"{kind}{quest.mCondition.mIndex} {quest.Table.subType}: {quest.mCondition.GetCount()}";
}
