using System.Reflection;
using System.Reflection.Emit;
using Content.Checks.Code;

namespace Tests.House;

/// <summary>What docs/house.md says of who knows whom.</summary>
public class RoomTests
{
    private const BindingFlags OWN = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    [Theory]
    [InlineData("Game.Core", "Game", "Game.Core")]
    [InlineData("Game.Tables", "Game.UI Game.Player Game.Stage")]
    [InlineData("Game.Puzzle", "Game.UI.Windows Game.UI.Dialogs Game.Player Game.Net Game.Stage Game.Quests Game.Ads Game.Analytics")]
    public void KnowsNothingOf(string room, string others, string except = "-")
    {
        string[] strangers = [.. typeof(UserManager).Assembly.GetTypes().Where(type => IsIn(type, room))
            .SelectMany(type => Known(type).Where(known => others.Split(' ').Any(other => IsIn(known, other)) && !IsIn(known, except)).Select(known => $"{Outer(type)} -> {Outer(known)}"))
            .Distinct().Order()];
        Assert.True(strangers.Length == 0, string.Join('\n', strangers));
    }

    private static bool IsIn(Type type, string room) => type.Namespace == room || type.Namespace?.StartsWith(room + ".", StringComparison.Ordinal) == true;

    private static Type Outer(Type type) => type.DeclaringType is { } outer ? Outer(outer) : type;

    private static IEnumerable<Type> Known(Type type) =>
    [
        .. type.GetFields(OWN).Select(field => field.FieldType),
        .. type.GetMethods(OWN).Cast<MethodBase>().Concat(type.GetConstructors(OWN)).SelectMany(Used),
    ];

    private static IEnumerable<Type> Used(MethodBase method)
    {
        Type[]? typeArguments = method.DeclaringType!.IsGenericType ? method.DeclaringType.GetGenericArguments() : null;
        Type[]? arguments = method.IsGenericMethod ? method.GetGenericArguments() : null;
        foreach (Instruction step in Instruction.Read(method.GetMethodBody()?.GetILAsByteArray() ?? []).Values)
        {
            if (step.Code.OperandType is not (OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok))
                continue;
            MemberInfo? member = method.Module.ResolveMember(step.Number, typeArguments, arguments);
            foreach (Type? used in new[] { member as Type ?? member?.DeclaringType, (member as MethodInfo)?.ReturnType, (member as FieldInfo)?.FieldType })
            {
                if (used != null)
                    yield return used;
            }
            if (member is MethodInfo { IsGenericMethod: true } generic)
            {
                foreach (Type argument in generic.GetGenericArguments())
                    yield return argument;
            }
        }
    }
}
