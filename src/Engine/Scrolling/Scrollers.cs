/*
 * Advances the registered scroll views when the motion phase runs. Add and Remove edit one list;
 * Run copies it, moves each copied view by the same time step, then tells each one. While the list
 * holds a view, the interface clock is marked due.
 */
namespace Engine.Scrolling;

/// <summary>Moves the scroll views that are on their way: first all of them, then come their callbacks.</summary>
internal sealed class Scrollers
{
    private readonly App app = App.Current;
    private readonly List<ScrollView> moving = [];
    private readonly List<ScrollView> now = [];

    public Scrollers()
    {
        app.On(Phase.Motion, Run);
        app.OnNextDue(() =>
        {
            if (moving.Count > 0)
                app.SetDue(Clock.Ui);
        });
    }

    public void Add(ScrollView view)
    {
        if (!moving.Contains(view))
            moving.Add(view);
    }

    public void Remove(ScrollView view) => moving.Remove(view);

    private static void Tell(ScrollView view)
    {
        // One failing callback is logged, so the views after it are still told.
        try
        {
            view.TellAdvance();
        }
        catch (Exception error)
        {
            Log.Error($"What followed the movement of '{view.Node.Name}' failed", error);
        }
    }

    private void Run()
    {
        if (moving.Count == 0)
            return;
        // A copy, since callbacks may add or remove views, which would break a loop over the list
        // itself.
        now.AddRange(moving);
        float seconds = app.Delta(Clock.Ui);
        foreach (var view in now)
            view.Advance(seconds);
        foreach (var view in now)
            Tell(view);
        now.Clear();
    }
}
