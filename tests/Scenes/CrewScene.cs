/*
 * Chains two gacha result windows and checks both. Build stores both characters, then opens the
 * window for FOX with a callback that opens the one for FROG. Steps reads the first window, clicks
 * its "hello" node and expects the new mark in the second. Shown looks the active window up afresh
 * at each use, so it follows the change from one window to the next.
 */
using Game.Player.Model;
using Game.Tools;

namespace Scenes;

/// <summary>Somebody new hatches, and somebody known learns something.</summary>
public sealed class CrewScene : VisualScene
{
    private const int FROG = 190;
    private const int FOX = 100;

    protected override void Build(Node root)
    {
        LoadedGame.Prepare(App.Fonts.Language);
        InventoryManager.Instance.SetCharacterItem(new Character { mIndex = FROG, mLevel = 1 });
        InventoryManager.Instance.SetCharacterItem(new Character { mIndex = FOX, mLevel = 3, mExp = 1 });
        UIUtils.CreateGachaResult(FOX, gacha: 0, () => UIUtils.CreateGachaResult(FROG, gacha: 1, closeCallback: null));
    }

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Wait(1.5f);
        yield return Check("he has grown", () => Shown?.mCharExp.Text == "1/3");
        yield return Do("praise him", () => Touch.Click(Shown!.Node.FindDeep("hello")!));
        yield return Wait(1.5f);
        yield return Check("somebody new is there", () => Shown?.mNewMark.ActiveInTree == true);
        yield return Wait(1.5f);
    }

    private static UIWindowGachaResult? Shown => UIManager.Instance.FindUIWindow<UIWindowGachaResult>(active: true);
}
