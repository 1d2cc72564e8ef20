using System.Reflection;
using System.Reflection.Emit;
using Content.Checks;
using Server;
using Server.Contents;
using Workshop;

namespace Tests.House;

/// <summary>What the comments on columns and settings say is so.</summary>
public class ColumnTests
{
    [Fact]
    public void WhatNothingReadsSaysSo()
    {
        HashSet<(Module, int)> read = [.. new[] { typeof(GameTables), typeof(World), typeof(UserManager), typeof(Workbench) }
            .SelectMany(one => one.Assembly.GetTypes()).SelectMany(CompiledCode.MethodsOf).SelectMany(CompiledCode.Read)
            .Where(step => step.Deed != OpCodes.Stfld).Select(step => step.Member).OfType<FieldInfo>().Select(IdOf)];
        string[] wrong = [.. Records.SelectMany(row => row.GetFields(BindingFlags.Public | BindingFlags.Instance))
            // Rows are found by it.
            .Where(field => field.Name != "index")
            .Where(field => read.Contains(IdOf(field)) == ColumnNotes.IsUnread(field))
            .Select(field => $"{field.DeclaringType!.Name}.{field.Name}").Distinct()];
        Assert.True(wrong.Length == 0, $"Either something reads it, or its comment says \"{ColumnNotes.UNREAD}\":\n{string.Join('\n', wrong)}");
    }

    [Theory]
    [InlineData("closeTime", null, "missing")]
    [InlineData("closeTime", "The close time.", "repeated")]
    [InlineData("closeTime", "Seconds until it goes.", null)]
    [InlineData("price", null, null)]
    public void WhatANameDoesntSayIsExplained(string column, string? note, string? fault) =>
        Assert.Equal(fault != null, ColumnNotes.FindFault(column, note)?.Contains(fault ?? "", StringComparison.Ordinal) ?? false);

    private static IEnumerable<Type> Records =>
    [
        .. TableFiles.BuiltIn.Concat(TableFiles.Bundle).Select(file => file.Row),
        .. typeof(World).Assembly.GetTypes().Where(type => type.IsAssignableTo(typeof(IWorldRow)) && !type.IsInterface),
        typeof(SystemConfiguration), typeof(ContentsConfiguration),
    ];

    private static (Module, int) IdOf(FieldInfo field) => (field.Module, field.MetadataToken);
}
