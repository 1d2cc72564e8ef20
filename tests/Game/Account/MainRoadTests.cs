using Game.Tests.Stage;
using Game.Tools;
using Server;

namespace Game.Tests.Account;

/// <summary>The road that every player goes, through the real windows and over the real wire.</summary>
public sealed class MainRoadTests : IDisposable
{
    private readonly World world = new(new WorldOptions { Content = Engine.Contents.ContentFolder.Find(), Log = _ => { } });
    private readonly string folder = Directory.CreateTempSubdirectory("road-").FullName;

    [Fact]
    public void ANewcomerPlaysHisFirstStageAndIsFoundAgain()
    {
        using (Visit first = Start("fern"))
        {
            first.GoToLobby();
            first.Click(first.Question!, "confirm");
            Win(first);
            first.Click(StageGame.Open<UIWindowDialogCommon>()!, "edge");
            first.WaitFor(() => first.Question != null, "the lobby");
            Assert.Equal(10002, UserManager.Instance.GetBestStageNormal());
        }
        using (Visit second = Start("fern"))
        {
            second.GoToLobby();
            Assert.False(second.WasAsked);
            Assert.Equal(10002, UserManager.Instance.GetBestStageNormal());
        }
        using Visit other = Start("moss");
        other.GoToLobby();
        Assert.True(other.WasAsked);
        Assert.Equal(10001, UserManager.Instance.GetBestStageNormal());
    }

    [Fact]
    public void WhoLogsOutIsAskedAndFindsHisTownAgain()
    {
        using Visit visit = Start("fern");
        visit.GoToLobby();
        long player = UserManager.Instance.GetUserKey();

        int? code = null;
        AuthenticationManager.Instance.Logout(reply => code = reply);
        visit.WaitFor(() => code != null, "the server's consent");
        Assert.Equal(0, code);
        UIOptionPopup.SendLoginScene();
        visit.WaitFor(() => StageGame.Open<UIWindowLogin>() != null && UIWindowLoading.IsEnded() && !visit.App.Input.Locks.Any, "the title");
        Assert.False(UserManager.Instance.IsHaveUserkey());

        visit.App.StepFor(2);
        visit.Click(StageGame.Open<UIWindowLogin>()!, "play");
        visit.WaitFor(() => StageGame.Open<UIAccountLoadPopup>() != null, "the town that was found");
        visit.App.StepFor(0.5f);
        visit.Click(StageGame.Open<UIAccountLoadPopup>()!, "load");
        visit.WaitFor(() => visit.Question != null, "the lobby");
        Assert.Equal(player, UserManager.Instance.GetUserKey());
    }

    [Fact]
    public void ALinkedAccountLeadsToTheSameTownFromElsewhere()
    {
        long player;
        using (Visit home = Start("fern"))
        {
            home.GoToLobby();
            player = UserManager.Instance.GetUserKey();
            bool? isLinked = null;
            AuthenticationManager.Instance.OnGoogleLink(success => isLinked = success);
            home.WaitFor(() => isLinked != null, "the link");
            Assert.True(isLinked);
            Assert.True(AuthenticationManager.Instance.IsConnectedPlatform(LoginType.GooglePlay));
        }
        Directory.CreateDirectory(Path.Combine(folder, "moss"));
        File.Copy(Path.Combine(folder, "fern", "computer.id"), Path.Combine(folder, "moss", "computer.id"));
        using Visit elsewhere = Start("moss");
        elsewhere.WaitFor(() => StageGame.Open<UIWindowLogin>() != null && UIWindowLoading.IsEnded(), "the title");
        elsewhere.Click(StageGame.Open<UIWindowLogin>()!, "google");
        elsewhere.WaitFor(() => StageGame.Open<UIAccountLoadPopup>() != null, "the town that was found");
        elsewhere.App.StepFor(0.5f);
        elsewhere.Click(StageGame.Open<UIAccountLoadPopup>()!, "load");
        elsewhere.WaitFor(() => elsewhere.Question != null, "the lobby");
        Assert.Equal(player, UserManager.Instance.GetUserKey());
    }

    public void Dispose()
    {
        world.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private Visit Start(string player) => new(world, Path.Combine(folder, player));

    private static void Win(Visit visit)
    {
        AutoPlayer player = new Node("player", visit.App.Root) { Kept = true }.Add<AutoPlayer>();
        visit.WaitFor(() => PuzzleStageManager.Instance.HasResult, "the end of the stage", seconds: 600);
        player.Enabled = false;
        visit.WaitFor(() => StageGame.Open<UIWindowDialogCommon>() is { mIsClose: false }, "the result");
        visit.App.StepFor(0.5f);
    }
}
