using System.Collections.Frozen;
using System.Reflection;

namespace Game.UI.Windows;

/// <summary>Finds the template of a window by its class. The classes themselves say which row is theirs.</summary>
public sealed class UIResource
{
    private static readonly FrozenDictionary<Type, int> mCreateDataList = typeof(UIResource).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(UIBaseWindow)) && type.IsDefined(typeof(WindowAttribute)))
        .ToFrozenDictionary(type => type, type => type.GetCustomAttribute<WindowAttribute>()!.Id);

    public iUIPrefab? GetPrefabData(Type type) =>
        mCreateDataList.TryGetValue(type, out int id) ? GameTableManager.GetPrefabData(id) : null;

    /// <summary>The window class of that name, if there is one.</summary>
    public static Type? GetResourceType(string name) => mCreateDataList.Keys.FirstOrDefault(type => type.Name == name);

    public Type? GetResourceType(int id) => mCreateDataList.FirstOrDefault(entry => entry.Value == id).Key;
}
