using System.Collections.Frozen;
using System.Reflection;

namespace Game.UI;

/// <summary>Marks a static method as the way that a shortcut takes. It knows what its page needs first.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class OpensAttribute(Shortcuts shortcut) : MarkAttribute
{
    /// <summary>All ways that there are.</summary>
    internal static readonly FrozenDictionary<Shortcuts, Action> Ways = Marked.With<OpensAttribute>()
        .SelectMany(method => method.GetCustomAttributes<OpensAttribute>(), (method, mark) => (mark.Shortcut, Open: method.CreateDelegate<Action>()))
        .ToFrozenDictionary(way => way.Shortcut, way => way.Open);

    public Shortcuts Shortcut => shortcut;
}
