using Game.Town.Tower;
using Game.Tools;

namespace Scenes;

/// <summary>A town to walk through, repair and build on, with nobody behind it who keeps accounts.</summary>
public sealed class TownScene : VisualScene
{
    private const int FLOORS = 5;

    private static LobbyBGManager Town => LobbyBGManager.Instance;
    private static UIWindowLobbyBG View => UIWindowLobbyBG.mInst!;

    protected override void Build(Node root)
    {
        LoadedGame.Prepare(App.Fonts.Language);
        TownKickStart.Fill(FLOORS, steps: 8);
        // One repair at a time.
        Town.IsSelectedAutoBuying = false;
        UIManager.Instance.OpenModalWindow<UIWindowLobbyBG>();
    }

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Check("the top floor is open", () => View.CurFloorIDX == FLOORS - 1 && View.IsScaleLow);
        yield return Do("tap the floor below", () => Touch.Click(Floor(3).Find("touch")!));
        yield return Check("it opens", () => View.CurFloorIDX == 3);
        yield return Do("throw the tower up", () => Touch.Drag(Vector2.Zero, new Vector2(0, 0.6f), seconds: 0.1f));
        yield return Check("it goes on to the ground and opens the bakery", () => View.CurFloorIDX == 0);
        yield return Wait(0.8f);
        yield return Do("turn the wheel", () => App.Input.Feed(RawEvent.Turn(Vector2.Zero, 20)));
        yield return Check("the town is near, and the bakery still open", () => !View.IsScaleLow && View.CurFloorIDX == 0);
        yield return Do("use the keys", () => App.Input.Feed(RawEvent.Press(EditKey.Up)));
        yield return Check("the garden opens", () => View.CurFloorIDX == 1);
        yield return Do("tap somebody", () => Touch.Click(Floor(1).FindDeep("gardener")!));
        yield return Check("she speaks", () => View.mSpeakObj.Node.ActiveInTree);
        yield return Do("look from afar", () => View.ZoomMinScale());
        yield return Wait(0.3f);
        yield return Do("go to the top", () => View.OnFocusTheme(FLOORS - 1));
        yield return Do("tap the sign on the next repair", () => Touch.Click(View.mBuyObj.Node));
        yield return Check("it is offered", () => UIWindowMapDeco.Inst != null);
        yield return Wait(0.4f);
        yield return Do("buy it", () => Touch.Click(UIWindowMapDeco.Inst!.mObjScreenUseAbleBtn));
        yield return Check("it is being made", () => Town.IsDirectingBuyStep);
        yield return Check("the sign comes back for the next one", () => !Town.IsDirectingBuyStep && Town.mStep == 9) with { Patience = 12 };
        yield return Wait(0.3f);
        yield return Do("tap the last sign", () => Touch.Click(View.mBuyObj.Node));
        yield return Wait(0.8f);
        yield return Do("buy the last one", () => Touch.Click(UIWindowMapDeco.Inst!.mObjScreenUseAbleBtn));
        yield return Check("stars fly", () => Town.IsDirectingBuyStep);
        yield return Wait(1.5f);
        yield return Do("tap to go on", () => Touch.Tap(Vector2.Zero));
        yield return Check("the floor is whole, and that is a feast", () => !Town.IsDirectingBuyStep && Shown<UIWindowThemeComplete>() != null) with { Patience = 3 };
        yield return Wait(0.5f);
        yield return Do("cheer", () => Touch.Click(Shown<UIWindowThemeComplete>()!.Node.FindDeep("hooray")!));
        yield return Check("a helper moves in", () => Shown<UIWindowThemeReward>() != null);
        yield return Wait(0.5f);
        yield return Do("greet", () => Touch.Click(Shown<UIWindowThemeReward>()!.Node.FindDeep("hello")!));
        yield return Check("there is room above", () => Shown<UIWindowThemeReward>() == null && View.mBtnExpandFloor.ActiveInTree);
        yield return Wait(0.5f);
        yield return Do("build another", () => Touch.Click(View.mBtnExpandFloor));
        yield return Wait(0.5f);
        yield return Do("choose furniture", () => Touch.Click(Shown<UIWindowMapTheme>()!.mListView.GetItemObject(0)!.FindDeep("select")!));
        yield return Wait(0.5f);
        yield return Do("agree", () => Touch.Click(Shown<UIWindowDialogCommon>()!.Node.FindDeep("confirm")!));
        yield return Check("it is there, in ruins", () => Town.mCurMaxFloor == FLOORS + 1 && Town.mStep == 0 && View.CurFloorIDX == FLOORS);
        yield return Wait(0.5f);
    }

    private static T? Shown<T>() where T : UIBaseWindow => UIManager.Instance.FindUIWindow<T>(active: true);
    private static Node Floor(int f) => View.GetThemeFromActiveByIDX(f)!.Node;
}
