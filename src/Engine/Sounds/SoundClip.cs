using NVorbis;

namespace Engine.Sounds;

/// <summary>A recorded sound. Short ones are decoded once and kept; long ones are decoded while they play.</summary>
public sealed class SoundClip : IAsset<SoundClip>
{
    private const float LONGEST_KEPT = 15;

    /// <summary>Samples that are decoded at once.</summary>
    private const int PART = 4096;

    private readonly AssetFile file;
    private readonly Lazy<short[]> samples;

    public string Name { get; }

    /// <summary>Seconds.</summary>
    public float Length { get; }
    public int Channels { get; }
    public int SampleRate { get; }

    /// <summary>When it was last heard from its beginning.</summary>
    internal double StartedAt { get; set; } = double.NegativeInfinity;

    private SoundClip(AssetFile file)
    {
        this.file = file;
        using VorbisReader reader = OpenFile();
        Name = file.Name;
        Length = (float)reader.TotalTime.TotalSeconds;
        Channels = reader.Channels;
        SampleRate = reader.SampleRate;
        samples = new Lazy<short[]>(Decode);
    }

    /// <summary>Null when the bytes hold no sound that can be read.</summary>
    public static SoundClip? Read(AssetFile file)
    {
        try
        {
            return new SoundClip(file);
        }
        catch (Exception error) when (error is InvalidDataException or ArgumentException or EndOfStreamException)
        {
            return null;
        }
    }

    /// <summary>Decodes a short clip aside, so that it sounds at once when it is needed.</summary>
    public void Prepare()
    {
        if (Length <= LONGEST_KEPT && !samples.IsValueCreated)
            Task.Run(() => samples.Value);
    }

    /// <summary>The samples from a place on, for whatever makes them audible.</summary>
    public SampleReader Open(float from, bool loop) =>
        Length <= LONGEST_KEPT || IsGone
            ? new SampleReader(new KeptSamples(samples), ToSample(from), loop)
            : new SampleReader(new DecodedSamples(OpenFile(), Channels), ToSample(from), loop);

    /// <summary>Whether its source was closed, as when new content takes the place of the old. It is silent then.</summary>
    private bool IsGone => file.Bytes.Length == 0;

    private long ToSample(float seconds) => (long)(seconds * SampleRate) * Channels;

    private VorbisReader OpenFile() => new(new MemoryStream(file.Bytes, writable: false));

    /// <summary>As fine as on a disc, and half of what the decoder gives: a stage keeps more than a hundred clips.</summary>
    private short[] Decode()
    {
        if (IsGone)
            return [];
        using var reader = OpenFile();
        short[] samples = new short[reader.TotalSamples * Channels];
        float[] part = new float[PART - PART % Channels];
        int filled = 0;
        while (filled < samples.Length && reader.ReadSamples(part) is var count and > 0)
        {
            count = Math.Min(count, samples.Length - filled);
            for (int i = 0; i < count; i++)
                samples[filled + i] = (short)MathF.Round(Math.Clamp(part[i], -1, 1) * short.MaxValue);
            filled += count;
        }
        return samples;
    }
}
