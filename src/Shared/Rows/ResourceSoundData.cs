namespace Shared.Rows;

/// <summary>A sound that works before anything is downloaded.</summary>
public struct ResourceSoundData : SoundInfoData
{
    public SoundType soundType;

    /// <summary>1: from the downloaded content, else packaged with the game.</summary>
    public byte bundleLoad;

    /// <summary>How often the clip may sound at the same time.</summary>
    public byte playCount;
    public int index;

    /// <summary>From 0 to 1; the player's own setting comes on top.</summary>
    public float volume;
    public string name;

    readonly SoundType SoundInfoData.SoundType => soundType;
    readonly bool SoundInfoData.BundleLoad => bundleLoad == 1;
    readonly int SoundInfoData.PlayCount => playCount;
    readonly int SoundInfoData.Index => index;
    readonly float SoundInfoData.Volume => volume;
    readonly string SoundInfoData.Name => name;
}
