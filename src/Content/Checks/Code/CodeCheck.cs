using System.Collections;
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

    public static List<ContentProblem> Run(params IEnumerable<Assembly> assemblies)
    {
        var problems = new List<ContentProblem>();
        foreach (Assembly assembly in assemblies)
        {
            using SourceLines lines = new(assembly);
            foreach (Type type in assembly.GetTypes())
            {
                foreach (MethodBase method in type.GetMethods(ALL).Concat<MethodBase>(type.GetConstructors(ALL)))
                    ConstantFlow.Follow(method, (offset, called, arguments) => problems.AddRange(
                        Check(called, arguments).Select(problem => lines.Wrong(method, offset, problem))));
                foreach (FieldInfo field in type.GetFields(ALL).Where(field => field.IsStatic && field.IsDefined(typeof(ContentMarkAttribute))))
                    problems.AddRange(Check(field).Select(problem => lines.Wrong(field, problem)));
            }
        }
        return [.. problems.Distinct()];
    }

    private static IEnumerable<string> Check(MethodBase called, IReadOnlyList<ImmutableHashSet<int>> arguments)
    {
        ParameterInfo[] parameters = called.GetParameters();
        for (int i = 0; i < parameters.Length; i++)
        {
            if (arguments[i].IsEmpty || !parameters[i].IsDefined(typeof(ContentMarkAttribute)))
                continue;
            foreach (string problem in ContentRuleAttribute.Problems(parameters[i], arguments[i]))
                yield return problem;
        }
    }

    private static IEnumerable<string> Check(FieldInfo field) => field.GetValue(null) is var value && value is IDictionary map
        ? ContentRuleAttribute.Problems(field, map.Values)
        : ContentRuleAttribute.Problems(field, value);
}
