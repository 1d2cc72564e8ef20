/*
 * Keeps a running average of frame lengths and writes its inverse into a label. In each frame the
 * scene manager calls Update and then Draw, which makes the label when there is no live one.
 */
namespace Game.Shell;

/// <summary>Shows pictures per second, memory and version at the bottom of the screen.</summary>
public sealed class FpsLogger(GameConfiguration? mConfig)
{
    private const float SMOOTHING = 0.1f;
    private const float FONT_SHARE = 0.016f;
    private const float MARGIN = 5;

    private float mFpsTime;
    private Label? mLabel;

    /// <summary>Takes in the length of a frame.</summary>
    public void Update(float deltaTime)
    {
        // Frames of no length are skipped. Each other one moves the average a tenth of the way:
        // from 0, a frame of 0.02 s gives 0.002, so the display starts at 500 fps and falls
        // towards 50.
        if (deltaTime > 0)
            mFpsTime += (deltaTime - mFpsTime) * SMOOTHING;
    }

    public void Draw()
    {
        Screen screen = App.Current.Screen;
        mLabel = mLabel.Live ?? MakeLabel();
        mLabel.Text = Describe();
        mLabel.Node.Position = screen.Bounds.Min + new Vector2(MARGIN);
    }

    internal string Describe() =>
        $"{(mFpsTime > 0 ? 1 / mFpsTime : 0):0} fps \n"
        + $"{UIUtils.GetCountComma(SystemManager.Instance.GetFreeReservedMemory())}MB / "
        + $"{UIUtils.GetCountComma(SystemManager.Instance.GetTotalReservedMemory())}MB \n{mConfig?.GetVersionTitle()}";

    private static Label MakeLabel()
    {
        Node node = new("_FpsLogger", App.Current.Root) { Kept = true };
        node.Add<Panel>().Layer = Layer.Top;
        Label label = new Node("text", node).Add<Label>();
        label.Pivot = Vector2.Zero;
        label.FontSize = Screen.DESIGN_HEIGHT * FONT_SHARE;
        label.Tint = new Color(0, 1, 1);
        return label;
    }
}
