using Game.Tests.Stage;
using Server;

namespace Game.Tests.Account;

/// <summary>The road that every player goes, through the real windows and over the real wire.</summary>
public sealed class MainRoadTests : IDisposable
{
    private readonly World world = new(new WorldOptions { Content = Engine.Contents.ContentFolder.Find(), Log = _ => { } });
    private readonly string folder = Directory.CreateTempSubdirectory("road-").FullName;

    [Fact]
    public void ANewcomerIsAskedNothingAndFoundAgain()
    {
        using (Visit first = Start("fern"))
        {
            first.WaitFor(() => StageGame.Open<UIWindowLogin>() != null && UIWindowLoading.IsEnded(), "the title");
            first.Click(StageGame.Open<UIWindowLogin>()!, "play");
            first.WaitFor(() => first.Question != null, "the lobby");
        }
        using (Visit second = Start("fern"))
        {
            second.WaitFor(() => second.Question != null, "the lobby");
            Assert.False(second.WasAsked);
        }
    }

    public void Dispose()
    {
        world.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private Visit Start(string player) => new(world, Path.Combine(folder, player));
}
