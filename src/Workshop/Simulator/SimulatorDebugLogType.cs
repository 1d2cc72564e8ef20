/*
 * Names kinds of log lines; CNT, kept last, is their number, 5.
 */
namespace Workshop.Simulator;

public enum SimulatorDebugLogType
{
    Log,
    Warning,
    Error,

    /// <summary>Warnings and errors.</summary>
    ALL_Warning,
    ALL,
    CNT,
}
