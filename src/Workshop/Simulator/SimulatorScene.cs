using Game.Simulation;

namespace Workshop.Simulator;

/// <summary>The board that the simulator plays on, with its screens above it.</summary>
public static class SimulatorScene
{
    /// <param name="settings">The folder that remembers the tasks; the usual one without it.</param>
    public static PuzzleSimulatorMainUI Open(App app, string? settings = null)
    {
        app.Fonts.Language = "kr";
        PuzzleSimulator simulator = PuzzleSimulator.Open(app);
        // The tasks of the last time are there at once, but wait for the button.
        simulator.StartsByItself = false;
        simulator.SettingsFolder = settings ?? simulator.SettingsFolder;
        LogLines.Follow(app);
        PuzzleSimulatorMainUI screens = WorkshopTemplates.Create("simulator", app.Root).Get<PuzzleSimulatorMainUI>()!;
        screens.LoadTask();
        screens.Initialize();
        screens.Open();
        return screens;
    }
}
