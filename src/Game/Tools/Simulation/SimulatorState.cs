/*
 * Phases of a simulator, a separate type from Game.Tools.SimulatorState despite equal members.
 */
namespace Game.Tools.Simulation;

public enum SimulatorState
{
    Idle,
    Running,
    Terminated,
}
