using Server;
using Tests.Game.Stage;
using Tests.Server;

namespace Tests.Game.Account;

/// <summary>A test that begins in a newcomer's lobby, with a real server behind it and time that waits to be told to pass.</summary>
public abstract class VisitTest : IDisposable
{
    private protected readonly TownClock clock = new();

    private protected readonly World world;
    private readonly string folder = Directory.CreateTempSubdirectory("visit-").FullName;

    /// <param name="prepare">Changes what the computer remembers, before the game looks.</param>
    protected VisitTest(Action? prepare = null)
    {
        world = new World(clock.Town with { Events = Events });
        visit = new Visit(world, folder, prepare);
        visit.GoToLobby();
    }

    protected Visit visit { get; private set; }

    /// <summary>The kinds of events that run when their days come.</summary>
    protected virtual IReadOnlyCollection<LimitedEvent> Events => new WorldOptions { Content = "" }.Events;

    public virtual void Dispose()
    {
        visit.Dispose();
        world.Dispose();
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>The player leaves, and comes back after a while.</summary>
    protected void ComeBackAfter(TimeSpan time, Action? prepare = null)
    {
        visit.Dispose();
        clock.Pass(time.TotalSeconds);
        visit = new Visit(world, folder, prepare);
        visit.GoToLobby();
    }

    /// <summary>A window, as soon as it takes touches.</summary>
    protected T WaitFor<T>() where T : UIBaseWindow
    {
        visit.WaitFor(() => StageGame.Open<T>() != null && !UIUtils.IsCurtainDown && !visit.App.Input.Locks.Any, typeof(T).Name);
        visit.App.StepFor(0.5f);
        return StageGame.Open<T>()!;
    }
}
