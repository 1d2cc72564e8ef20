using Game.Tools;

namespace Scenes;

/// <summary>Plays the steps of a scene, in a window or without one.</summary>
public static class SceneRun
{
    /// <summary>All scenes of the house, by name.</summary>
    public static IReadOnlyList<VisualScene> All() => Kinds.All<VisualScene>(scene => scene.Name);

    /// <summary>Opens the scene and takes all steps at once. Throws at the first check that fails.</summary>
    public static void Play(VisualScene scene, App app)
    {
        scene.Open(app);
        Step(app);
        foreach (SceneStep step in scene.Steps())
        {
            step.Act?.Invoke();
            Step(app);
            if (step.Holds != null && !StepUntil(app, step.Holds, step.Patience))
                throw new InvalidOperationException($"The scene '{scene.Name}' failed: {step.Name}");
        }
    }

    /// <summary>Takes the steps slowly enough to be watched, and says what comes of them.</summary>
    public static IEnumerator<Wait> Watch(VisualScene scene, float pause, Action<string> say)
    {
        App app = App.Current;
        foreach (SceneStep step in scene.Steps())
        {
            yield return Wait.Seconds(pause, Clock.Ui);
            step.Act?.Invoke();
            double end = app.Now(Clock.Ui) + step.Patience;
            if (step.Holds != null)
                yield return Wait.Until(() => step.Holds() || app.Now(Clock.Ui) > end);
            say($"{(step.Holds?.Invoke() == false ? "FAILED" : "ok")}  {step.Name}");
        }
    }

    private static bool StepUntil(App app, Func<bool> holds, float seconds)
    {
        for (double end = app.Now(Clock.Ui) + seconds; !holds() && app.Now(Clock.Ui) < end;)
            Step(app);
        return holds();
    }

    private static void Step(App app)
    {
        if (app.Video.KeepsRealTime)
            Thread.Sleep((int)(App.STEP_MICROS / 1000));
        app.Step();
    }
}
