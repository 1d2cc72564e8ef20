/*
 * Where the task queue stands; OnFrame makes moves only while Running.
 */
namespace Game.Simulation;

public enum SimulatorState
{
    Idle,
    Running,
    Terminated,
}
