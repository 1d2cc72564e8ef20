using System.Collections;
using System.Reflection;

namespace Engine.Templates;

/// <summary>
/// What content may write into a member, in a template or a table. The content build fails when something breaks
/// the rule; the running game doesn't look.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public abstract class ContentRuleAttribute : Attribute
{
    /// <summary>What is wrong with one value, or null. Lists are handed over value by value.</summary>
    protected abstract string? Problem(object value);

    public static IEnumerable<string> Problems(MemberInfo member, object? value)
    {
        foreach (ContentRuleAttribute rule in member.GetCustomAttributes<ContentRuleAttribute>())
        {
            IEnumerable values = value is IEnumerable list and not string ? list : new[] { value };
            foreach (object? one in values)
            {
                if (one != null && rule.Problem(one) is { } problem)
                    yield return problem;
            }
        }
    }
}
