namespace Engine.Tweens;

/// <summary>
/// Several tweens on one time line. It stands still until played; each step reads its start value
/// when its turn comes, and one ease bends the whole.
/// </summary>
public sealed class Sequence(Component owner) : Tween(owner, null, 0)
{
    private readonly record struct Step(long At, Tween? Tween, Action? Call)
    {
        public bool IsOver { get; init; }
        public long End => Tween == null ? At : At + Tween.Length;
    }

    private readonly List<Step> steps = [];
    private int first;

    // Steps would begin and end late if these frames were skipped. They are in the order in which they begin.
    internal override long NextDue
    {
        get
        {
            long next = base.NextDue;
            for (int i = first; i < steps.Count; i++)
            {
                Step step = steps[i];
                if (step.IsOver)
                    continue;
                if (!IsLinear || step.Tween is PathTween { HasCalls: true })
                    return Start;
                if (step.Tween is not { HasBegun: true })
                    return Math.Min(next, Start + step.At);
                next = Math.Min(next, Start + step.End);
            }
            return next;
        }
    }

    /// <summary>Puts a tween made in the same call at a time of the sequence.</summary>
    public Sequence Insert(float at, Tween step)
    {
        step.TakeOver(this);
        return Add(new Step(Clocks.Micros(at), step, null));
    }

    /// <summary>Calls when everything inserted so far is over.</summary>
    public Sequence Append(Action call) => Add(new Step(Length, null, call));

    public Sequence Append(Tween step) => Insert(Seconds, step);

    public new Sequence Ease(Ease ease)
    {
        base.Ease(ease);
        return this;
    }

    public new Sequence Ended(Action call)
    {
        base.Ended(call);
        return this;
    }

    public void Play()
    {
        if (Running)
            return;
        first = 0;
        for (int i = 0; i < steps.Count; i++)
        {
            steps[i] = steps[i] with { IsOver = false };
            steps[i].Tween?.TakeOver(this);
        }
        Start = Owner.App.Clocks.Now(Clock);
        Run();
    }

    private protected override void Write(float progress)
    {
        long now = progress >= 1 ? Length : (long)Math.Round(progress * (double)Length);
        for (int i = first; i < steps.Count; i++)
        {
            Step step = steps[i];
            if (step.At > now)
                break;
            if (step.IsOver)
                continue;
            bool over = step.End <= now;
            if (step.Tween is { } tween)
            {
                tween.BeginOnce();
                tween.WriteAt(over ? 1 : (now - step.At) / (float)tween.Length);
            }
            if (!over)
                continue;
            if (step.Tween is not { } ended)
                Tweens.CallAfterValues(this, step.Call!);
            else if (ended.HasCalls)
                Tweens.CallAfterValues(ended, ended.CallEnded);
            steps[i] = step with { IsOver = true };
        }
        while (first < steps.Count && steps[first].IsOver)
            first++;
    }

    private Sequence Add(Step step)
    {
        int at = steps.Count;
        while (at > first && steps[at - 1].At > step.At)
            at--;
        steps.Insert(at, step);
        Length = Math.Max(Length, step.End);
        return this;
    }
}
