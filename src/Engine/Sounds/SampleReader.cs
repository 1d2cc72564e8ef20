using NVorbis;

namespace Engine.Sounds;

/// <summary>Samples that can be read in order from any place; all channels of a moment count as separate samples.</summary>
internal interface ISamples : IDisposable
{
    void Seek(long sample);

    /// <summary>0 at the end.</summary>
    int Read(Span<float> into);
}

/// <summary>Reads one playing sound in order, from the start again when it loops.</summary>
public sealed class SampleReader : IDisposable
{
    private readonly ISamples samples;
    private readonly bool loop;

    internal SampleReader(ISamples samples, long from, bool loop)
    {
        this.samples = samples;
        this.loop = loop;
        samples.Seek(from);
    }

    public int Read(Span<float> into)
    {
        int filled = 0;
        bool rewound = false;
        while (filled < into.Length)
        {
            int count = samples.Read(into[filled..]);
            filled += count;
            if (count > 0)
                rewound = false;
            else if (!loop || rewound)
                break;
            else
            {
                samples.Seek(0);
                rewound = true;
            }
        }
        return filled;
    }

    public void Dispose() => samples.Dispose();
}

/// <param name="samples">Decoded by whoever reads first: the card's thread has more time than a frame.</param>
internal sealed class KeptSamples(Lazy<short[]> samples) : ISamples
{
    private int next;

    public void Seek(long sample) => next = (int)Math.Clamp(sample, 0, int.MaxValue);

    public int Read(Span<float> into)
    {
        int count = Math.Clamp(samples.Value.Length - next, 0, into.Length);
        ReadOnlySpan<short> kept = samples.Value.AsSpan(next, count);
        for (int i = 0; i < count; i++)
            into[i] = kept[i] * (1f / short.MaxValue);
        next += count;
        return count;
    }

    public void Dispose() { }
}

internal sealed class DecodedSamples(VorbisReader reader, int channels) : ISamples
{
    public void Seek(long sample) =>
        reader.SamplePosition = Math.Clamp(sample / channels, 0, Math.Max(0, reader.TotalSamples - 1));

    public int Read(Span<float> into) => reader.ReadSamples(into[..(into.Length - into.Length % channels)]);
    public void Dispose() => reader.Dispose();
}
