namespace Engine.Contents;

/// <summary>A type that <see cref="Assets.Load{T}"/> can make from a file. Null stands for a broken file.</summary>
public interface IAsset<TSelf> where TSelf : class, IAsset<TSelf>
{
    static abstract TSelf? Read(AssetFile file);
}

/// <summary>What an asset is made of.</summary>
/// <param name="Name">The full name in its source.</param>
/// <param name="Path">How the program asks for it, without the file extension.</param>
public sealed record AssetFile(string Name, string Path, byte[] Bytes);
