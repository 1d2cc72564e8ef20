using Desktop;
using Server;
using Tests.Game.Account;

namespace Tests.Game.Net;

/// <summary>Each answer takes six seconds.</summary>
public sealed class SlowLineTests : WorldTest
{
    private const float LAG = 6;

    private readonly List<string> asked = [];

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(false, true)]
    public void OnTheWayToTheLobbyNothingIsAskedTwice(bool isKnown, bool beginsAlone)
    {
        if (isKnown)
        {
            using Visit before = new(world, folder);
            before.GoToLobby();
        }
        using Visit visit = new(world, folder, Listen);
        if (beginsAlone)
        {
            visit.App.Http.IsCut = true;
            visit.GoToLobbyAlone();
            visit.App.Http.IsCut = false;
            LocalModeManager.Instance.OnClickOffline(callbackOnline: null, isAsk: false);
            visit.WaitFor(() => !LocalModeManager.IsLocal, "the way back");
        }
        visit.GoToLobby();

        Assert.Equal(asked.Distinct(), asked);
        Assert.Equal(UserManager.Instance.GetUserKey() != 0, asked.Contains("/v1/api/user/lobby"));
    }

    /// <summary>Whoever waits for an answer himself sees so, whatever is on its way before it.</summary>
    [Fact]
    public void ThePlayerGoesOnWhileTheRestIsTold()
    {
        using (Visit before = new(world, folder, () => Visit.RememberWins(10)))
            before.GoToLobby();
        using Visit visit = new(world, folder, Listen);
        visit.GoToLobby();
        Assert.Equal((false, false), (WebManager.Instance.HasAnswers, UIIndicator.Instance.IsShown));

        UIUtils.CreateFriendUI();
        Assert.True(UIIndicator.Instance.IsShown);
        visit.WaitFor(() => Visit.Open<UIWindowFriend>() != null, "the friends");
        visit.WaitFor(() => WebManager.Instance.HasAnswers, "the rest");
        Assert.False(UIIndicator.Instance.IsShown);
    }

    private void Listen()
    {
        App.Current.Http.Slowness = LAG;
        App.Current.Http.Route(GameConfiguration.HOME, new Recorder(new WorldTransport(world), asked));
    }

    private sealed class Recorder(WorldTransport world, List<string> asked) : IHttpTransport
    {
        public Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort)
        {
            lock (asked)
                asked.Add(call.Address.AbsolutePath);
            return world.Send(call, progress, abort);
        }
    }
}
