using Game.Story;
using Game.Tools;
using Game.Town.Tower;

namespace Scenes;

/// <summary>The tour of the first repair, from Russet's words to the new awning.</summary>
public sealed class TourScene : VisualScene
{
    [RefersTo<TutorialTable>] private const int FIRST_REPAIR = 500003;

    private static UITourSpot? Spot => (UIManager.Instance.GetTopUI() as TutorialStepBase)?.mShade.Spot;

    protected override void Build(Node root)
    {
        LoadedGame.Prepare(App.Fonts.Language);
        UserManager.Instance.SetBestStageIndex(StageModeType.Normal, GameTables.FIRST_STAGE);
        TownKickStart.Fill(floors: 2, steps: 0);
        UIManager.Instance.OpenModalWindow<UIWindowLobbyBG>();
        UIManager.Instance.OpenModalWindow<UIWindowLobby>();
        TutorialManager.Instance.IsOff = false;
        TutorialManager.Instance.RunStep(FIRST_REPAIR, checkComplete: false);
    }

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Check("the price is pointed at", () => Spot is { Node.Name: "price", Middle: not { X: 0, Y: 0 } }) with { Patience = 8 };
        yield return Do("touch something else", () => Touch.Tap(new Vector2(0.4f, 0.8f)));
        yield return Check("nothing comes of it", () => Spot is { Node.Name: "price" });
        yield return Wait(0.5f);
        yield return Do("touch the price", () => Touch.Click(Spot!.Node));
        yield return Check("so is the button that builds", () => Spot is { Node.Name: "build", Target: not null });
        yield return Wait(0.8f);
        yield return Do("build", () => Touch.Click(Spot!.Node));
        yield return Check("the bakery is whole", () => UIManager.Instance.FindUIWindow<UIWindowThemeComplete>(active: true) != null) with { Patience = 14 };
    }
}
