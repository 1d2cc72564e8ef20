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
        foreach (string? failure in Take(scene, app))
        {
            if (failure != null)
                throw new InvalidOperationException($"The scene '{scene.Name}' failed: {failure}");
            Step(app);
        }
    }

    /// <summary>
    /// Takes the steps, slowly enough to be watched if there is a pause before each deed, and says what comes of them. It
    /// has to go on between frames and not inside of one: a hand that drags or types lets frames pass itself.
    /// </summary>
    /// <returns>Whenever a frame is to pass, null, or the name of the check that has just failed.</returns>
    public static IEnumerable<string?> Take(VisualScene scene, App app, float pause = 0, Action<string>? say = null)
    {
        foreach (SceneStep step in scene.Steps())
        {
            if (step.Act != null)
            {
                for (double start = app.Now(Clock.Ui); app.Now(Clock.Ui) < start + pause;)
                    yield return null;
                step.Act();
                yield return null;
            }
            for (double end = app.Now(Clock.Ui) + step.Patience; step.Holds?.Invoke() == false && app.Now(Clock.Ui) < end;)
                yield return null;
            bool isFailed = step.Holds?.Invoke() == false;
            say?.Invoke($"{(isFailed ? "FAILED" : "ok")}  {step.Name}");
            if (isFailed)
                yield return step.Name;
        }
    }

    private static void Step(App app)
    {
        if (app.Video.KeepsRealTime)
            Thread.Sleep((int)(App.STEP_MICROS / 1000));
        app.Step();
    }
}
