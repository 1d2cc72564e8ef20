namespace Game.Shell.Bundles;

/// <summary>Where a bundle or video is to be had.</summary>
public enum AssetCacheType : byte
{
    /// <summary>On the content server only.</summary>
    CDN = 0,

    /// <summary>Packaged with the game.</summary>
    Built = 1,

    /// <summary>Downloaded and held on this machine.</summary>
    Caching = 2,
}
