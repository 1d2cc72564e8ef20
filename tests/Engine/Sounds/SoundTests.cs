/*
 * Checks the timekeeping of SoundSource, what it tells its output, and the samples that a
 * SoundClip hands out. Timing tests step the app and read Playing and Position. Output tests put a
 * Recorder in place of app.Sound.Output and compare its log. Sample tests open readers on a clip
 * directly and compare their buffers, without any source.
 */
using System.Runtime.CompilerServices;

namespace Tests.Engine.Sounds;

/// <summary>Sounds keep their time, heard or not.</summary>
public sealed class SoundTests : AppTest
{
    private readonly SoundSource source;
    private readonly SoundClip clip;

    public SoundTests()
    {
        clip = app.Assets.Load<SoundClip>("sounds/ui/click.ogg")!;
        source = new Node("effect", app.Root).Add<SoundSource>();
        source.Clip = clip;
    }

    [Fact]
    public void AnEffectEndsAfterItsLengthEvenInAStandingGame()
    {
        app.TimeScale = 0;

        source.Play();
        // Sound time doesn't follow TimeScale: at 0 the effect still plays up to its length, ends
        // within two more steps, and its position stops exactly there.
        app.StepFor(clip.Length);
        Assert.True(source.Playing);
        app.Step(2);

        Assert.False(source.Playing);
        Assert.Equal(clip.Length, source.Position);
    }

    [Fact]
    public void PausedMusicGoesOnFromWhereItWas()
    {
        source.Loop = true;
        source.Play();
        app.Step(3);
        source.Pause();
        app.Step(100);
        // Three steps of 0.02 seconds; the hundred steps in the pause add nothing.
        Assert.Equal((false, 0.06f), (source.Playing, source.Position));

        source.Resume();
        app.Step(100);

        Assert.True(source.Playing);
        // Resuming adds 100 steps, or 2 seconds, and looping wraps the sum at the clip's length.
        Assert.Equal(2.06f % clip.Length, source.Position, tolerance: 0.001f);
    }

    [Fact]
    public void HidingSilencesAndSettingsReachTheOutput()
    {
        var output = new Recorder();
        app.Sound.Output = output;

        source.Volume = 0.5f;
        source.Play();
        // Set while playing, so it reaches the running voice; the 0.5 before Play went into the
        // start itself.
        source.Volume = 0.25f;
        source.Node.Active = false;

        Assert.Equal(["start 0.5", "volume 0.25", "end"], output.Log);
    }

    [Fact]
    public void TwoStartsInOneMomentAreHeardOnce()
    {
        var output = new Recorder();
        app.Sound.Output = output;
        SoundSource other = source.Node.Copy(app.Root).Get<SoundSource>()!;
        other.Clip = clip;

        source.Play();
        // The same clip starts in the same moment, so the output isn't asked a second time, yet
        // this source counts as playing.
        other.Play();
        Assert.True(other.Playing);
        // Two steps later it is another moment, and the next start is heard.
        app.Step(2);
        other.Play();

        Assert.Equal(["start 1", "start 1"], output.Log);
    }

    [Fact]
    public void ALoopReadsOnAcrossItsSeam()
    {
        using var once = clip.Open(0, loop: false);
        using var again = clip.Open(0, loop: true);
        // Has room for 1000 samples more than the clip should hold, so a read that falls short
        // marks its true end.
        float[] all = new float[(int)(clip.Length * clip.SampleRate * clip.Channels) + 1000];

        int length = once.Read(all);
        float[] twice = new float[length * 2];

        Assert.InRange(length, 1000, all.Length - 1);
        Assert.Equal(twice.Length, again.Read(twice));
        // The second round has to repeat the first sample by sample, with nothing inserted or lost
        // at the seam.
        Assert.Equal(all[..length], twice[length..]);
        // Silence would pass the comparison above too, so something must be loud.
        Assert.Contains(all, sample => Math.Abs(sample) > 0.1f);
    }

    [Fact]
    public void MusicThatIsDecodedWhilePlayingLoopsWithoutAGap()
    {
        SoundClip music = app.Assets.Load<SoundClip>("sounds/bgm/lobby.ogg")!;
        // Samples of all channels lie in one row, so a second takes the rate times the channels.
        int second = music.SampleRate * music.Channels;
        float[] beginning = new float[second], end = new float[second], across = new float[second * 2];
        using (SampleReader reader = music.Open(0, loop: false))
            reader.Read(beginning);
        // Asks for a second but starts half a second before the end; the buffer is cut to what
        // came.
        using (SampleReader reader = music.Open(music.Length - 0.5f, loop: false))
            Array.Resize(ref end, reader.Read(end));
        using (SampleReader reader = music.Open(music.Length - 0.5f, loop: true))
            Assert.Equal(across.Length, reader.Read(across));

        // The start is given in seconds and may land a few samples off, hence the margin of 4.
        Assert.InRange(end.Length, second / 2 - 4, second / 2 + 4);
        Assert.Equal(end, across[..end.Length]);
        // The beginning has to follow directly on the last sample of the end.
        Assert.Equal(beginning[..(second / 2)], across[end.Length..(end.Length + second / 2)]);
    }

    /// <summary>New content may take the place of the old while somebody still wants to play it.</summary>
    [Theory]
    [InlineData("sounds/ui/click")]
    [InlineData("sounds/bgm/lobby")]
    public void WhatWasClosedIsSilent(string name)
    {
        // Once Load has returned nothing here holds the bytes, so the collection may take them,
        // and ClosedSource answers null when asked for them again. Reading then gives 0 samples,
        // even in a loop.
        SoundClip gone = Load();
        GC.Collect();
        using SampleReader reader = gone.Open(0, loop: true);
        Assert.Equal(0, reader.Read(new float[100]));

        // Apart, so that nothing else holds the bytes.
        [MethodImpl(MethodImplOptions.NoInlining)]
        SoundClip Load() => SoundClip.Read(new AssetFile(name, name, app.Assets.Load<byte[]>(name)!, new ClosedSource()))!;
    }

    private sealed class ClosedSource : IAssetSource
    {
        public IReadOnlyList<string> Names => [];
        public byte[]? Read(string name) => null;
    }

    /// <summary>
    /// Is the output and its own voice at once, so starts, changes and ends land in one log in
    /// their order.
    /// </summary>
    private sealed class Recorder : ISoundOutput, IVoice
    {
        public List<string> Log { get; } = [];
        public float Volume { set => Log.Add($"volume {value}"); }
        public bool Paused { set => Log.Add(value ? "pause" : "resume"); }

        public IVoice Start(SoundClip clip, float from, bool loop, float volume)
        {
            Log.Add($"start {volume}");
            return this;
        }

        public void Dispose() => Log.Add("end");
    }
}
