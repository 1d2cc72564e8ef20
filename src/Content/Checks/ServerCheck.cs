using System.Reflection;
using Server;
using Server.Contents;

namespace Content.Checks;

/// <summary>The tables that only the server reads, held against its rows.</summary>
internal static class ServerCheck
{
    public static IEnumerable<ContentProblem> Run(IReadOnlyCollection<ContentItem> items) => typeof(World).Assembly.GetTypes()
        .Where(type => type.IsAssignableTo(typeof(IWorldRow)) && !type.IsInterface)
        .SelectMany(type => items.Where(item => item.Name == NameOf(type)).SelectMany(item => TableCheck.Check(new TableText(item), type)));

    private static string NameOf(Type row) =>
        $"{ServerFiles.FOLDER}/{row.GetProperty(nameof(IWorldRow.File), BindingFlags.Public | BindingFlags.Static)!.GetValue(null)}";
}
