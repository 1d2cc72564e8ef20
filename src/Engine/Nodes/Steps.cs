/*
 * Finds by reflection which hooks a component class overrides and caches the answer per type as
 * flags, by which Stepper sorts its entries.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine.Nodes;

/// <summary>Which per-frame hooks a component class really has, so that the others cost nothing.</summary>
[Flags]
internal enum Steps
{
    None = 0,
    Start = 1,
    Fixed = 2,
    Frame = 4,
    Late = 8,
}

internal static class StepsOf
{
    private static readonly ConcurrentDictionary<Type, Steps> Known = new();

    public static Steps Class(Type type) => Known.GetOrAdd(type, static type =>
        Has(type, "OnStart", Steps.Start) | Has(type, "OnFixedStep", Steps.Fixed)
        | Has(type, "OnFrame", Steps.Frame) | Has(type, "OnLateFrame", Steps.Late));

    /// <summary>
    /// A hook still declared by Component is not overridden. Renaming one there without its string
    /// here makes GetMethod return null and this throw.
    /// </summary>
    private static Steps Has(Type type, string hook, Steps step) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic)!.DeclaringType == typeof(Component)
            ? Steps.None
            : step;
}
