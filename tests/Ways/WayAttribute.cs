using System.Reflection;

namespace Ways;

/// <summary>Marks a method that leads a player through the windows. It takes a <see cref="Walk"/> and shows up by itself.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class WayAttribute : Attribute
{
    /// <summary>All ways of the house, by name.</summary>
    public static SortedDictionary<string, Action<Walk>> All() => new(typeof(WayAttribute).Assembly.GetTypes()
        .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public))
        .Where(method => method.IsDefined(typeof(WayAttribute)))
        .ToDictionary(method => method.Name, method => method.CreateDelegate<Action<Walk>>()), StringComparer.OrdinalIgnoreCase);
}
