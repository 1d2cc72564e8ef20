/*
 * Three simulator phases, numbered 0 to 2; an unset field reads Idle.
 */
namespace Game.Tools;

public enum SimulatorState
{
    Idle,
    Running,
    Terminated,
}
