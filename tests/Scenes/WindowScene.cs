using Game.Tools;

namespace Scenes;

/// <summary>Opens the common windows in their real looks, one after the other.</summary>
public sealed class WindowScene : VisualScene
{
    private readonly List<string> answers = [];
    private UIWindowDialogCommon dialog = null!;

    protected override void Build(Node root)
    {
        LoadedGame.Prepare(App.Fonts.Language);
        Parts.Ground(root, "#7cc4e8");
        Parts.Button(root, "green", "Question", 0, 600, 500, 150).Clicked.Add(Ask);
        Parts.Button(root, "blue", "No connection", 0, 400, 500, 150).Clicked.Add(() => UINetworkErrorPopup.OpenModal());
        Parts.Button(root, "plum", "Toast", 0, 200, 500, 150).Clicked.Add(() => UIWindowToast.Open("Warm buns on floor one!", 2));
        Parts.Button(root, "honey", "Fade", 0, 0, 500, 150).Clicked.Add(() => UIFade.FadeInOut(null, 0.4f, 0, 0.5f));
        Parts.Button(root, "coral", "Loading", 0, -200, 500, 150).Clicked.Add(ShowLoading);
        Parts.Button(root, "green", "Wait", 0, -400, 500, 150).Clicked.Add(() => UIIndicator.Instance.StartIndicator(timeoutSec: 3));
    }

    public override IEnumerable<SceneStep> Steps()
    {
        Button question = Root.Get<Button>(Search.Below)!;
        yield return Do("ask", () => Touch.Click(question.Node));
        yield return Wait(0.3f);
        yield return Check("the window has sprung open", () => dialog.Node.Find("window")!.Scale == Vector2.One);
        yield return Check("it keeps touches from what lies below", () => !Touch.Click(question.Node));
        yield return Wait(0.3f);
        yield return Check("a tap beside it closed it", () => !dialog.Node.Active && answers is ["Cancel"]);
        yield return Do("ask again", Ask);
        yield return Wait(0.3f);
        yield return Do("agree", () => Touch.Click(dialog.Node.FindDeep("confirm")!));
        yield return Check("it heard and closes", () => answers is ["Cancel", "Confirm"] && !dialog.Node.Active);
        yield return Do("ask, and use the back key", () =>
        {
            Ask();
            App.Step(20);
            UIEvent.Invoke<EventEscape>();
        });
        yield return Check("it closes", () => answers.Count == 3 && UIManager.Instance.GetTopUI() == null);
        yield return Do("close a question as soon as it is asked", () =>
        {
            Ask();
            dialog.Close();
        });
        yield return Check("it is gone too", () => !dialog.Node.Active);
        yield return Do("ask once more", Ask);
        yield return Wait(0.3f);
    }

    private void Ask() => dialog = UIWindowDialogCommon.Open(
        DialogButtonOptionType.EdgeAndButtonTwo, 100000089, answer => answers.Add($"{answer}"))!;

    private void ShowLoading()
    {
        UIWindowLoading.Show();
        UIWindowLoading.Instance?.After(4, UIWindowLoading.End, clock: Clock.Ui);
    }
}
