using System.Numerics;

namespace Engine.Touching;

/// <summary>
/// Turns what the window reports into presses, drags, clicks and text, once a frame in the Touch phase.
/// The board asks for the pointer; everything else has touch areas.
/// </summary>
public sealed partial class Input
{
    /// <summary>Seconds between the halves of a double click.</summary>
    private const double DOUBLE_CLICK = 0.35;

    /// <summary>Seconds in which a finger that goes on clicking comes back. After a longer rest it means what lies there now.</summary>
    private const double CLICKING_ON = 1.5;

    /// <summary>Design units that it strays meanwhile.</summary>
    private const float STRAYING = 60;

    private readonly App app = App.Current;
    private readonly HitAreas areas = App.Current.Service<HitAreas>();
    private readonly Queue<RawEvent> waiting = new();
    private readonly List<Press> presses = [];
    private Press? main;
    private Press? latest;
    private double latestSince;
    private (TouchArea? Area, Vector2 Place, double Time) clicking = (null, default, double.NegativeInfinity);
    private double lastDeed;
    private bool clickRuns;
    private long clickFrame = -1;

    public Input()
    {
        app.On(Phase.Touch, Run);
        app.OnNextDue(() =>
        {
            if (waiting.Count > 0)
                app.SetDue(Clock.Wall);
        });
    }

    /// <summary>Where the mouse or the first finger is, in the world.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>The present press of the main button or first finger, or the one before; none before the first.</summary>
    public Press? Latest => latest;

    /// <summary>The way of the present or latest press through this frame, as in <see cref="Press.Way"/>.</summary>
    public IReadOnlyList<Vector2> Way => latest?.Way ?? [];

    /// <summary>The main button or first finger went down in this frame. It may have come up in the same frame.</summary>
    public bool Pressed { get; private set; }
    public bool Held => main != null;
    public bool Released { get; private set; }

    /// <summary>Whether the present or latest press belongs to a touch area, and so isn't meant for the board.</summary>
    public bool TakenByUi { get; private set; }

    /// <summary>Whether the latest press was at what has come to lie under a finger that was clicking at something else there.</summary>
    public bool ClicksOn { get; private set; }

    /// <summary>Notches that the wheel turned in this frame, positive away from the player.</summary>
    public float Wheel { get; private set; }

    /// <summary>Every finger and button that is down, oldest first.</summary>
    public IReadOnlyList<Press> Presses => presses;

    public InputLocks Locks { get; } = new();

    /// <summary>Escape, or the back key of a phone. It isn't raised while touches are locked.</summary>
    public Signal Back { get; } = new();

    /// <summary>Enter or the space bar while no text takes them.</summary>
    public Signal Confirm { get; } = new();

    /// <summary>A key that moves a view, while no text takes it and touches aren't locked.</summary>
    public Signal<EditKey> Steered { get; } = new();

    /// <summary>Seconds since the player last did anything, if only move the mouse.</summary>
    public double Quiet => app.Now(Clock.Wall) - lastDeed;

    /// <summary>Takes what happened until the next frame gets to it.</summary>
    public void Feed(in RawEvent happened)
    {
        waiting.Enqueue(happened);
        lastDeed = app.Now(Clock.Wall);
    }

    /// <summary>Stops touches until the key is released, by whoever, or its owner is hidden.</summary>
    public IDisposable Lock(object key, Component? owner = null) => Locks.Add(key, owner);

    public void Unlock(object key) => Locks.Release(key);

    /// <summary>Waits until a press that came too early would be taken.</summary>
    internal IEnumerator<Wait> Rest(TouchArea area, Vector2 at)
    {
        while (true)
        {
            if (IsLocked(area))
                yield return Wait.Until(() => !IsLocked(area));
            else if (RestOf(area, at) is > 0 and double seconds)
                yield return Wait.Seconds((float)seconds, Clock.Wall);
            else
                yield break;
        }
    }

    /// <summary>Whether a press there would still go to an area, though it may have shrunk away from it.</summary>
    internal bool IsOnTop(TouchArea area, Vector2 at) => areas.TopAt(at, sure: area) == area;

    internal void Click(TouchArea area)
    {
        if (clickRuns || clickFrame == app.Frame || !area.Enabled || !area.Node.ActiveInTree)
            return;
        clickFrame = app.Frame;
        clickRuns = true;
        try
        {
            area.OnClick();
        }
        finally
        {
            clickRuns = false;
        }
    }

    private void Run()
    {
        Pressed = Released = false;
        Wheel = 0;
        for (int i = 0; i < presses.Count; i++)
            presses[i].Rest();
        latest?.Rest();
        while (waiting.TryPeek(out var next) && !Postpones(next))
        {
            waiting.Dequeue();
            // A fast mouse reports more often than there are frames. It drags once, and what lay between is its way.
            if (next.Kind == RawKind.PointerMove && waiting.TryPeek(out var after) && after.Kind == next.Kind
                && after.Finger == next.Finger)
            {
                PassBy(next);
                continue;
            }
            app.Stir();
            Handle(next);
        }
    }

    /// <summary>
    /// In a long frame a whole swipe would look like a tap where it ended, and two taps like one. So a press, its
    /// way and its release are seen in frames of their own, unless it is a tap. True when the event stays for later.
    /// </summary>
    private bool Postpones(in RawEvent next)
    {
        if (next.Kind == RawKind.PointerDown)
            return Released;
        if (next.Kind is not (RawKind.PointerMove or RawKind.PointerUp) || main == null || next.Finger != main.Finger)
            return false;
        var at = app.Views.ToWorld(next.Position);
        if (!main.IsFar(at))
            return false;
        if (Pressed || next.Kind == RawKind.PointerMove)
            return Pressed;
        if (main.Position != at)
            MovePointer(next);
        return main.Delta != Vector2.Zero;
    }

    private void Handle(in RawEvent happened)
    {
        switch (happened.Kind)
        {
            case RawKind.PointerMove:
                MovePointer(happened);
                break;
            case RawKind.PointerDown:
                PressDown(happened);
                break;
            case RawKind.PointerUp:
                MovePointer(happened);
                ComeUp(happened.Finger, happened.Button);
                break;
            case RawKind.PointerCancel:
                LetGo(happened.Finger);
                break;
            case RawKind.Wheel:
                TurnWheel(happened);
                break;
            case RawKind.Back:
                GoBack();
                break;
            default:
                Type(happened);
                break;
        }
    }

    private void PressDown(in RawEvent down)
    {
        var at = app.Views.ToWorld(down.Position);
        var area = areas.TopAt(at);
        bool clicksOn = IsClickingOn(area, at);
        bool isTaken = !IsLocked(area) && RestOf(area, at) <= 0;
        // Whoever clicks on while nothing takes it still means what he began with.
        clicking = (isTaken || !IsThere(at) ? area : clicking.Area, at, app.Now(Clock.Wall));
        if (!isTaken)
        {
            if (down.Button == PointerButton.Main)
                area?.OnEarlyPress(at);
            return;
        }
        ClicksOn = clicksOn;
        var press = new Press(down, at, area);
        presses.Add(press);
        if (main == null && down.Button == PointerButton.Main)
        {
            main = latest = press;
            latestSince = app.Now(Clock.Wall);
            Pressed = true;
            Position = at;
            TakenByUi = area != null;
            if (Typing != area)
                Typing = null;
            if (Dropped?.Holds(area) == false)
                Dropped = null;
        }
        area?.OnPress(press);
        if (press.Dragger != area)
            press.Dragger?.OnPress(press);
    }

    private bool IsLocked(TouchArea? area) => area == null ? Locks.Any : Locks.Stop(area.Node);

    /// <summary>Seconds for which the finger has to rest until an area takes a press there; less than none when it does.</summary>
    private double RestOf(TouchArea? area, Vector2 at)
    {
        double until = area is { Dear: true } && IsClickingOn(area, at) ? clicking.Time + CLICKING_ON : 0;
        return Math.Max(Math.Max(until, UnseenUntil(area, at)), area?.RestsUntil ?? 0) - app.Now(Clock.Wall);
    }

    /// <summary>
    /// A double click would hit what its own first half has brought. Nobody has seen that yet, let alone meant it; but
    /// neither is it meant for what a window that is only fading in will cover.
    /// </summary>
    private double UnseenUntil(TouchArea? area, Vector2 at)
    {
        if (latest is not { } before || before.IsFar(at))
            return 0;
        var brought = areas.TopAt(at, fadingSince: latestSince);
        if (brought == null || (brought == before.Area ? brought.RenewedAt : brought.ShownSince) < latestSince)
            return 0;
        // A slow machine takes its time for the first pictures of a window.
        return latestSince + (brought == area ? DOUBLE_CLICK : CLICKING_ON);
    }

    private bool IsClickingOn(TouchArea? area, Vector2 at) => area != clicking.Area && IsThere(at);

    /// <summary>Whether a finger has been clicking here, and hasn't rested since.</summary>
    private bool IsThere(Vector2 at) => app.Now(Clock.Wall) < clicking.Time + CLICKING_ON
        && Vector2.Distance(clicking.Place, at) * App.UNITS_PER_WORLD < STRAYING;

    private void MovePointer(in RawEvent move)
    {
        var at = app.Views.ToWorld(move.Position);
        if (main == null ? move.Finger == 0 : main.Finger == move.Finger)
            Position = at;
        for (int i = 0; i < presses.Count; i++)
        {
            var press = presses[i];
            if (press.Finger != move.Finger || press.Way[^1] == at)
                continue;
            press.MoveTo(at);
            if (!press.IsDrag)
                continue;
            Drag(press.Area, press);
            if (press.Dragger != press.Area)
                Drag(press.Dragger, press);
        }
    }

    private void PassBy(in RawEvent move)
    {
        for (int i = 0; i < presses.Count; i++)
        {
            if (presses[i].Finger == move.Finger)
                presses[i].PassBy(app.Views.ToWorld(move.Position));
        }
    }

    private void Drag(TouchArea? area, Press press)
    {
        if (area is { Enabled: true, Node.ActiveInTree: true } && !Locks.Stop(area.Node))
            area.OnDrag(press);
    }

    private void ComeUp(int finger, PointerButton button)
    {
        if (presses.Find(other => other.Finger == finger && other.Button == button) is not { } press)
            return;
        End(press);
        if (press is { CanClick: true, Button: PointerButton.Main, Area: { } area } && CanStillClick(press, area))
            Click(area);
    }

    /// <summary>A window that opened over the pressed thing, or a lock, takes the click away.</summary>
    private bool CanStillClick(Press press, TouchArea area)
    {
        if (!area.Exists || Locks.Stop(area.Node))
            return false;
        return areas.TopAt(press.Start, sure: area, fadingSince: latestSince) == area;
    }

    private void LetGo(int finger)
    {
        foreach (var press in presses.FindAll(other => other.Finger == finger))
            End(press);
    }

    private void End(Press press)
    {
        presses.Remove(press);
        if (press == main)
        {
            main = null;
            Released = true;
        }
        if (press.Area is { Node.ActiveInTree: true } area)
            area.OnRelease(press);
        if (press.Dragger != press.Area && press.Dragger is { Node.ActiveInTree: true } dragger)
            dragger.OnRelease(press);
    }

    private void TurnWheel(in RawEvent turn)
    {
        var at = app.Views.ToWorld(turn.Position);
        var area = areas.TopAt(at);
        if (area == null ? Locks.Any : Locks.Stop(area.Node))
            return;
        Wheel += turn.Wheel;
        float notches = turn.Wheel;
        for (var node = area?.Node; node != null; node = node.Parent)
        {
            if (node.Components.Any(component => component is TouchArea { Enabled: true } taker && taker.OnWheel(notches)))
                return;
        }
    }

    private void GoBack()
    {
        // Whoever takes a key in between has seen what is there.
        clicking.Time = double.NegativeInfinity;
        // A text that took the keys by itself is left together with its window.
        bool isLeft = Typing is { Eager: false };
        Typing = null;
        if (isLeft)
            return;
        if (Dropped != null)
            Dropped = null;
        else if (!Locks.Any)
            Back.Raise();
    }
}
