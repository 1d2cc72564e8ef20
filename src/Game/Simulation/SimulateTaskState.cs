/*
 * Where a task stands; GoOn continues only while it is Running.
 */
namespace Game.Simulation;

public enum SimulateTaskState
{
    Idle,
    Running,
    Terminated,
}
