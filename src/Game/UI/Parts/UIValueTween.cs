namespace Game.UI.Parts;

/// <summary>Takes something about its node from one value to another.</summary>
public abstract class UIValueTween<T> : Component
{
    public T from = default!;
    public T to = default!;
    public float duration = 1;

    private Tween? running;

    protected abstract T Value { get; set; }

    public void Play()
    {
        running?.Kill();
        if (duration <= 0)
            Value = to;
        else
            running = Change(Node, share => Value = Between(from, to, Math.Clamp(share, 0, 1)), duration);
    }

    public void SetStartToCurrentValue() => from = Value;
    public void SetEndToCurrentValue() => to = Value;
    public void SetCurrentValueToStart() => Value = from;
    public void SetCurrentValueToEnd() => Value = to;

    protected abstract T Between(T start, T end, float share);

    /// <summary>Starts at once from what is there; without a duration the end is there at once.</summary>
    protected static TTween Begin<TTween>(Node node, float duration, T value) where TTween : UIValueTween<T>, new()
    {
        TTween tween = node.Get<TTween>() ?? node.Add<TTween>();
        tween.SetStartToCurrentValue();
        (tween.to, tween.duration) = (value, duration);
        tween.Play();
        return tween;
    }
}
