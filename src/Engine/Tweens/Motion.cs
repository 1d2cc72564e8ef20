using System.Numerics;

namespace Engine.Tweens;

/// <summary>A movement that a template describes: it plays both ways, by itself when shown or when told to.</summary>
public sealed class Motion : Component
{
    public enum Kind { Position, Scale, Rotation, Alpha }

    public enum Style { Once, Loop, ThereAndBack }

    private Signal once = new();
    private IFaded? faded;
    private int direction;
    private float progress;

    // In whole microseconds, so that a movement ends in the same frame as a wait of its length.
    private long played;
    private long delayLeft;
    private long lastStep;

    public Kind What { get; set; }
    public Vector2 From { get; set; }
    public Vector2 To { get; set; } = Vector2.One;
    public float Seconds { get; set; } = 0.3f;
    public float Delay { get; set; }
    public Ease Ease { get; set; } = Ease.Linear;
    public Style Repeat { get; set; }

    /// <summary>Tells movements of one node apart, so that some can be played without the others.</summary>
    public int Group { get; set; }

    /// <summary>Whether the movement starts from its beginning at every showing.</summary>
    public bool PlaysWhenShown { get; set; } = true;

    public Signal Ended { get; } = new();
    public bool Playing => direction != 0;

    /// <summary>Where the movement stands, from 0 to 1; setting it moves the node at once.</summary>
    [Templates.NotAuthored]
    public float Progress
    {
        get => progress;
        set
        {
            progress = Math.Clamp(value, 0, 1);
            played = (long)MathF.Round(progress * Length);
            Write();
        }
    }

    private long Length => Clocks.Micros(Seconds);

    protected internal override bool Idle => direction == 0;

    public void PlayForward(Action? then = null) => Play(1, then);
    public void PlayBack(Action? then = null) => Play(-1, then);

    public void Restart(Action? then = null)
    {
        Progress = 0;
        Play(1, then);
    }

    public void Stop() => direction = 0;

    /// <summary>Jumps to the end of the way it is going, with or without calling back.</summary>
    public void Finish(bool calls = true)
    {
        bool back = direction < 0;
        direction = 0;
        Progress = back ? 0 : 1;
        if (calls)
            CallBack();
    }

    protected override void OnShown()
    {
        if (PlaysWhenShown)
            Restart();
        else
            Write();
    }

    protected override void OnFrame()
    {
        if (direction == 0)
            return;
        long passed = Step();
        long left = Math.Max(0, delayLeft - passed);
        passed -= delayLeft - left;
        delayLeft = left;
        if (left > 0)
            return;
        long length = Length;
        long next = played + direction * passed;
        bool isOver = direction > 0 ? next >= length : next <= 0;
        if (isOver && Repeat == Style.Loop && length > 0)
            next = (next % length + length) % length;
        played = Math.Clamp(next, 0, length);
        progress = length > 0 ? played / (float)length : Math.Max(0, direction);
        Write();
        if (!isOver || Repeat == Style.Loop)
            return;
        if (Repeat == Style.ThereAndBack)
        {
            direction = -direction;
            return;
        }
        direction = 0;
        CallBack();
    }

    private void Play(int way, Action? then)
    {
        if (then != null)
            once.Add(then);
        delayLeft = Clocks.Micros(Delay);
        lastStep = App.Clocks.Now(Node.NearestClock);
        direction = way;
    }

    /// <summary>The time since the last step: at most this frame's, as it rests while hidden.</summary>
    private long Step()
    {
        Clock clock = Node.NearestClock;
        long now = App.Clocks.Now(clock);
        long passed = Math.Clamp(now - lastStep, 0, App.Clocks.Delta(clock));
        lastStep = now;
        return passed;
    }

    // One-time handlers may play the movement again with a handler of its own.
    private void CallBack()
    {
        Signal calls = once;
        once = new Signal();
        App.Stir();
        Ended.Raise();
        calls.Raise();
    }

    private void Write()
    {
        float at = Ease.At(progress);
        Vector2 value = From + (To - From) * at;
        switch (What)
        {
            case Kind.Position:
                Node.Position = value;
                break;
            case Kind.Scale:
                Node.Scale = value;
                break;
            case Kind.Rotation:
                Node.Rotation = value.X;
                break;
            default:
                faded = faded is Component { Exists: true } ? faded : Node.Get<IFaded>();
                faded?.Alpha = value.X;
                break;
        }
    }
}
