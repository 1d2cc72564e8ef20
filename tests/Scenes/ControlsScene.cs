namespace Scenes;

/// <summary>Everything that a hand can do with a window: press, switch, drag and type.</summary>
public sealed class ControlsScene : VisualScene
{
    private const string INK = "#6b3626";

    private readonly List<Toggle> tabs = [];
    private Button button = null!;
    private Label clicks = null!;
    private int count;
    private Toggle music = null!;
    private Slider volume = null!;
    private Label percent = null!;
    private TextInput name = null!;
    private Table heap = null!;
    private DropDown city = null!;

    protected override void Build(Node root)
    {
        Parts.Ground(root, "#f7dcae");
        Parts.Sprite(root, "window_frame", 0, 0, 1000, 1500);

        var row = new Node("tabs", root) { Position = new Vector2(0, 560) };
        row.Add<ToggleGroup>();
        string[] names = ["One", "Two", "Three"];
        for (int i = 0; i < names.Length; i++)
            tabs.Add(AddTab(row, names[i], (i - 1) * 280));
        tabs[0].Show(true);

        button = Parts.Button(root, "green", "Press me", -200, 360, 440, 150);
        button.Clicked.Add(() => clicks.Text = $"{++count} clicks");
        clicks = Parts.Text(root, "0 clicks", 240, 365, 54, INK);

        Parts.Text(root, "Music", -240, 200, 54, INK);
        music = AddSwitch(root, 200, 200);

        volume = AddSlider(root, 0, 70);
        percent = Parts.Text(root, "", 0, 0, 46, INK);
        volume.Changed.Add(() => percent.Text = $"{volume.Value:0%}");
        volume.Value = 0.4f;

        name = AddInput(root, 0, -290);

        city = AddDropDown(root, 0, -130);
        city.Choices = ["Bakery", "Garden", "Workshop", "Harbour", "Library", "Observatory", "Music room", "Toy shop"];

        heap = new Node("heap", root) { Position = new Vector2(0, -530) }.Add<Table>();
        heap.Columns = 5;
        heap.Gap = new Vector2(24, 16);
        foreach (string icon in new[] { "heart", "star", "coin", "gem", "gift", "trophy", "crown" })
            AddIcon($"icon_{icon}");
    }

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Do("press the button", () => Touch.Click(button.Node));
        yield return Check("it clicks once", () => count == 1 && clicks.Text == "1 clicks");
        yield return Do("choose the second tab", () => Touch.Click(tabs[1].Node));
        yield return Check("the first is off", () => tabs[1].On && !tabs[0].On);
        yield return Do("switch the music on", () => Touch.Click(music.Node));
        yield return Check("it is on", () => music.On);
        yield return Do("drag the slider to its end", () => Touch.Drag(volume.Node, new Vector2(400, 0)));
        yield return Check("it is full", () => volume.Value == 1 && percent.Text == "100%");
        yield return Do("tap the name", () => Touch.Click(name.Node));
        yield return Do("type a syllable", () => App.Input.Feed(RawEvent.Composing("탑")));
        yield return Check("it shows, but is no text yet", () => name.Label!.Text == "탑" && name.Text == "");
        yield return Do("finish it", () => Touch.Type("탑"));
        yield return Check("it is the text", () => name.Text == "탑");
        yield return Do("drop the list of floors down", () => Touch.Click(city.Node));
        yield return Do("go to its end and a line up", () =>
        {
            Touch.Press(EditKey.End);
            Touch.Press(EditKey.Up);
        });
        yield return Do("choose by key", () => Touch.Press(EditKey.Enter));
        yield return Check("it is chosen, and the list is gone", () => city.Text == "Music room" && !city.IsOpen);
        yield return Do("drop it down again", () => Touch.Click(city.Node));
        yield return Do("turn the wheel back", () => App.Input.Feed(RawEvent.Turn(App.Views.FromWorld(city.List!.Middle), 2)));
        yield return Wait(0.6f);
        yield return Do("choose by hand", () => Touch.Click(city.List!.Node.Children.First(line => line.Get<Label>(Search.Below)?.Text == "Workshop")));
        yield return Check("another is chosen", () => city is { Text: "Workshop", IsOpen: false });
        float before = heap.Size.X;
        yield return Do("tap an icon away", () => Touch.Click(heap.Node.Children[0]));
        yield return Check("the others close up", () => heap.Node.Children.Count(icon => icon.Active) == 6 && heap.Size.X <= before);
    }

    private void AddIcon(string image)
    {
        var icon = Parts.Sprite(heap.Node, image, 0, 0, 110, 110).Node;
        icon.Add<Button>().Clicked.Add(() => icon.Active = false);
    }

    private static Toggle AddTab(Node row, string text, float x)
    {
        var off = Parts.Sprite(row, "tab_off", x, 0, 270, 120);
        var toggle = off.Node.Add<Toggle>();
        toggle.OnMark = Parts.Sprite(off.Node, "tab_on", 0, 0, 270, 120).Node;
        Parts.Text(off.Node, text, 0, 0, 50, INK).Depth = 1;
        return toggle;
    }

    private static Toggle AddSwitch(Node root, float x, float y)
    {
        var node = new Node("switch", root) { Position = new Vector2(x, y) };
        node.Add<Area>().Size = new Vector2(200, 110);
        var toggle = node.Add<Toggle>();
        toggle.OnMark = Parts.Sprite(node, "toggle_on", 0, 0).Node;
        toggle.OffMark = Parts.Sprite(node, "toggle_off", 0, 0).Node;
        toggle.Show(false);
        return toggle;
    }

    private static Slider AddSlider(Node root, float x, float y)
    {
        var back = Parts.Sprite(root, "gauge_back", x, y, 700, 56);
        var bar = Parts.Sprite(back.Node, "gauge_fill", -340, 0, 680, 38);
        bar.Pivot = new Vector2(0, 0.5f);
        var slider = new Node("slider", back.Node).Add<Slider>();
        slider.Size = new Vector2(680, 110);
        slider.Bar = bar;
        slider.Knob = Parts.Sprite(slider.Node, "slider_knob", 0, 0).Node;
        return slider;
    }

    private static DropDown AddDropDown(Node root, float x, float y)
    {
        const float WIDTH = 700, LINE = 84;
        Sprite field = Parts.Sprite(root, "input_field", x, y, WIDTH, 130);
        var choice = field.Node.Add<DropDown>();
        choice.Label = Parts.Text(field.Node, "", 0, 0, 54, INK);
        Parts.Sprite(field.Node, "scroll_arrow", 290, 0, 48, 48).Node.Rotation = 180;

        Node list = new("list", field.Node) { Position = new Vector2(0, -70) };
        var window = list.Add<Panel>();
        window.Clip = new Rect(-WIDTH / 2, -LINE, WIDTH, LINE);
        window.Order = 1;
        choice.List = list.Add<ScrollView>();
        var ground = new Node("ground", list).Add<Picture>();
        (ground.Plain, ground.Tint, ground.Size) = (true, Color.Parse("#fff6dc"), new Vector2(WIDTH, 4000));
        ground.Pivot = new Vector2(0.5f, 1);
        choice.Mark = Parts.Sprite(list, "list_row_honey", 0, 0, WIDTH, LINE).Node;
        Node line = new("line", list) { Position = new Vector2(0, -LINE / 2) };
        line.Add<Area>().Size = new Vector2(WIDTH, LINE);
        choice.Line = line.Add<TouchArea>();
        Parts.Text(line, "", 0, 0, 50, INK);
        return choice;
    }

    private static TextInput AddInput(Node root, float x, float y)
    {
        var field = Parts.Sprite(root, "input_field", x, y, 700, 130);
        var input = field.Node.Add<TextInput>();
        input.Limit = 12;
        input.Label = Parts.Text(field.Node, "", -300, 0, 54, INK);
        input.Label.Pivot = new Vector2(0, 0.5f);
        var hint = Parts.Text(field.Node, "Your name", -300, 0, 54, "#6b362680");
        hint.Pivot = new Vector2(0, 0.5f);
        input.Hint = hint.Node;
        input.Show("");
        return input;
    }
}
