using Game.Tests.Account;
using Game.Tests.Stage;
using Game.Town.Tower;
using Server;

namespace Game.Tests.Story;

/// <summary>Somebody who has never played is shown around.</summary>
public sealed class TourTests : IDisposable
{
    private readonly World world = new(new WorldOptions { Content = Engine.Contents.ContentFolder.Find(), Log = _ => { } });
    private readonly string folder = Directory.CreateTempSubdirectory("tours-").FullName;
    private readonly Visit visit;

    private static TutorialManager Tours => TutorialManager.Instance;

    public TourTests()
    {
        visit = new Visit(world, folder, () => Tours.IsOff = false);
    }

    private int shots;
    private void Shot(string what)
    {
        Engine.Drawing.Screenshot.Save(visit.App, $"/tmp/tours/{++shots:00}_{what}.png", 540, 960);
        Console.WriteLine($"{visit.App.Now():0.0} {what} top {UIManager.Instance.GetTopUI()?.Node.Name} tour {Tours.mPlayingTutorialIndex}");
    }

    [Fact]
    public void Walk()
    {
        visit.WaitFor(() => StageGame.Open<UIWindowLogin>() != null && UIWindowLoading.IsEnded(), "title");
        visit.App.StepFor(1);
        Shot("title");
        visit.Click(StageGame.Open<UIWindowLogin>()!, "play");
        visit.WaitFor(() => UIManager.Instance.GetTopUI() is UIWindowLobby, "lobby");
        Shot("lobby");
        var errors = visit.App.KeepErrors();
        string last = "";
        for (int i = 0; i < 400; i++)
        {
            visit.App.StepFor(0.5f);
            var top = UIManager.Instance.GetTopUI();
            var tour = top as TutorialStepBase;
            string now = $"{top?.Node.Name}_{Tours.mPlayingTutorialIndex}_{tour?.mShade.Spot.Live?.Node.Name}";
            if (now != last) { last = now; visit.App.StepFor(0.5f); Shot(now); }
            if (top is TutorialInGame page) Touch.Click(page.Node.FindChildRecursively("done")!);
            else if (tour?.mShade.Spot.Live is { } spot) { if (i % 20 == 0 || true) Console.WriteLine($"top click {Touch.Click(spot.Node)} {spot.Middle} locks {visit.App.Input.Locks.Any}"); }
            else if (tour != null) visit.App.Input.Confirm.Raise();
            else if (top is UIWindowThemeComplete or UIWindowThemeReward) top.Close();
            if (top is UIWindowStoryLobby scene) scene.OnTypeerSkip();
            if (PuzzleStageManager.Instance.IsPlayersTurn && visit.App.First<Game.Tools.AutoPlayer>() == null)
                new Node("player", visit.App.Root) { Kept = true }.Add<Game.Tools.AutoPlayer>();
            if (PuzzleStageManager.Instance.HasResult) visit.App.First<Game.Tools.AutoPlayer>()?.Node.Destroy();
            if (Tours.IsCompleteStep(500004) && top is UIWindowLobby && i % 4 == 0) break;
        }
        visit.App.StepFor(1);
        Shot("end");
        { var sh = (UIManager.Instance.GetTopUI() as TutorialStepBase)?.mShade; Console.WriteLine($"top hole {sh?.Hole} spot {sh?.Spot?.Target?.Name} active {sh?.Node.ActiveInTree} rim {sh?.mRim.Node.Active} {sh?.mRim.Size} shown"); }
        Console.WriteLine("top " + string.Join("\ntop ", errors.Distinct().Take(20)));
    }

    public void Dispose()
    {
        visit.Dispose();
        world.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
