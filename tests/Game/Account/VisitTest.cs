using Tests.Game.Stage;
using Tests.Server;

namespace Tests.Game.Account;

/// <summary>A test that begins in a newcomer's lobby.</summary>
public abstract class VisitTest : WorldTest
{
    /// <param name="prepare">Changes what the computer remembers, before the game looks.</param>
    protected VisitTest(Action? prepare = null)
    {
        visit = new Visit(world, folder, prepare);
        visit.GoToLobby();
    }

    protected Visit visit { get; private set; }

    public override void Dispose()
    {
        visit.Dispose();
        base.Dispose();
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
