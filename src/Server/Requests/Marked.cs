using System.Reflection;

namespace Server.Requests;

/// <summary>Marks a method that the world finds by itself.</summary>
[AttributeUsage(AttributeTargets.Method)]
public abstract class MarkAttribute : Attribute;

/// <summary>The methods that bear a mark. They are looked for once, since each search takes longer than many requests.</summary>
internal static class Marked
{
    private static readonly MethodInfo[] All =
    [
        // What the compiler makes of small functions lies in nested types.
        .. typeof(Marked).Assembly.GetTypes().Where(type => !type.IsNested)
            .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Where(method => method.IsDefined(typeof(MarkAttribute))),
    ];

    public static IEnumerable<MethodInfo> With<T>() where T : MarkAttribute => All.Where(method => method.IsDefined(typeof(T)));
}
