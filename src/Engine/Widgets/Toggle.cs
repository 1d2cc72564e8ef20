using System.Numerics;

namespace Engine.Widgets;

/// <summary>A switch. Below a <see cref="ToggleGroup"/> it is one of several, of which one is on.</summary>
public class Toggle : ValueControl
{
    private bool on;
    private Cushion? cushion;

    /// <summary>Shown while the toggle is on.</summary>
    public Node? OnMark
    {
        get;
        set
        {
            field = value;
            value?.Active = on;
        }
    }

    /// <summary>Shown while the toggle is off.</summary>
    public Node? OffMark
    {
        get;
        set
        {
            field = value;
            value?.Active = !on;
        }
    }

    /// <summary>Setting tells the listeners, when it is a change. To show what a setting is, use <see cref="Show"/>.</summary>
    public bool On
    {
        get => on;
        set
        {
            if (on == value)
                return;
            if (value)
                Group?.TurnOffAllBut(this);
            Turn(value);
            TellChange();
        }
    }

    private ToggleGroup? Group => Node?.Get<ToggleGroup>(Search.Above);

    /// <summary>Shows a state without telling anybody.</summary>
    public void Show(bool value)
    {
        if (value)
            Group?.ShowOffAllBut(this);
        Turn(value);
    }

    protected internal override void OnClick()
    {
        if (!on || Group is null or { CanBeNone: true })
            On = !on;
        base.OnClick();
    }

    protected internal override void OnEarlyPress(Vector2 at) => (cushion ??= new Cushion(this)).Yield(at);

    protected override void OnCreated() => Turn(on);

    protected override void OnHidden()
    {
        cushion?.Finish();
        base.OnHidden();
    }

    /// <summary>The toggle has taken a state, by whatever way.</summary>
    protected virtual void OnTurned(bool value) { }

    private void Turn(bool value)
    {
        on = value;
        OnMark?.Active = value;
        OffMark?.Active = !value;
        OnTurned(value);
    }
}
