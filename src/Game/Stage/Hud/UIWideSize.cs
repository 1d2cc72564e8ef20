namespace Game.Stage.Hud;

/// <summary>Gives its widget another size in a wide window. A progress bar stays as full as it is.</summary>
public sealed class UIWideSize : UIWideLook
{
    public Vector2 mSize;

    private Widget? widget;
    private Slider? slider;
    private Vector2 size;

    protected override void OnCreated()
    {
        widget = Node.Get<Widget>();
        slider = Node.Get<Slider>();
        size = widget?.Size ?? default;
    }

    protected override void Show(bool isWide)
    {
        Vector2 now = isWide ? mSize : size;
        if (slider == null)
        {
            widget?.Size = now;
            return;
        }
        slider.BarLength = now.X;
        slider.Show(slider.Value);
    }
}
