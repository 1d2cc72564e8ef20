/*
 * Lets an automatic player win stages in the real game while PoorLine drops the first reply to
 * each distinct request body, then compares what game and town believe. Play wires the line
 * between the game and either the world itself or a host program, waits for the last stage, and
 * checks items and quests. Town and game must agree although the game had to ask again for nearly
 * everything.
 */
using Desktop;
using Game.Tools;
using Server.Quests;
using Server.Store;
using Tests.Game.Account;
using Belongings = Server.Player.Belongings;

namespace Tests.Server.Requests;

/// <summary>The real game on a line that loses the first reply to everything it asks.</summary>
public sealed class LostReplyTests : TownTest
{
    /// <summary>
    /// Each test gets a folder of its own for the game, which Dispose deletes.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("line-").FullName;

    [Fact]
    public void NothingIsPaidTwiceAndNothingGetsLost() => Play(new WorldTransport(world), GameConfiguration.HOME, last: 10005);

    [Fact]
    public void NorOverTheNetwork()
    {
        using HostProgram host = new(Path.GetDirectoryName(Town)!);
        Play(new Detour(host.Home), host.Home, last: 10001);
    }

    /// <param name="address">Where the town says it is.</param>
    /// <param name="last">He plays up to this stage.</param>
    private void Play(IHttpTransport town, string address, short last)
    {
        PoorLine line = new(town);
        using Visit visit = new(world, folder);
        // Both addresses must lead through the same line, or requests to one of them would lose
        // nothing. In the first test they are equal.
        visit.App.Http.Route(GameConfiguration.HOME, line);
        visit.App.Http.Route(address, line);
        visit.GoToLobby();
        AutoPlayer player = new Node("player", visit.App.Root) { Kept = true }.Add<AutoPlayer>();
        visit.EnterStage();
        visit.WaitFor(() => UserManager.Instance.GetClearStage(last) != null, "the last stage is won", seconds: 6000);
        // The player has to stop first, or it would begin another stage. Waiting for the result
        // and an empty queue keeps a request under way from upsetting the comparison.
        player.Enabled = false;
        visit.WaitFor(() => PuzzleStageManager.Instance.HasResult && !WebManager.Instance.IsExistReqQueue(), "the result");

        // The lower bound proves that replies were lost at all; without losses the checks below
        // would say little.
        Assert.InRange(line.Lost, 5, 500);
        Citizen citizen = Find(UserManager.Instance.GetUserKey());
        Assert.Equal(last, citizen.FinalStage);
        Belongings stored = citizen.Get<Belongings>();
        // Both sides walk the town's items in the same order, so a difference shows the item's key
        // beside its count.
        Assert.Equal(stored.items.Select(it => (it.Key, it.Value.count)), stored.items.Select(it => (it.Key, CountOf(it.Key))));
        CheckQuests(citizen.Get<QuestBook>());
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Game and town count the same by themselves.</summary>
    private static void CheckQuests(QuestBook known)
    {
        // A quest type of which the game knows nothing yields null and adds no quests.
        Quest[] quests =
        [
            .. Enum.GetValues<QuestType>().SelectMany(type => UserManager.Instance.GetUserQuest(type)?.Values ?? Enumerable.Empty<List<QuestGroup>>())
                .SelectMany(groups => groups).SelectMany(group => group.mQuestList),
        ];
        Assert.Equal(quests.Select(it => (it.Table.index, CountOf(it.Table))), quests.Select(it => (it.Table.index, it.mCondition.GetCount())));

        // The game counts on when a task is done, and doesn't tell.
        long CountOf(QuestBaseTable quest) =>
            Math.Min(quest.require, (quest is QuestTable { type: QuestType.Daily } ? known.daily : known.once).counts.GetValueOrDefault(quest.index));
    }

    /// <summary>What the game believes.</summary>
    private static long CountOf(int item) => item == (int)GoodsType.Star
        ? LobbyBGManager.Instance.mStar
        : UserManager.Instance.GetInventoryItem(UIUtils.GetItemType(item), item) switch
        {
            Goods goods => goods.mCount,
            SpecialItem special => special.mCount,
            Pieces pieces => pieces.mCount,
            _ => 0,
        };

    /// <summary>
    /// Remembers bodies, not calls: of three sendings with equal bytes the first loses its reply
    /// and the other two get theirs.
    /// </summary>
    private sealed class PoorLine(IHttpTransport town) : IHttpTransport
    {
        private readonly HashSet<string> known = [];

        public int Lost { get; private set; }

        public async Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort)
        {
            // The town has to do its work before the reply is dropped, otherwise the second asking
            // would be no repetition.
            HttpReply reply = await town.Send(call, progress, abort);
            // Kept as hexadecimal text because a set compares byte arrays by reference. Calls
            // without a body lose nothing.
            if (call.Body == null || !known.Add(Convert.ToHexString(call.Body)))
                return reply;
            Lost++;
            throw new IOException("The reply got lost.");
        }
    }
}
