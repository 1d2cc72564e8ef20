/*
 * Turns the text keys of one animated member into code that writes that member at a given time.
 * Read parses the keys and picks the subclass by the member's type: curves for float and Vector2,
 * a list of values for the rest. Locate finds the object and member below a root, the pair that
 * Bind takes to make a writer. Writers from one track share its curves or values, but each
 * ValueTrack writer remembers by itself which key it wrote last.
 */
using System.Collections.Concurrent;
using System.Numerics;
using System.Reflection;

namespace Engine.Animation;

/// <summary>One member of one node or component, written over the time of a clip.</summary>
internal abstract class Track(string path, string member)
{
    /// <summary>
    /// Keeps null too, so a type without a fitting Lerp is searched for once and not at each Read.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, MethodInfo?> Blenders = new();

    public string Path => path;
    public string MemberName => member;

    /// <summary>Makes the writer for one animated copy; null when its tree lacks the place.</summary>
    public abstract Action<float>? Bind(object target, Member member);

    /// <summary>The node or the component on it that has the member.</summary>
    public (object Target, Member Member)? Locate(Node root)
    {
        if (root.Find(path) is not { } node)
            return null;
        // The node's own member wins over one of the same name on a component; among components
        // the first match wins.
        if (Member.Find(typeof(Node), member) is { } own)
            return (node, own);
        foreach (Component component in node.Components)
        {
            if (Member.Find(component.GetType(), member) is { } found)
                return (component, found);
        }
        return null;
    }

    public static Track Read(string path, string field, Type type, string keys)
    {
        (float Time, string Value)[] points = [.. keys.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(ReadKey)];
        // ValueTrack starts at the last key, so an empty list would give it the index -1.
        if (points.Length == 0)
            throw new FormatException("there are no keys");
        if (type == typeof(float))
            return new NumberTrack(path, field, CurveOf(points, Values.Number));
        if (type == typeof(Vector2))
            return new VectorTrack(path, field, CurveOf(points, value => Vector(value).X), CurveOf(points, value => Vector(value).Y));
        object?[] values = [.. points.Select(point => Values.Parse(type, point.Value))];
        float[] times = [.. points.Select(point => point.Time)];
        MethodInfo? blend = Blenders.GetOrAdd(type, static type =>
            type.GetMethod("Lerp", BindingFlags.Public | BindingFlags.Static, [type, type, typeof(float)]));
        return new ValueTrack(path, field, times, values, blend);
    }

    private static (float Time, string Value) ReadKey(string key)
    {
        int colon = key.IndexOf(':');
        // "0.5:12" gives the time 0.5 and the value "12"; a bare "12" lies at time 0. Only the
        // first colon splits, so a value may contain more of them.
        return colon < 0 ? (0, key) : (Values.Number(key[..colon]), key[(colon + 1)..]);
    }

    private static Curve CurveOf((float Time, string Value)[] points, Func<string, float> read) =>
        new([.. points.Select(point => (point.Time, read(point.Value)))]);

    private static Vector2 Vector(string text) => (Vector2)Values.Parse(typeof(Vector2), text)!;

    /// <summary>Writes without boxing where the member is a property.</summary>
    private protected static Action<T> Writer<T>(object target, Member member) =>
        member.Info is PropertyInfo { SetMethod: { } set }
            ? set.CreateDelegate<Action<T>>(target)
            : value => member.Set(target, value);
}

internal sealed class NumberTrack(string path, string field, Curve curve) : Track(path, field)
{
    public override Action<float> Bind(object target, Member member)
    {
        Action<float> write = Writer<float>(target, member);
        return time => write(curve.At(time));
    }
}

internal sealed class VectorTrack(string path, string field, Curve x, Curve y) : Track(path, field)
{
    public override Action<float> Bind(object target, Member member)
    {
        Action<Vector2> write = Writer<Vector2>(target, member);
        return time => write(new Vector2(x.At(time), y.At(time)));
    }
}

/// <summary>Values of any other type: blended where their type can, else changed at their times.</summary>
internal sealed class ValueTrack(string path, string field, float[] times, object?[] values, MethodInfo? blend)
    : Track(path, field)
{
    public override Action<float> Bind(object target, Member member)
    {
        // The key last written unblended, or -1 when there is none or a blend came after it.
        int shown = -1;
        return time =>
        {
            int at = times.Length - 1;
            // Ends at the last key not later than the time, or at the first key when the time lies
            // before all. The times have to ascend.
            while (at > 0 && time < times[at])
                at--;
            if (blend != null && at < times.Length - 1 && time > times[at])
            {
                // With keys at 1 and 3, time 2 gives (2 - 1) / (3 - 1) = 0.5. The next key is
                // later than the time here, so the divisor is above 0.
                float part = (time - times[at]) / (times[at + 1] - times[at]);
                member.Set(target, blend.Invoke(null, [values[at], values[at + 1], part]));
                shown = -1;
            }
            else if (shown != at || !Equals(member.Get(target), values[at]))
            {
                // Reached at a new key, or when something else has changed the member since.
                member.Set(target, values[at]);
                shown = at;
            }
        };
    }
}
