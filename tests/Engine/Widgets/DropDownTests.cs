/*
 * Checks how a DropDown opens, takes keys, closes and swaps its choices. The constructor builds
 * the whole widget by hand: a labelled head, a clipped scrolling list below it and one line as the
 * pattern for the choices. Changed writes to chosen, and back counts the back presses that the
 * list has not used up itself.
 */
namespace Tests.Engine.Widgets;

public sealed class DropDownTests : AppTest
{
    private const float LINE = 50;
    private readonly DropDown floors;
    private readonly List<string> chosen = [];
    private int back;

    public DropDownTests()
    {
        Node node = new("floors", app.Root);
        node.Add<Area>().Size = new Vector2(200, LINE);
        floors = node.Add<DropDown>();
        floors.Label = node.Add<Label>();
        Node list = new("list", node) { Position = new Vector2(0, -LINE) };
        list.Add<Panel>().Clip = Rect.Around(Vector2.Zero, new Vector2(200, LINE));
        floors.List = list.Add<ScrollView>();
        Node line = new("line", list);
        line.Add<Area>().Size = new Vector2(200, LINE);
        line.Add<Label>();
        floors.Line = line.Add<TouchArea>();
        floors.MostSeen = 2;
        floors.Choices = ["Bakery", "Garden", "Harbour", "Library"];
        floors.Changed.Add(() => chosen.Add(floors.Text));
        app.Input.Back.Add(() => back++);
        app.Step();
    }

    [Fact]
    public void KeysAreForTheListWhileItIsOpen()
    {
        // The list is closed, so this key must change nothing. The back press after opening closes
        // the list and goes no further.
        Touch.Press(EditKey.Down);
        Touch.Click(floors.Node);
        Touch.Back();
        Assert.Equal((false, 0), (floors.IsOpen, back));

        Touch.Click(floors.Node);
        // Two steps down from Bakery reach Harbour, and Enter chooses it and closes the list. The
        // next back press therefore reaches the app.
        Touch.Press(EditKey.Down);
        Touch.Press(EditKey.Down);
        Touch.Press(EditKey.Enter);
        Touch.Back();
        Assert.Equal("Harbour", Assert.Single(chosen));
        Assert.Equal(1, back);
    }

    [Fact]
    public void ATouchElsewhereClosesIt()
    {
        TouchArea other = new Node("other", app.Root) { Position = new Vector2(400, 0) }.Add<TouchArea>();
        other.Size = new Vector2(100, 100);
        int touched = 0;
        other.Clicked.Add(() => touched++);
        Touch.Click(floors.Node);

        Touch.Click(other.Node);

        // The touch is not swallowed: it closes the list and still clicks the other area, and the
        // choice stays.
        Assert.Equal((false, 1, "Bakery"), (floors.IsOpen, touched, floors.Text));
    }

    [Fact]
    public void OtherChoicesTakeThePlaceOfTheOldOnes()
    {
        Touch.Click(floors.Node);
        Touch.Back();
        floors.Choices = ["Roof"];
        Touch.Click(floors.Node);

        Assert.Equal(["Roof"], floors.List!.Node.GetAll<Label>().Select(label => label.Text));
        // The clip shrinks to the one line there is, although MostSeen would allow two.
        Assert.Equal(LINE, floors.List.Panel!.Clip.Height);
    }
}
