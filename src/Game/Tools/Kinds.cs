namespace Game.Tools;

/// <summary>Finds classes that need no list of their own: each shows up by being of a kind.</summary>
public static class Kinds
{
    /// <summary>One of every class of the kind that lies in the kind's own assembly, in the order of their names.</summary>
    public static List<T> All<T>(Func<T, string> name) =>
    [
        .. typeof(T).Assembly.GetTypes()
            .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(T)))
            .Select(type => (T)Activator.CreateInstance(type)!)
            .OrderBy(name, StringComparer.Ordinal),
    ];
}
