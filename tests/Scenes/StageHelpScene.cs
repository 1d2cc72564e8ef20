/*
 * Opens three help windows over a prepared game, reads what they show and closes the first two in
 * different ways. Buttons and steps share Charge and Buy, so a tap by hand takes the same path as
 * the run. The windows aren't kept in fields: Find asks the UIManager anew, which is how the steps
 * notice that one has gone.
 */
using Game.Tools;

namespace Scenes;

/// <summary>The windows that help in the middle of a stage: filling the skill, buying hammers, looking things up.</summary>
public sealed class StageHelpScene : VisualScene
{
    private const int HELPER = 110;

    protected override void Build(Node root)
    {
        // Has to come first, as the lines below and the windows work on the game's shared managers
        // and tables.
        LoadedGame.Prepare(App.Fonts.Language);
        UserManager.Instance.SetBestStageIndex(StageModeType.Normal, 10060);
        Parts.Ground(root, "#7cc4e8");
        Parts.Button(root, "green", "Full power", 0, 600, 500, 150).Clicked.Add(Charge);
        Parts.Button(root, "blue", "Hammers", 0, 400, 500, 150).Clicked.Add(Buy);
        Parts.Button(root, "plum", "Help", 0, 200, 500, 150).Clicked.Add(() => UIManager.Instance.OpenModalWindow<UITutorialList>());
    }

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Do("fill a skill", Charge);
        yield return Check("it has its price", () => Find<UISkillChargePopup>()?.mPerchase?.Text == "9");
        yield return Wait(0.4f);
        yield return Do("change one's mind", () => Touch.Click(Find<UISkillChargePopup>()!.Node.FindDeep("close")!));
        yield return Check("it leaves", () => Find<UISkillChargePopup>() == null);
        yield return Do("look at hammers", Buy);
        yield return Check("they have theirs", () => Find<UISkillItemBuyPopup>()?.mPerchase?.Text == "27");
        yield return Wait(0.4f);
        // Leaves by the escape handler, while the popup before was closed by a tap on its button.
        yield return Do("leave them", () => Find<UISkillItemBuyPopup>()!.OnKeyEscapeExcute());
        yield return Check("they leave", () => Find<UISkillItemBuyPopup>() == null);
        yield return Do("look something up", () => UIManager.Instance.OpenModalWindow<UITutorialList>());
        yield return Wait(0.4f);
        yield return Check("the latest comes first", () => Find<UITutorialList>()!.mPage!.mTexturex!.Image is "page_thunderhead" or "page_cloudlet");
    }

    /// <summary>
    /// Gives null if there is no active window of the type. The checks on prices then fail by way
    /// of ?. instead of throwing, and the checks on leaving wait for just this null.
    /// </summary>
    private static T? Find<T>() where T : UIBaseWindow => UIManager.Instance.FindUIWindow<T>(active: true);

    private static void Charge() => UIManager.Instance.OpenModalWindow<UISkillChargePopup>()?
        .SetInfo(StageModeType.Normal, HELPER, level: 7, count: 0, _ => { });

    /// <summary>
    /// The shop's row for the hammer is looked up after the window has opened; if none opens, ?.
    /// skips the lookup too.
    /// </summary>
    private static void Buy() => UIManager.Instance.OpenModalWindow<UISkillItemBuyPopup>()?
        .SetData(GameTableManager.GetNullableData<ShopTable>((int)GoodsType.ItemToyHammer)!.Value, _ => { });
}
