using System.Collections;
using System.Reflection;
using Server;

namespace Tests.House;

/// <summary>Several games can run in one program. What one of them changes, no other must see.</summary>
public class SeparateGamesTests
{
    /// <summary>A town is there for all its players, and the system knows what it does.</summary>
    private static readonly string[] Skipped = ["Server", "System.Xml", "System.Net", "System.Reflection", "System.Threading"];

    [Fact]
    public void TwoGamesShareNothingThatCanChange()
    {
        HashSet<object> one = Reach(), other = Reach();
        Assert.Empty(one.Where(thing => other.Contains(thing) && CanChange(thing)).Select(thing => thing.GetType()));
        Assert.Contains(one, thing => thing is UserManager);
    }

    /// <summary>All that a game in its lobby holds.</summary>
    private static HashSet<object> Reach()
    {
        string folder = Directory.CreateTempSubdirectory("game-").FullName;
        using World world = new(new TownClock().Town);
        using Visit visit = new(world, folder, () => Visit.RememberWins(40));
        visit.GoToLobby();
        HashSet<object> known = new(ReferenceEqualityComparer.Instance);
        Queue<object> open = new([visit.App]);
        while (open.TryDequeue(out object? thing))
        {
            foreach (object? held in Held(thing))
            {
                // A value has no identity of its own, but what it holds does.
                if (held != null && IsFollowed(held.GetType()) && (held.GetType().IsValueType || known.Add(held)))
                    open.Enqueue(held);
            }
        }
        Directory.Delete(folder, recursive: true);
        return known;
    }

    private static IEnumerable<object?> Held(object thing) => thing is Array array
        ? IsFollowed(array.GetType().GetElementType()!) ? array.Cast<object?>() : []
        : FieldsOf(thing.GetType()).Where(field => IsFollowed(field.FieldType)).Select(field => field.GetValue(thing));

    private static bool CanChange(object thing) => thing switch
    {
        Array array => array.Length > 0,
        Delegate => false,
        ICollection => !thing.GetType().Name.Contains("ReadOnly"),
        _ => thing.GetType().Namespace?.StartsWith("System") != true && FieldsOf(thing.GetType()).Any(field => !field.IsInitOnly),
    };

    private static IEnumerable<FieldInfo> FieldsOf(Type? type)
    {
        for (; type != null; type = type.BaseType)
        {
            foreach (FieldInfo field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                yield return field;
        }
    }

    private static bool IsFollowed(Type type) =>
        !(type.IsPrimitive || type.IsEnum || type.IsPointer || type == typeof(string) || type == typeof(Type) || type.Namespace == "System.Numerics"
            || Skipped.Any(name => type.Namespace?.StartsWith(name) == true));
}
