namespace Engine.Contents;

/// <summary>A type that <see cref="Assets.Load{T}"/> can make from a file. Null stands for a broken file.</summary>
public interface IAsset<TSelf> where TSelf : class, IAsset<TSelf>
{
    static abstract TSelf? Read(AssetFile file);
}
