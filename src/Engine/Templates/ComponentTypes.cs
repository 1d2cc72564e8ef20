/*
 * Turns a name from content into a component class by searching the loaded assemblies. Find and
 * All share a table per assembly, which Scan fills when that assembly is first met.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine.Templates;

/// <summary>
/// The component classes that content may name: those of the program itself, by their simple names.
/// Nothing else can be created from a name in a file.
/// </summary>
public static class ComponentTypes
{
    private static readonly ConcurrentDictionary<Assembly, Dictionary<string, Type>> Known = new();

    public static Type? Find(string name)
    {
        // The assemblies are listed anew each time, so one loaded later is found too. When two
        // have the same name, the first listed wins.
        foreach (Assembly assembly in AppDomain.CurrentDomain.GetAssemblies())
        {
            if (Known.GetOrAdd(assembly, Scan).TryGetValue(name, out Type? type))
                return type;
        }
        return null;
    }

    public static IEnumerable<Type> All => AppDomain.CurrentDomain.GetAssemblies()
        .SelectMany(assembly => Known.GetOrAdd(assembly, Scan).Values);

    private static Dictionary<string, Type> Scan(Assembly assembly)
    {
        Dictionary<string, Type> types = new(StringComparer.OrdinalIgnoreCase);
        AssemblyName engine = typeof(Component).Assembly.GetName();
        // Assemblies that don't reference the engine can't define components; they get an empty
        // table without their types being loaded.
        bool knowsEngine = assembly == typeof(Component).Assembly
            || (!assembly.IsDynamic && assembly.GetReferencedAssemblies().Any(other => other.Name == engine.Name));
        if (!knowsEngine)
            return types;
        foreach (Type type in assembly.GetTypes())
        {
            // What remains can be created without arguments.
            if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && !type.IsGenericType
                && type.GetConstructor(Type.EmptyTypes) != null)
                types.TryAdd(type.Name, type);
        }
        return types;
    }
}
