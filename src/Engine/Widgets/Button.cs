using System.Numerics;

namespace Engine.Widgets;

/// <summary>Something to click. It squashes under the finger and shows the pressed twin of its sprite.</summary>
public class Button : TouchArea
{
    private const float SQUASH = 0.94f;
    private const float DROP = 9;
    private const string PRESSED = "_pressed";

    private Sprite? face;
    private string? restImage;
    private Cushion? cushion;
    private bool down;

    /// <summary>The button's ground; without a name the node's own sprite.</summary>
    public Sprite? Face
    {
        get => face ?? Node.Get<Sprite>();
        set => face = value;
    }

    /// <summary>What sinks with the ground when it is pressed: the lettering.</summary>
    public Node? Content { get; set; }

    private Cushion Cushion => cushion ??= new Cushion(this);

    protected internal override void OnPress(Press press)
    {
        if (press.Button == PointerButton.Main)
            Sink();
        base.OnPress(press);
    }

    protected internal override void OnDrag(Press press)
    {
        base.OnDrag(press);
        Rise();
    }

    protected internal override void OnRelease(Press press)
    {
        Rise();
        base.OnRelease(press);
    }

    protected internal override void OnEarlyPress(Vector2 at) => Cushion.Yield(at);

    protected override void OnHidden()
    {
        Rise();
        cushion?.Finish();
        base.OnHidden();
    }

    private void Sink()
    {
        if (down)
            return;
        down = true;
        Cushion.Sink(SQUASH);
        Content?.Position -= new Vector2(0, DROP);
        if (Face is { } ground && App.Assets.Sprite(ground.Image + PRESSED) != null)
        {
            restImage = ground.Image;
            ground.Image += PRESSED;
        }
    }

    private void Rise()
    {
        if (!down)
            return;
        down = false;
        Cushion.Sink(1);
        Content?.Position += new Vector2(0, DROP);
        // Whoever gave the button another picture meanwhile meant it to stay.
        if (restImage != null && Face is { } ground && ground.Image == restImage + PRESSED)
            ground.Image = restImage;
        restImage = null;
    }
}
