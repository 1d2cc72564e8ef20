/*
 * Checks that the client's own counting of tasks agrees with the server's. Each test does
 * something that moves a task and then calls CompareCounts, which notes the client's counts,
 * fetches the quests anew and demands the same lines. Requests that must succeed go through Ask,
 * which waits for the reply.
 */
using Tests.Game.Account;
using Tests.Game.Stage;

namespace Tests.Game.Quests;

/// <summary>What a stage or a friend brings the tasks, as the screen counts it and as the server does.</summary>
public sealed class CountedOnceTests : VisitTest
{
    /// <summary>
    /// Without this event there would be no bingo lines, and the first test needs one.
    /// </summary>
    protected override IReadOnlyCollection<LimitedEvent> Events => [LimitedEvent.BINGO];

    [Fact]
    public void TheScreenAndTheServerCountAlike()
    {
        visit.EnterStage();
        visit.WaitFor(() => StageGame.IsPlaying, "the player's turn");
        visit.WinStage();
        // Equal counts would also be found if nothing had been counted, so one bingo task must
        // have moved. The space in " 0" matters: a line that ends in ": 10" is not taken for zero.
        Assert.Contains(CompareCounts(), it => it.StartsWith("BINGO", StringComparison.Ordinal) && !it.EndsWith(" 0", StringComparison.Ordinal));
    }

    [Fact]
    public void EachHeartCountsWhenAllFriendsAreSentOneAtOnce()
    {
        FriendManager friends = FriendManager.Instance;
        Ask(done => WebManager.Instance.RequestFriendRecommend(done));
        foreach (FriendData neighbour in friends.mListRecommend.Take(3).ToArray())
            WebManager.Instance.RequestFriendRequest(neighbour.friendKey);
        visit.WaitFor(() => friends.mListRecommend.Count(it => friends.IsRequestedFriend(it.friendKey)) >= 3, "three questions");
        clock.Pass(3600);
        Ask(done => WebManager.Instance.RequestFriendAll(done));

        Ask(done => WebManager.Instance.RequestFriendHeartSend(friends.mListFriend[0].friendKey, done));
        // Key 0 addresses all friends. The first of them already got his heart above, so a total
        // of 3 shows that he is not counted twice.
        Ask(done => WebManager.Instance.RequestFriendHeartSend(friendKey: 0, done));
        Assert.Contains(CompareCounts(), it => it.EndsWith("HeartSend: 3", StringComparison.Ordinal));
    }

    /// <returns>What the screen shows, which is what the server says.</returns>
    private string[] CompareCounts()
    {
        // The lines must be noted before the requests below, whose answers replace the client's
        // counts.
        string[] shown = [.. Counts()];
        Ask(done => WebManager.Instance.RequestQuestAll(done));
        Ask(done => WebManager.Instance.RequestQuestDaily(done));
        Ask(done => WebManager.Instance.RequestUserLobby(done));
        QuestManager.Instance.CreateQuestAll();
        QuestManager.Instance.CreateEventQuestRefrsh();
        Assert.Equal(Counts(), shown);
        return shown;
    }

    private void Ask(Action<Action<RSCallBackData>> request)
    {
        // Null means that no answer has come yet. A refusal therefore ends the waiting too and
        // fails at the assertion below.
        bool? isGranted = null;
        request(reply => isGranted = reply.success);
        visit.WaitFor(() => isGranted != null, "what the server says");
        Assert.True(isGranted);
    }

    /// <summary>
    /// Daily and Once lines are sorted, so their order in the dictionaries does not matter; bingo
    /// lines keep the order of the event.
    /// </summary>
    private static IEnumerable<string> Counts() =>
    [
        .. new[] { QuestType.Daily, QuestType.Once }
            .SelectMany(type => UserManager.Instance.GetUserQuest(type)!.Values.SelectMany(groups => groups).SelectMany(group => group.mQuestList))
            .Select(quest => Describe("", quest)).Order(StringComparer.Ordinal),
        .. QuestManager.Instance.GetBingoEventQuest().Select(quest => Describe("BINGO ", quest)),
    ];

    private static string Describe(string kind, Quest quest) => $"{kind}{quest.mCondition.mIndex} {quest.Table.subType}: {quest.mCondition.GetCount()}";
}
