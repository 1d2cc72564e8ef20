/*
 * Checks how the sound manager shares out its channels, swaps and mutes music, and fades it or
 * holds it back. A small sound table made in the constructor replaces the game's own, while the
 * clips come from the content sources. Time passes only when a test steps the app, so positions
 * and volumes can be checked after a known number of steps.
 */
using Content;

namespace Tests.Game.Sounds;

public sealed class SoundManagerTests : AppTest
{
    private const int CLICK = 1;
    private const int MUSIC = 2;
    private const int MELODY = 3;
    private const int STORM = 4;

    public SoundManagerTests()
    {
        app.Assets.UseNothingPackaged();
        app.Assets.Mount(new AssetFolder(ContentPlaces.Find().Sources));
        // playCount limits how many of a sound may play at once. It is 2 for the click, so the
        // tests can reach the limit, and 9 for the others, so it stays out of the way.
        GameTableManager.Instance.mTableMap[typeof(SoundData)] = new Dictionary<int, SoundData>
        {
            [CLICK] = new() { soundType = SoundType.UI, name = "click.ogg", playCount = 2, volume = 0.5f },
            [MUSIC] = new() { soundType = SoundType.BGM, name = "lobby.ogg", playCount = 9, volume = 0.5f },
            [STORM] = new() { soundType = SoundType.BGM, name = "story_storm.ogg", playCount = 9, volume = 0.5f },
            [MELODY] = new() { soundType = SoundType.Play, name = "star_1.ogg", playCount = 9, volume = 1 },
        };
    }

    private static SoundManager Sounds => SoundManager.Instance;

    [Fact]
    public void ASoundPlaysAgainOnceAnEarlierOneHasEndedAlsoInAPause()
    {
        // With the time scale at 0 game time stands still, yet sounds must still end and free
        // their channels.
        app.TimeScale = 0;
        AudioInfo first = Sounds.PlaySound(CLICK)!;
        Assert.NotNull(Sounds.PlaySound(CLICK));
        Assert.Null(Sounds.PlaySound(CLICK));

        Assert.True(app.StepUntil(() => !first.Node.Active, seconds: 5));

        Assert.Same(first, Sounds.PlaySound(CLICK));
    }

    [Fact]
    public void StoppingASoundThatHasJustEndedCountsOnce()
    {
        // Stopping a sound twice after it has ended must lower the count of playing clicks once at
        // most. If it fell further, the third click after the loop would be allowed instead of
        // refused.
        for (int i = 0; i < 5; i++)
        {
            AudioInfo? sound = Sounds.PlaySound(CLICK);
            Assert.True(app.StepUntil(() => !sound!.mAudio.Playing, seconds: 5));
            Sounds.StopSound(sound);
            Sounds.StopSound(sound);
        }
        Assert.NotNull(Sounds.PlaySound(CLICK));
        Assert.NotNull(Sounds.PlaySound(CLICK));
        Assert.Null(Sounds.PlaySound(CLICK));
    }

    [Theory]
    [InlineData(false, "lobby")]
    [InlineData(true, "story_storm")]
    public void AfterAPlaceItsMusicEndsUnlessItWasWantedElsewhere(bool isWanted, string heard)
    {
        AudioInfo music = Sounds.PlaySound(MUSIC)!;
        // The node stays inactive until mMusic is set, so the component already knows its music
        // when it becomes active.
        Node place = new("place", app.Root) { Active = false };
        place.Add<UIPlaceMusic>().mMusic = STORM;
        place.Active = true;
        Assert.Equal("story_storm", Path.GetFileNameWithoutExtension(music.GetAudioClip()!.Name));

        // Asking for the storm from elsewhere makes it outlast the place. Without that, leaving
        // the place brings the lobby music back.
        if (isWanted)
            Sounds.PlaySound(STORM);
        place.Active = false;
        Assert.Equal(heard, Path.GetFileNameWithoutExtension(music.GetAudioClip()!.Name));
    }

    [Fact]
    public void MutedMusicGoesOnWhereItBegan()
    {
        Sounds.Initialize();
        Sounds.SetBGMMute(true);
        AudioInfo music = Sounds.PlaySound(MUSIC)!;
        app.Step(10);
        Assert.Equal((false, 0f), (music.mAudio.Playing, music.mAudio.Position));

        Sounds.SetBGMMute(false);
        app.Step(10);
        // Ten steps make 0.2 seconds, so the music started from 0 when the mute ended and didn't
        // run on in silence. Asking for the same music again must not restart it.
        Assert.Equal(0.2f, music.mAudio.Position, 2);
        Assert.Same(music, Sounds.PlaySound(MUSIC));
        Assert.Equal(0.2f, music.mAudio.Position, 2);
    }

    [Fact]
    public void MusicStoppedWhileMutedStaysAway()
    {
        Sounds.Initialize();
        AudioInfo music = Sounds.PlaySound(MUSIC)!;
        Sounds.SetBGMMute(true);
        // The stop comes while nothing can be heard, so it has to be remembered: lifting the mute
        // must not bring the music back.
        Sounds.StopBgmSound();
        Sounds.SetBGMMute(false);

        Assert.False(music.mAudio.Playing);
    }

    [Fact]
    public void ALaterFadeTakesOverFromTheLevelReached()
    {
        AudioInfo music = Sounds.PlaySound(MUSIC)!;
        Sounds.SetBGMVolume(0);
        app.Step(8);
        // The fade is interrupted about half way. The next one must start from this level, so a
        // single step may raise it by 0.1 at most, with no jump to 0 or 1.
        float reached = music.GetVolume();
        Sounds.SetBGMVolume(1);
        app.Step();

        Assert.InRange(reached, 0.4f, 0.6f);
        Assert.InRange(music.GetVolume(), reached, reached + 0.1f);
        app.Step(20);
        Assert.Equal(1, music.GetVolume());
    }

    [Fact]
    public void MusicStepsBackForAMelodyAlsoInAPause()
    {
        app.TimeScale = 0;
        SoundSource music = Sounds.PlaySound(MUSIC)!.mAudio;
        Sounds.PlaySound(CLICK);
        app.Step(20);
        // The click leaves the music at its full level; the melody is what holds it back.
        Assert.Equal(1, music.Restraint);

        SoundSource melody = Sounds.PlaySound(MELODY)!.mAudio;
        app.Step(20);
        Assert.InRange(music.Restraint, 0.1f, 0.5f);

        Assert.True(app.StepUntil(() => !melody.Playing, seconds: 10));
        app.Step(5);
        Assert.Equal(1, music.Restraint);

        Sounds.PlaySound(MELODY);
        app.Step(20);
        // The melody is cut off part way this time, and the music must recover just as it does
        // after a natural end.
        Sounds.StopSound(MELODY);
        app.Step(50);
        Assert.Equal(1, music.Restraint);
    }

    [Fact]
    public void StoppingAnEndedSoundLeavesTheOneThatPlaysInItsPlace()
    {
        AudioInfo channel = Sounds.PlaySound(MELODY)!;
        Assert.True(app.StepUntil(() => !channel.Node.Active, seconds: 10));
        Assert.Same(channel, Sounds.PlaySound(CLICK));

        // The melody's old channel now plays the click. Stopping by the melody's index must not
        // silence it.
        Sounds.StopSound(MELODY);
        Assert.True(channel.mAudio.Playing);
    }
}
