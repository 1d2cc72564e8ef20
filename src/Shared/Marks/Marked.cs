using System.Collections.Concurrent;
using System.Reflection;

namespace Shared.Marks;

/// <summary>Marks a static method that its program finds by itself, so that nobody keeps a list of them.</summary>
[AttributeUsage(AttributeTargets.Method)]
public abstract class MarkAttribute : Attribute;

/// <summary>The methods that bear a mark. They are looked for once, since each search takes longer than many requests.</summary>
public static class Marked
{
    private static readonly ConcurrentDictionary<Assembly, MethodInfo[]> Found = [];

    /// <summary>Those with one kind of mark, in the program that the mark belongs to.</summary>
    public static IEnumerable<MethodInfo> With<T>() where T : MarkAttribute =>
        Found.GetOrAdd(typeof(T).Assembly, Search).Where(method => method.IsDefined(typeof(T)));

    private static MethodInfo[] Search(Assembly program) =>
    [
        // What the compiler makes of small functions lies in nested types.
        .. program.GetTypes().Where(type => !type.IsNested)
            .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Where(method => method.IsDefined(typeof(MarkAttribute))),
    ];
}
