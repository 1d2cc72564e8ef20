using System.Reflection;
using System.Reflection.Emit;
using Game.Player.Model;

namespace Tests.House;

/// <summary>What docs/house.md says of who knows whom.</summary>
public class RoomTests
{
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

    [Fact]
    public void GoodsChangeOnlyThroughTheirManager() => Assert.Equal([nameof(InventoryManager)], typeof(UserManager).Assembly.GetTypes()
        .Where(type => CompiledCode.MethodsOf(type).SelectMany(CompiledCode.Read).Any(step => step.Deed == OpCodes.Stfld
            && step.Member.DeclaringType == typeof(Goods) && step.Member.Name == nameof(Goods.mCount)))
        .Select(type => Outer(type).Name).Distinct());

    /// <summary>Else what a player buys could be granted without his town hearing of it.</summary>
    [Fact]
    public void OnlyToolsBeginForNobody() => Assert.All(typeof(WebManager).Assembly.GetTypes()
        .Where(type => CompiledCode.MethodsOf(type).SelectMany(CompiledCode.Read).Any(step => step.Member.Name == nameof(WebManager.PlayForNobody))),
        type => Assert.True(IsIn(type, "Game.Tools"), type.Name));

    private static bool IsIn(Type type, string room) => type.Namespace == room || type.Namespace?.StartsWith(room + ".", StringComparison.Ordinal) == true;

    private static Type Outer(Type type) => type.DeclaringType is { } outer ? Outer(outer) : type;

    private static IEnumerable<Type> Known(Type type) =>
    [
        .. CompiledCode.FieldsOf(type).Select(field => field.FieldType),
        .. CompiledCode.MethodsOf(type).SelectMany(CompiledCode.Read).SelectMany(step => Known(step.Member)),
    ];

    private static IEnumerable<Type> Known(MemberInfo member) => new[]
    {
        member as Type ?? member.DeclaringType, (member as MethodInfo)?.ReturnType, (member as FieldInfo)?.FieldType,
    }.OfType<Type>().Concat(member is MethodInfo { IsGenericMethod: true } generic ? generic.GetGenericArguments() : []);
}
