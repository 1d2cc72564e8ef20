using Desktop;
using Game.Tests.Account;
using Game.Tests.Stage;
using Server.Store;
using Belongings = Server.Player.Belongings;

namespace Tests.Server.Requests;

/// <summary>The real game on a line that loses the first reply to everything it asks.</summary>
public sealed class LostReplyTests : TownTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("line-").FullName;

    [Fact]
    public void NothingIsPaidTwiceAndNothingGetsLost() => Play(new WorldTransport(world), GameConfiguration.HOME);

    [Fact]
    public void NorOverTheNetwork()
    {
        using HostProgram host = new(Path.GetDirectoryName(Town)!);
        Play(new Detour(host.Home), host.Home);
    }

    /// <param name="address">Where the town says it is.</param>
    private void Play(IHttpTransport town, string address)
    {
        PoorLine line = new(town);
        using Visit visit = new(world, folder);
        visit.App.Http.Route(GameConfiguration.HOME, line);
        visit.App.Http.Route(address, line);
        visit.GoToLobby();
        visit.EnterStage();
        visit.WinStage();
        visit.Click(StageGame.Open<UIWindowGameResult>()!, "home");
        visit.WaitFor(() => visit.Lobby != null, "the lobby");

        Assert.InRange(line.Lost, 5, 500);
        Citizen player = Find(UserManager.Instance.GetUserKey());
        Assert.Equal(GameTables.FIRST_STAGE, player.FinalStage);
        Belongings stored = player.Get<Belongings>();
        Assert.Equal((5L, true), (stored.CountOf((int)GoodsType.Heart), stored.CountOf((int)GoodsType.Star) > 0));
        Assert.Equal(stored.items.Select(it => (it.Key, it.Value.count)), stored.items.Select(it => (it.Key, CountOf(it.Key))));
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(folder, recursive: true);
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

    private sealed class PoorLine(IHttpTransport town) : IHttpTransport
    {
        private readonly HashSet<string> known = [];

        public int Lost { get; private set; }

        public async Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort)
        {
            HttpReply reply = await town.Send(call, progress, abort);
            if (call.Body == null || !known.Add(Convert.ToHexString(call.Body)))
                return reply;
            Lost++;
            throw new IOException("The reply got lost.");
        }
    }
}
