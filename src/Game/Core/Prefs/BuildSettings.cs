using System.Reflection;

namespace Game.Core.Prefs;

/// <summary>Values that a build may set with <c>-p:Name=value</c>; the project file holds their defaults.</summary>
internal static class BuildSettings
{
    private static readonly Dictionary<string, string> Values = typeof(BuildSettings).Assembly
        .GetCustomAttributes<AssemblyMetadataAttribute>().ToDictionary(it => it.Key, it => it.Value ?? "");

    public static string Get(string name) => Values[name];
}
