/*
 * Gives content access to component members by name through reflection. Of scans a type once and
 * keeps the table for all callers; Find picks one member from it, and Get and Set then work on any
 * owner of that type. A Member wraps either a field or a property's accessors, and each access
 * branches on which it is.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine.Templates;

/// <summary>A public field or property of a component as content sees it, looked up by name once.</summary>
public sealed class Member
{
    private static readonly ConcurrentDictionary<Type, Dictionary<string, Member>> Known = new();

    /// <summary>
    /// Null for a property; Get and Set choose their way by this.
    /// </summary>
    private readonly FieldInfo? field;
    private readonly MethodInvoker? getter;
    private readonly MethodInvoker? setter;

    private Member(MemberInfo info)
    {
        Info = info;
        // The authored name replaces the member's own as the key, so content can't use the
        // original name for this member.
        Name = info.GetCustomAttribute<AuthoredAttribute>()?.Name ?? info.Name;
        if (info is FieldInfo field)
        {
            this.field = field;
            Type = field.FieldType;
            CanWrite = !field.IsInitOnly;
        }
        else
        {
            var property = (PropertyInfo)info;
            Type = property.PropertyType;
            getter = property.GetMethod is { } get ? MethodInvoker.Create(get) : null;
            // A setter that isn't public counts as none: a property with "get; private set;" has
            // CanWrite false, and Scan drops it unless it holds a signal.
            setter = property.SetMethod is { IsPublic: true } set ? MethodInvoker.Create(set) : null;
            CanWrite = setter != null;
        }
    }

    public string Name { get; }
    public Type Type { get; }
    public MemberInfo Info { get; }
    public bool CanWrite { get; }
    public bool IsRequired => Info.IsDefined(typeof(RequiredAttribute));

    public static IReadOnlyDictionary<string, Member> Of(Type type) => Known.GetOrAdd(type, Scan);

    public static Member? Find(Type type, string name) => Of(type).GetValueOrDefault(name);

    /// <summary>
    /// A property without a getter gives null, the same as one whose value is null.
    /// </summary>
    public object? Get(object owner) => field != null ? field.GetValue(owner) : getter?.Invoke(owner);

    /// <summary>
    /// Needs CanWrite for a property, because a signal may be listed without a setter and would
    /// fail here.
    /// </summary>
    public void Set(object owner, object? value)
    {
        if (field != null)
            field.SetValue(owner, value);
        else
            setter!.Invoke(owner, value);
    }

    /// <summary>A setter that fails is logged; the other members of its component still get their values.</summary>
    internal void TrySet(Component owner, object? value)
    {
        try
        {
            Set(owner, value);
        }
        catch (Exception error)
        {
            Log.Error($"{Name} of {owner.GetType().Name} on '{owner.Node.Name}' can't be set", error);
        }
    }

    private static Dictionary<string, Member> Scan(Type type)
    {
        // The casing of templates is free ("text" sets Text), but an exact name wins over a similar one.
        Dictionary<string, Member> members = new(StringComparer.OrdinalIgnoreCase);
        // Of what Component itself declares, just Enabled is open to content. Indexers are left
        // out because they can't be read or set without an index.
        IEnumerable<MemberInfo> all = type.GetMembers(BindingFlags.Instance | BindingFlags.Public)
            .Where(info => info is FieldInfo or PropertyInfo)
            .Where(info => info.DeclaringType != typeof(Component) || info.Name == nameof(Component.Enabled))
            .Where(info => !info.IsDefined(typeof(NotAuthoredAttribute)))
            .Where(info => info is not PropertyInfo property || property.GetIndexParameters().Length == 0);
        foreach (MemberInfo info in all)
        {
            Member member = new(info);
            // A signal is kept even when it can't be replaced, since handlers are added to the
            // signal object that it already holds.
            if (member.CanWrite || Handlers.IsSignal(member.Type))
                members.TryAdd(member.Name, member);
        }
        return members;
    }
}
