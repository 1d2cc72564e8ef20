using System.Numerics;

namespace Engine.Widgets;

/// <summary>Lets something give way under a finger, so that the player sees that it was felt.</summary>
internal sealed class Cushion(TouchArea area)
{
    private const float SINK_TIME = 0.05f;

    /// <summary>A press that came too early only dents it. That fills up slowly, and a hop tells when the next press will be taken.</summary>
    private const float DENT = 0.94f;
    private const float DENT_TIME = 0.08f;
    private const float FILLED = 0.98f;
    private const float FILL_TIME = 1.4f;
    private const float HOP = 1.07f;
    private const float HOP_TIME = 0.11f;

    private Tween? moving;
    private Routine? yielding;

    public void Sink(float scale)
    {
        yielding?.Stop();
        MoveTo(scale, SINK_TIME);
    }

    /// <param name="at">Where the press was that nothing takes yet.</param>
    public void Yield(Vector2 at)
    {
        yielding?.Stop();
        yielding = area.Run(FillUp(at));
    }

    /// <summary>Ends whatever it is doing.</summary>
    public void Finish()
    {
        yielding?.Stop();
        moving?.Kill();
        area.Node.Squash = 1;
    }

    private IEnumerator<Wait> FillUp(Vector2 at)
    {
        yield return Wait.For(MoveTo(DENT, DENT_TIME));
        MoveTo(FILLED, FILL_TIME).Ease(Ease.OutSine);
        IEnumerator<Wait> rest = area.App.Input.Rest(area, at);
        while (rest.MoveNext())
            yield return rest.Current;
        // Something else may have come to lie there meanwhile.
        if (area.App.Input.IsOnTop(area, at))
            yield return Wait.For(MoveTo(HOP, HOP_TIME).Ease(Ease.OutSine));
        MoveTo(1, HOP_TIME);
    }

    private Tween MoveTo(float scale, float seconds)
    {
        moving?.Kill();
        float from = area.Node.Squash;
        return moving = area.Change(area.Node, share => area.Node.Squash = from + (scale - from) * share, seconds);
    }
}
