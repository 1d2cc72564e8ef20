using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine.Templates;

/// <summary>
/// What content may write into a member, in a template or a table. The content build fails when something breaks
/// the rule; the running game doesn't look.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public abstract class ContentRuleAttribute : Attribute
{
    private static readonly ConcurrentDictionary<Type, Func<Attribute, object, string?>> Rules = [];

    /// <summary>What is wrong with one value, or null. Lists are handed over value by value.</summary>
    protected abstract string? Problem(object value);

    /// <summary>Gives a rule to marks that know nothing of the engine.</summary>
    public static void AddRule<T>(Func<T, object, string?> problem) where T : Attribute =>
        Rules.TryAdd(typeof(T), (mark, value) => problem((T)mark, value));

    public static IEnumerable<string> Problems(ICustomAttributeProvider member, object? value)
    {
        foreach (Func<object, string?> rule in RulesOf(member))
        {
            IEnumerable values = value is IEnumerable list and not string ? list : new[] { value };
            foreach (object? one in values)
            {
                if (one != null && rule(one) is { } problem)
                    yield return problem;
            }
        }
    }

    private static IEnumerable<Func<object, string?>> RulesOf(ICustomAttributeProvider member)
    {
        foreach (Attribute mark in member.GetCustomAttributes(inherit: true).Cast<Attribute>())
        {
            if (mark is ContentRuleAttribute own)
                yield return own.Problem;
            foreach (var (type, problem) in Rules)
            {
                if (type.IsInstanceOfType(mark))
                    yield return value => problem(mark, value);
            }
        }
    }
}
