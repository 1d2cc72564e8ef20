using System.Collections;
using System.Collections.Concurrent;
using System.Collections.Immutable;
using System.Reflection;

namespace Content.Checks.Code;

/// <summary>
/// Numbers of texts, sounds and effects that stand in the code. What a parameter or constant is marked with holds for
/// them as it does for a column of a table.
/// </summary>
internal static class CodeCheck
{
    private const BindingFlags ALL =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    // While content is checked again and again, the code stays as it is.
    private static readonly ConcurrentDictionary<Assembly, Constant[]> Known = [];

    public static List<ContentProblem> Run(params IEnumerable<Assembly> assemblies)
    {
        var problems = new List<ContentProblem>();
        foreach (Assembly assembly in assemblies)
        {
            using SourceLines lines = new(assembly);
            foreach (Constant it in Known.GetOrAdd(assembly, Find))
                problems.AddRange(ContentRuleAttribute.Problems(it.Parameter, it.Values).Select(problem => lines.Wrong(it.Method, it.Offset, problem)));
            foreach (FieldInfo field in assembly.GetTypes().SelectMany(type => type.GetFields(ALL))
                .Where(field => field.IsStatic && field.IsDefined(typeof(ContentMarkAttribute))))
                problems.AddRange(Check(field).Select(problem => lines.Wrong(field, problem)));
        }
        return [.. problems.Distinct()];
    }

    private static Constant[] Find(Assembly assembly)
    {
        List<Constant> found = [];
        foreach (MethodBase method in assembly.GetTypes().SelectMany(type => type.GetMethods(ALL).Concat<MethodBase>(type.GetConstructors(ALL))))
        {
            ConstantFlow.Follow(method, (offset, called, arguments) => found.AddRange(called.GetParameters()
                .Where((parameter, i) => !arguments[i].IsEmpty && parameter.IsDefined(typeof(ContentMarkAttribute)))
                .Select(parameter => new Constant(method, offset, parameter, arguments[parameter.Position]))));
        }
        return [.. found];
    }

    private static IEnumerable<string> Check(FieldInfo field) => field.GetValue(null) is var value && value is IDictionary map
        ? ContentRuleAttribute.Problems(field, map.Values)
        : ContentRuleAttribute.Problems(field, value);

    /// <summary>What a call may hand over for a marked parameter.</summary>
    private sealed record Constant(MethodBase Method, int Offset, ParameterInfo Parameter, ImmutableHashSet<int> Values);
}
