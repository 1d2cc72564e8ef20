/*
 * Shows how labels size themselves in their different modes and how they read tags, then checks it
 * by measuring. Build keeps four labels in fields, one for each behaviour under test, and the
 * steps compare their sizes, line counts and links. The last two steps change the language of the
 * whole app and put it back.
 */
namespace Scenes;

/// <summary>Letters of all languages, how texts fit into their room, colours and links.</summary>
public sealed class TextScene : VisualScene
{
    private const string INK = "#6b3626";

    private static readonly (string Language, string Text)[] Greetings =
    [
        ("en", "Welcome to Pundlewick!"), ("es", "¡Qué alegría verte aquí!"), ("pt", "Que bom ver você, coração!"),
        ("vn", "Chào mừng bạn đến thị trấn!"), ("kr", "퍼즐 마을에 오신 것을 환영해요!"), ("jp", "パズルの町へようこそ！"),
        ("cn", "欢迎来到拼图小镇！"), ("tw", "歡迎來到拼圖小鎮！"),
    ];

    private Label shrinking = null!;
    private Label wrapping = null!;
    private Label growing = null!;
    private Label linked = null!;

    protected override void Build(Node root)
    {
        Parts.Ground(root, "#f7dcae");
        for (int i = 0; i < Greetings.Length; i++)
        {
            // The eight greetings stand 100 apart, from 860 down to 160, which leaves room for the
            // score at 30.
            Label title = Parts.Text(root, Greetings[i].Text, 0, 860 - i * 100, 64, "#fff8e4");
            title.Outline = Color.Parse("#74152f");
            title.Role = FontRole.Title;
        }
        Label score = Parts.Text(root, "128,450", 0, 30, 116, "#ffe27c");
        score.Role = FontRole.Number;
        score.Outline = Color.Parse("#7a3d12");

        growing = Parts.Text(root, "Grows", -500, -110, 46, INK);
        // With the pivot at the left edge the text grows to the right and its beginning stays at
        // -500.
        growing.Pivot = new Vector2(0, 0.5f);
        shrinking = Parts.Text(root, "A text that is far too long for its room becomes smaller until it fits", 0, -230, 46, INK);
        shrinking.Fit = TextFit.Shrink;
        shrinking.Size = new Vector2(400, 120);
        wrapping = Parts.Text(root, "This one keeps its width and grows downwards, line by line, as far as it must.", 0, -320, 46, INK);
        // A pivot at the top lets the added lines go downwards. The height is given as 0 because
        // wrapping works it out.
        wrapping.Pivot = new Vector2(0.5f, 1);
        wrapping.Fit = TextFit.Wrap;
        wrapping.Size = new Vector2(700, 0);
        linked = Parts.Text(root, "A <color=#df4148>red</color> word, a [2f6fd0]blue[-] one and a [url=help]link[/url].", 0, -720, 46, INK);
    }

    public override IEnumerable<SceneStep> Steps()
    {
        // 46 is the size asked for, so a smaller one proves the shrinking. The lines together must
        // fit the height of 120, with 1 to spare for rounding.
        yield return Check("a long text shrinks into its room", () =>
            shrinking.DrawnFontSize < 46 && shrinking.LineCount * shrinking.DrawnFontSize * shrinking.LineSpacing <= 121);
        yield return Check("a wrapped text grows in height only", () =>
            wrapping.Size.X == 700 && wrapping.LineCount > 1 && wrapping.Size.Y >= wrapping.LineCount * 46);
        // The steps are produced one at a time, so this is measured before the next one changes
        // the text.
        float before = growing.Size.X;
        yield return Do("write more", () => growing.Text = "Grows with its text");
        yield return Check("the size is right at once", () => growing.Size.X > before * 2);
        // The tags in both spellings must drop out of the count, which leaves 34 with the spaces.
        yield return Check("tags are no letters", () => linked.LetterCount == "A red word, a blue one and a link.".Length);
        // The link ends the line, so a point 40 inside the right edge meets it or the full stop's
        // neighbour letters, while the middle of the text has no link.
        yield return Check("the link is found by its place", () =>
            linked.LinkAt(linked.Node.ToWorld(new Vector2(linked.Size.X / 2 - 40, 0))) == "help"
            && linked.LinkAt(linked.Node.ToWorld(Vector2.Zero)) == null);
        // Remembered here because the language belongs to the app and not to the scene: other
        // scenes prepare their game with whatever it is set to.
        string language = App.Fonts.Language;
        yield return Do("switch to Korean", () => App.Fonts.Language = "kr");
        yield return Do("and back", () => App.Fonts.Language = language);
    }
}
