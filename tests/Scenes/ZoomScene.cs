namespace Scenes;

/// <summary>A tower of many floors that can be seen from near and far. The floor in the middle stands out.</summary>
public sealed class ZoomScene : VisualScene
{
    private const int FLOORS = 60;
    private const float FAR = 0.5f;
    private static readonly Vector2 View = new(900, 1400);
    private static readonly string[] Names = ["bakery", "garden", "workshop", "harbour", "library", "observatory"];

    private Node tower = null!;
    private UIListViewCustom list = null!;
    private Panel window = null!;
    private Button farther = null!;
    private Button half = null!;
    private Node? middle;

    protected override void Build(Node root)
    {
        Parts.Ground(root, "#7cc4e8");
        Parts.Sprite(root, "window_frame", 0, 60, 1010, 1560);
        var frame = new Node("frame", root) { Position = new Vector2(0, 60) }.Add<Area>();
        frame.Size = View;

        tower = new Node("tower", root) { Position = frame.Node.Position };
        var node = new Node("list", tower);
        window = node.Add<Panel>();
        window.Clip = Rect.Around(Vector2.Zero, View);
        list = node.Add<UIListViewCustom>();
        list.mScrollView = node.Add<ScrollView>();
        list.mViewSizeCustom = frame;
        list.mItem = MakeFloor(node);
        (list.mCenterScale, list.mOuterScale) = (1.15f, 0.9f);
        list.mCallbackCenter = Scale;
        list.OnUpdateItem = Fill;
        list.Init();
        list.SetItemCount(FLOORS);
        list.SetFocusImmediate(3, backwards: false);

        Parts.Button(root, "blue", "Nearer", -330, -860, 300, 130).Clicked.Add(() => Zoom(1));
        farther = Parts.Button(root, "blue", "Farther", 0, -860, 300, 130);
        farther.Clicked.Add(() => Zoom(FAR));
        half = Parts.Button(root, "green", "Half-way", 330, -860, 300, 130);
        half.Clicked.Add(() => list.SetFocusImmediate(FLOORS / 2, backwards: true));
    }

    public override IEnumerable<SceneStep> Steps()
    {
        int rows = list.ScrollShowMaxItemCount;
        yield return Do("go away from the tower", () => Touch.Click(farther.Node));
        yield return Check("it takes more floors to fill the view", () => list.ScrollShowMaxItemCount > rows);
        yield return Do("go to the middle of the tower", () => Touch.Click(half.Node));
        yield return Check("one floor stands out", () => middle is { Active: true, Scale.X: 1.15f });
        yield return Do("drag", () => Touch.Drag(list.Node, new Vector2(0, 300)));
        yield return Wait(0.5f);
    }

    private void Zoom(float scale)
    {
        tower.Scale = new Vector2(scale);
        window.Clip = Rect.Around(Vector2.Zero, View / scale);
        list.UpdateScale(scale);
    }

    private void Scale(Node floor, int place)
    {
        floor.Scale = place == 0 ? list.CenterScaleVec : list.OuterScaleVec;
        if (place == 0)
            middle = floor;
    }

    private static Node MakeFloor(Node parent)
    {
        var row = new Node("row", parent);
        row.Add<Area>().Size = new Vector2(860, 260);
        Parts.Sprite(row, "list_row", 0, 0, 800, 240);
        Parts.Sprite(row, "floor_icon_bakery", -260, 0, 210, 210).Node.Name = "icon";
        Parts.Text(row, "", 110, 6, 64, "#6b3626");
        return row;
    }

    private static void Fill(int index, Node row)
    {
        row.Find("icon")!.Get<Sprite>()!.Image = $"floor_icon_{Names[index % Names.Length]}";
        row.Get<Label>(Search.Below)!.Text = $"Floor {FLOORS - index}";
    }
}
