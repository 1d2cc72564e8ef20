/*
 * Within Game.Tools.Simulation this hides the enum of that name in Game.Tools.
 */
namespace Game.Tools.Simulation;

public enum SimulateTaskState
{
    Idle,
    Running,
    Terminated,
}
