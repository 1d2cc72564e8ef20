using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Xml.Linq;

namespace Tests;

/// <summary>Counts, by type, all objects that can be reached from one, and what lies in their collections.</summary>
internal static class Census
{
    private const BindingFlags OWN_FIELDS =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly MethodInfo HasReferences =
        typeof(RuntimeHelpers).GetMethod(nameof(RuntimeHelpers.IsReferenceOrContainsReferences))!;

    private static readonly ConcurrentDictionary<Type, bool> Leading = [];
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> Fields = [];

    public static Dictionary<Type, int> From(object root)
    {
        Dictionary<Type, int> counts = [];
        HashSet<object> seen = new(ReferenceEqualityComparer.Instance);
        Stack<object> open = new([root]);
        while (open.TryPop(out object? thing))
        {
            Type type = thing.GetType();
            // A boxed copy of a structure is another one each time, and no object of its own.
            if (!type.IsValueType)
            {
                if (!seen.Add(thing))
                    continue;
                int size = thing is ICollection items and not Array ? 1 + items.Count : 1;
                counts[type] = counts.GetValueOrDefault(type) + size;
            }
            if (thing is not Array array)
            {
                foreach (FieldInfo field in Fields.GetOrAdd(type, FieldsOf))
                    Follow(field.GetValue(thing));
            }
            else if (Leads(type.GetElementType()!))
            {
                foreach (object? item in array)
                    Follow(item);
            }
        }
        return counts;

        void Follow(object? next)
        {
            if (next != null && Leads(next.GetType()))
                open.Push(next);
        }
    }

    private static FieldInfo[] FieldsOf(Type type)
    {
        List<FieldInfo> fields = [];
        for (Type? level = type; level != null; level = level.BaseType)
            fields.AddRange(level.GetFields(OWN_FIELDS).Where(field => Leads(field.FieldType)));
        return [.. fields];
    }

    /// <summary>Whether other objects of the app can be reached through it. What belongs to the runtime is shared by all.</summary>
    private static bool Leads(Type type) => Leading.GetOrAdd(type, static it =>
        it != typeof(string) && !it.IsPointer && !it.IsFunctionPointer && !it.IsByRefLike
        && !it.IsAssignableTo(typeof(MemberInfo)) && !it.IsAssignableTo(typeof(Assembly)) && !it.IsAssignableTo(typeof(Thread))
        // Every name of an element leads here, and from here to the names that other tests have read meanwhile.
        && it != typeof(XNamespace)
        && (!it.IsValueType || (bool)HasReferences.MakeGenericMethod(it).Invoke(null, null)!));
}
