using System.Numerics;

namespace Engine.Widgets;

/// <summary>A share from 0 to 1, to be dragged or, when disabled, only to be read, like a progress bar.</summary>
public class Slider : ValueControl
{
    private float value;

    /// <summary>Grows with the value: a filled sprite by its fill, anything else by its length.</summary>
    public Widget? Bar
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    /// <summary>How long the bar is when the slider is full; as long as it was made, if nothing is said.</summary>
    public float BarLength { get; set; }

    /// <summary>Sits at the bar's end.</summary>
    public Node? Knob
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    public bool Vertical { get; set; }

    /// <summary>How many values can be chosen, both ends included; 0 is any.</summary>
    public int Steps { get; set; }

    /// <summary>Setting tells the listeners, when it is a change.</summary>
    public float Value
    {
        get => value;
        set
        {
            float next = Rounded(value);
            if (next == this.value)
                return;
            Show(next);
            TellChange();
        }
    }

    protected internal override bool TakesDrags => true;

    /// <summary>Shows a value without telling anybody.</summary>
    public void Show(float value)
    {
        this.value = Rounded(value);
        Redraw();
    }

    protected override void OnCreated() => Redraw();

    protected internal override void OnPress(Press press)
    {
        base.OnPress(press);
        Follow(press);
    }

    protected internal override void OnDrag(Press press)
    {
        base.OnDrag(press);
        Follow(press);
    }

    private void Follow(Press press)
    {
        var box = Box;
        float at = Along(Node.ToLocal(press.Position) - box.Min) / Along(box.Size);
        if (press.Button == PointerButton.Main && float.IsFinite(at))
            Value = at;
    }

    private void Redraw()
    {
        // Until then, the template is still being filled in.
        if (!Created)
            return;
        if (Bar is Sprite { Kind: SpriteKind.Filled } filled)
            filled.Fill = value;
        else if (Bar != null)
        {
            if (BarLength == 0)
                BarLength = Along(Bar.Size);
            float length = BarLength * value;
            Bar.Size = Vertical ? new Vector2(Bar.Size.X, length) : new Vector2(length, Bar.Size.Y);
            // A sliced bar can't be shorter than its ends.
            Bar.Node.Active = length > 0;
        }
        if (Knob == null)
            return;
        var box = Box;
        var end = Vertical
            ? new Vector2(Knob.Position.X, box.Bottom + box.Height * value)
            : new Vector2(box.Left + box.Width * value, Knob.Position.Y);
        Knob.Position = end;
    }

    private float Rounded(float wanted)
    {
        wanted = float.IsNaN(wanted) ? 0 : Math.Clamp(wanted, 0, 1);
        return Steps > 1 ? MathF.Round(wanted * (Steps - 1)) / (Steps - 1) : wanted;
    }

    private float Along(Vector2 size) => Vertical ? size.Y : size.X;
}
