using System.Numerics;

namespace Engine.Scrolling;

public enum Movement { Horizontal, Vertical, Free }

/// <summary>
/// Moves what lies in a clipping panel by drag, wheel or spring. The node moves one way and the panel's window
/// the other, so the window stands still. A disabled view can't be dragged, but still be sprung.
/// </summary>
public class ScrollView : TouchArea
{
    private const float BACK_STRENGTH = 13;
    private const float SLOWEST = 10;
    private const float CATCH_SPEED = 200;
    private const float LONGEST_SILENCE = 0.05f;
    private const float HAND_SHARPNESS = 30;
    private const float FRICTION = 3.2f;
    private const float WHEEL_SPEED = 900;
    private const float PAST_END_SHARE = 0.5f;

    private Rect content;
    private bool contentIsStale = true;
    private int contentStamp;
    private bool held;
    private bool moved;
    private Action? arrived;
    private bool stopped;
    private Vector2 dragged;
    private float restTime;

    /// <summary>May change in the middle of a drag.</summary>
    public Movement Movement { get; set; } = Movement.Vertical;

    /// <summary>Tells what can be scrolled to, in the view's own space, where that is more than the children show.</summary>
    [NotAuthored]
    public Func<Rect>? Extent { get; set; }

    /// <summary>Design units per second.</summary>
    [NotAuthored]
    public Vector2 Momentum { get; set; }

    /// <summary>The way to a place that is under way, if any.</summary>
    [NotAuthored]
    public Spring? Spring { get; private set; }

    /// <summary>Raised whenever the content has moved, by whatever cause.</summary>
    [Authored("move")]
    public Signal Moved => field ??= new Signal();

    /// <summary>Raised when a drag, throw or spring has come to rest.</summary>
    [Authored("stop")]
    public Signal Stopped => field ??= new Signal();

    public Panel? Panel => Node.Get<Panel>();

    /// <summary>Where the node stands while nothing is scrolled.</summary>
    public Vector2 Home => Node.Position + (Panel?.ClipOffset ?? Vector2.Zero);

    /// <summary>The rectangle around the content, in the view's own space. It is measured once until it may have changed.</summary>
    public Rect Bounds
    {
        get
        {
            if (contentIsStale || contentStamp != App.TreeStamp)
            {
                contentIsStale = false;
                contentStamp = App.TreeStamp;
                content = MeasureContent();
            }
            return content;
        }
    }

    protected internal override bool TakesDrags => true;
    protected override Rect Box => Size != Vector2.Zero ? base.Box : Panel?.ClipArea ?? default;

    public void InvalidateBounds() => contentIsStale = true;

    /// <summary>How far the content, after a move, would have to go on to be back inside the window, or to fill it.</summary>
    public Vector2 Overshoot(Vector2 after = default)
    {
        if (Panel is not { Clips: true } panel)
            return Vector2.Zero;
        var inside = Bounds.Moved(after);
        var window = panel.ClipArea;
        return new Vector2(
            Back(window.Left - inside.Left, window.Right - inside.Right),
            Back(window.Bottom - inside.Bottom, window.Top - inside.Top));

        static float Back(float a, float b) => Math.Clamp(0, Math.Min(a, b), Math.Max(a, b));
    }

    /// <summary>Takes the node to a place at once; the window stays where it is.</summary>
    public void MoveTo(Vector2 position)
    {
        if (SetPosition(position))
            Moved.Raise();
    }

    public void MoveBy(Vector2 way) => MoveTo(Node.Position + way);

    /// <summary>Lets a spring take the node to a place. It replaces the one under way without calling it back.</summary>
    public Spring SpringTo(Vector2 position, float strength, Action? finished = null)
    {
        Momentum = Vector2.Zero;
        Spring = new Spring(Vector2.Round(position), strength, finished);
        App.Service<Scrollers>().Add(this);
        return Spring;
    }

    public void StopSpring() => Spring = null;

    /// <summary>Brings content that went past its end back, at once or by a spring.</summary>
    public void Restrict(bool atOnce = true)
    {
        var back = Overshoot();
        if (back.LengthSquared() < 0.01f)
            return;
        if (atOnce)
        {
            Momentum = Vector2.Zero;
            StopSpring();
            MoveBy(back);
        }
        else
            SpringTo(Node.Position + back, BACK_STRENGTH);
    }

    /// <summary>Takes hold of the content. A spring under way ends here and calls back.</summary>
    public void Grab()
    {
        held = true;
        dragged = Vector2.Zero;
        Momentum = Vector2.Zero;
        InvalidateBounds();
        var finished = Spring?.TakeFinished();
        Spring = null;
        finished?.Invoke();
    }

    /// <summary>Drags the content along, by design units. Past its end it follows more slowly.</summary>
    public void Drag(Vector2 way)
    {
        if (!Enabled)
            return;
        way = Allowed(way);
        var past = Overshoot();
        if (past.X * way.X < 0)
            way.X *= PAST_END_SHARE;
        if (past.Y * way.Y < 0)
            way.Y *= PAST_END_SHARE;
        dragged += way;
        App.Service<Scrollers>().Add(this);
        MoveBy(way);
    }

    /// <summary>Lets the content go on by itself.</summary>
    public void LetGo()
    {
        held = false;
        App.Service<Scrollers>().Add(this);
    }

    /// <summary>Pushes the content on, by notches of the wheel.</summary>
    public void Push(float notches)
    {
        if (!Enabled)
            return;
        StopSpring();
        Momentum += Movement == Movement.Horizontal ? new Vector2(notches * WHEEL_SPEED, 0) : new Vector2(0, -notches * WHEEL_SPEED);
        App.Service<Scrollers>().Add(this);
    }

    protected internal override void OnPress(Press press)
    {
        base.OnPress(press);
        if (press.Button != PointerButton.Main)
            return;
        if (Momentum.Length() > CATCH_SPEED)
            press.Use();
        Grab();
    }

    protected internal override void OnDrag(Press press)
    {
        base.OnDrag(press);
        if (press.Button == PointerButton.Main && Node.Parent is { } parent)
            Drag(parent.ToLocal(press.Position) - parent.ToLocal(press.Position - press.Delta));
    }

    protected internal override void OnRelease(Press press)
    {
        base.OnRelease(press);
        if (press.Button == PointerButton.Main)
            LetGo();
    }

    protected internal override bool OnWheel(float notches)
    {
        Push(notches);
        return true;
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        held = false;
        Momentum = Vector2.Zero;
        // A spring goes on unseen, as tweens do: somebody may wait for its end.
        if (Spring == null)
            App.Service<Scrollers>().Remove(this);
    }

    protected override void OnDestroyed()
    {
        StopSpring();
        App.Service<Scrollers>().Remove(this);
        base.OnDestroyed();
    }

    /// <summary>The rectangle around everything that can be scrolled to, in the view's own space.</summary>
    protected virtual Rect MeasureContent()
    {
        if (Extent != null)
            return Extent();
        Rect all = default;
        for (int i = 0; i < Node.Children.Count; i++)
        {
            if (Node.Children[i].Active)
                all = all.Join(Node.Children[i].WidgetBounds(Node));
        }
        return all;
    }

    /// <summary>One frame's way. The callbacks wait until every view has moved.</summary>
    internal void Advance(float seconds)
    {
        if (Spring is { } spring)
        {
            var position = Node.Position;
            bool there = spring.Advance(ref position, seconds);
            moved |= SetPosition(position);
            if (!there)
                return;
            arrived = spring.TakeFinished();
            Spring = null;
            Rest();
        }
        else if (held)
            FeelHand(seconds);
        else
            Glide(seconds);
    }

    internal void TellAdvance()
    {
        if (moved)
        {
            moved = false;
            Moved.Raise();
        }
        Once.Call(ref arrived);
        if (stopped)
        {
            stopped = false;
            Stopped.Raise();
        }
    }

    /// <summary>Learns the hand's speed. A mouse may report nothing for a frame; only a longer rest is one.</summary>
    private void FeelHand(float seconds)
    {
        restTime = dragged == Vector2.Zero ? restTime + seconds : 0;
        if (seconds > 0 && (restTime == 0 || restTime > LONGEST_SILENCE))
            Momentum = Vector2.Lerp(Momentum, dragged / seconds, 1 - MathF.Exp(-HAND_SHARPNESS * seconds));
        dragged = Vector2.Zero;
    }

    private void Glide(float seconds)
    {
        moved |= SetPosition(Node.Position + Allowed(Momentum) * seconds);
        Momentum *= MathF.Exp(-FRICTION * seconds);
        if (Overshoot() is var back && back.LengthSquared() >= 1)
            SpringTo(Node.Position + back, BACK_STRENGTH);
        else if (Momentum.LengthSquared() < SLOWEST * SLOWEST)
            Rest();
    }

    private void Rest()
    {
        Momentum = Vector2.Zero;
        stopped = true;
        App.Service<Scrollers>().Remove(this);
    }

    private bool SetPosition(Vector2 position)
    {
        var way = position - Node.Position;
        if (way == Vector2.Zero)
            return false;
        Node.Position = position;
        Panel?.ClipOffset -= way;
        return true;
    }

    private Vector2 Allowed(Vector2 way) => Movement switch
    {
        Movement.Horizontal => new Vector2(way.X, 0),
        Movement.Vertical => new Vector2(0, way.Y),
        _ => way,
    };
}
