using System.Reflection;
using System.Reflection.Emit;
using Content.Checks.Code;

namespace Tests.House;

/// <summary>What compiled methods touch.</summary>
internal static class CompiledCode
{
    private const BindingFlags OWN = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    public static IEnumerable<FieldInfo> FieldsOf(Type type) => type.GetFields(OWN);

    public static IEnumerable<MethodBase> MethodsOf(Type type) => [.. type.GetMethods(OWN), .. type.GetConstructors(OWN)];

    /// <summary>Each type, method and field that a method names, and what it does with it.</summary>
    public static IEnumerable<(OpCode Deed, MemberInfo Member)> Read(MethodBase method)
    {
        Type[]? typeArguments = method.DeclaringType!.IsGenericType ? method.DeclaringType.GetGenericArguments() : null;
        Type[]? arguments = method.IsGenericMethod ? method.GetGenericArguments() : null;
        foreach (Instruction step in Instruction.Read(method.GetMethodBody()?.GetILAsByteArray() ?? []).Values)
        {
            if (step.Code.OperandType is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok
                && method.Module.ResolveMember(step.Number, typeArguments, arguments) is { } member)
                yield return (step.Code, member);
        }
    }
}
