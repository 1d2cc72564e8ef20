namespace Shared.Rows;

/// <summary>A sound row, wherever it comes from.</summary>
public interface SoundInfoData
{
    SoundType SoundType { get; }
    bool BundleLoad { get; }
    int PlayCount { get; }
    int Index { get; }
    float Volume { get; }
    string Name { get; }
}
