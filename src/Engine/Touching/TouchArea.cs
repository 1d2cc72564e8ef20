using System.Numerics;

namespace Engine.Touching;

/// <summary>
/// An area that takes presses. The one that is pressed keeps the drag and the release, wherever they go.
/// </summary>
public class TouchArea : HitArea
{
    /// <summary>
    /// Whether a press takes something that the player doesn't get back, or turns off what he would miss. It isn't meant by a
    /// finger that goes on clicking at the place of something else.
    /// </summary>
    public bool Dear { get; set; }

    /// <summary>The main button went down and up without becoming a drag.</summary>
    [Authored("click")]
    public Signal Clicked => field ??= new Signal();

    [Authored("press")]
    public Signal<Press> Pressed => field ??= new Signal<Press>();

    [Authored("drag")]
    public Signal<Press> Dragged => field ??= new Signal<Press>();

    [Authored("release")]
    public Signal<Press> Released => field ??= new Signal<Press>();

    /// <summary>Whether drags that begin on this area, or on one below it in the tree, belong to it.</summary>
    protected internal virtual bool TakesDrags => false;

    /// <summary>When it was last given another meaning, by the wall clock.</summary>
    internal double RenewedAt { get; private set; } = double.NegativeInfinity;

    /// <summary>Until when it takes no press, by the wall clock.</summary>
    internal double RestsUntil { get; private set; } = double.NegativeInfinity;

    public bool IsResting => App.Now(Clock.Wall) < RestsUntil;

    /// <summary>From now on it stands for something else. Nobody has seen that yet who is in the middle of a double click.</summary>
    public void Renew() => RenewedAt = App.Now(Clock.Wall);

    /// <summary>Takes no press for some seconds: whoever is so quick hasn't seen it.</summary>
    public void Rest(float seconds) => RestsUntil = App.Now(Clock.Wall) + seconds;

    /// <summary>
    /// Clicks as a player would. Only the first click of a frame counts, and none that comes from inside
    /// another's handler.
    /// </summary>
    public void Click() => App.Input.Click(this);

    /// <summary>A finger came before the area takes presses. What moves under it shows that it was felt.</summary>
    protected internal virtual void OnEarlyPress(Vector2 at) { }

    protected internal virtual void OnPress(Press press) => Pressed.Raise(press);
    protected internal virtual void OnDrag(Press press) => Dragged.Raise(press);
    protected internal virtual void OnRelease(Press press) => Released.Raise(press);
    protected internal virtual void OnClick() => Clicked.Raise();

    /// <summary>The wheel turned above the area, or above one below it in the tree. True when that was meant for it.</summary>
    protected internal virtual bool OnWheel(float notches) => false;
}
