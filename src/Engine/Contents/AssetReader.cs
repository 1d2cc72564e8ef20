/*
 * Chooses by the type T how the bytes of a file become an asset: raw bytes, text, or the type's
 * own static Read. The choice is made when the static field is set up, so later loads of the same
 * T only call a delegate.
 */
using System.Reflection;
using System.Text;

namespace Engine.Contents;

/// <summary>How a T is made of a file; found once for each type.</summary>
internal static class AssetReader<T> where T : class
{
    /// <summary>Null when the type is none of those that can be loaded.</summary>
    public static readonly Func<AssetFile, T?>? Read = Find();

    private static Func<AssetFile, T?>? Find()
    {
        if (typeof(T) == typeof(byte[]))
            return file => (T)(object)file.Bytes;
        if (typeof(T) == typeof(string))
            return file => (T)(object)ReadText(file.Bytes);
        if (!typeof(T).GetInterfaces().Any(IsOwnAssetInterface))
            return null;
        // T lacks the constraint that ReadOwn needs, so the call is closed over T by reflection.
        return typeof(AssetReader<T>).GetMethod(nameof(ReadOwn), BindingFlags.NonPublic | BindingFlags.Static)!
            .MakeGenericMethod(typeof(T)).CreateDelegate<Func<AssetFile, T?>>();
    }

    /// <summary>
    /// The argument must be T itself: a subclass that merely inherits its base's interface would
    /// break ReadOwn's constraint.
    /// </summary>
    private static bool IsOwnAssetInterface(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(IAsset<>) && type.GenericTypeArguments[0] == typeof(T);

    private static TAsset? ReadOwn<TAsset>(AssetFile file) where TAsset : class, IAsset<TAsset> => TAsset.Read(file);

    private static string ReadText(byte[] bytes)
    {
        using var reader = new StreamReader(new MemoryStream(bytes), Encoding.UTF8, detectEncodingFromByteOrderMarks: true);
        return reader.ReadToEnd();
    }
}
