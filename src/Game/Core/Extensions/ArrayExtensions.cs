using System.Diagnostics.CodeAnalysis;

namespace Game.Core.Extensions;

/// <summary>Tests and look-ups that take a missing collection for an empty one.</summary>
public static class ArrayExtensions
{
    // Arrays and lists have forms of their own, because calls through an interface would show in the board's loops.
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this T[]? array) => array == null || array.Length == 0;
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this List<T>? list) => list == null || list.Count == 0;
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this IReadOnlyCollection<T>? items) =>
        items == null || items.Count == 0;

    public static bool IsAny<T>([NotNullWhen(true)] this T[]? array) => !array.IsNullOrEmpty();
    public static bool IsAny<T>([NotNullWhen(true)] this List<T>? list) => !list.IsNullOrEmpty();
    public static bool IsAny<T>([NotNullWhen(true)] this IReadOnlyCollection<T>? items) => !items.IsNullOrEmpty();

    public static bool IsInOfRange<T>([NotNullWhen(true)] this T[]? array, int index) =>
        array != null && (uint)index < (uint)array.Length;

    public static bool IsInOfRange<T>([NotNullWhen(true)] this List<T>? list, int index) =>
        list != null && (uint)index < (uint)list.Count;

    public static bool IsInOfRange<T>([NotNullWhen(true)] this IReadOnlyList<T>? list, int index) =>
        list != null && (uint)index < (uint)list.Count;

    /// <summary>Whether the array has at least so many elements.</summary>
    public static bool IsInOfCount<T>([NotNullWhen(true)] this T[]? array, int count) =>
        array != null && array.Length >= count;

    public static int GetIndexOf<T>(this T[]? array, T target) =>
        array == null || target is null ? -1 : Array.IndexOf(array, target);

    public static T? GetRandomItem<T>(this T[]? array) =>
        array.IsNullOrEmpty() ? default : array[App.Current.Rng.Int(array.Length)];

    public static string ToStringShowInner<T>(this T[]? array) =>
        array.IsNullOrEmpty() ? "It is null or empty" : $"{{{string.Join(',', array)}}}";
}
