/*
 * Three phases of a task; Idle is 0, hence the default.
 */
namespace Game.Tools;

public enum SimulateTaskState
{
    Idle,
    Running,
    Terminated,
}
