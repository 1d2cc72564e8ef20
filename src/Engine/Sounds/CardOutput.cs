/*
 * Opens the default playback device through SDL and gives each started sound a stream of its own,
 * bound to that device. The card then pulls: SDL calls OnSamplesWanted on its thread, which finds
 * the Voice through a handle and lets Feed copy samples from the reader into the stream. Voices
 * are steered from outside by volume, pause and disposal, while the reader and the chunk buffer
 * are used by the callback until the stream is destroyed.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Sounds;

/// <summary>Plays through the machine's sound card, which mixes and resamples.</summary>
public sealed unsafe class CardOutput : ISoundOutput
{
    /// <summary>Leaves room for several loud effects at once, which would be cut off otherwise.</summary>
    private const float HEADROOM = 0.7f;

    private readonly SDL_AudioDeviceID device;

    private CardOutput(SDL_AudioDeviceID device) => this.device = device;

    /// <summary>Null on a machine without a usable card.</summary>
    public static CardOutput? Open()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            return null;
        var device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        if (device != 0)
        {
            SDL_SetAudioDeviceGain(device, HEADROOM);
            return new CardOutput(device);
        }
        // Balances the init above, as SDL counts how often a subsystem was started. On success
        // Dispose does this instead.
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        return null;
    }

    public bool Paused
    {
        set
        {
            if (value)
                SDL_PauseAudioDevice(device);
            else
                SDL_ResumeAudioDevice(device);
        }
    }

    public IVoice? Start(SoundClip clip, float from, bool loop, float volume)
    {
        var format = new SDL_AudioSpec
        {
            format = SDL_AUDIO_F32, channels = clip.Channels, freq = clip.SampleRate,
        };
        // Both ends get the clip's own format; binding the stream lets SDL convert from it to what
        // the device plays.
        SDL_AudioStream* stream = SDL_CreateAudioStream(&format, &format);
        return stream == null ? null : new Voice(device, stream, clip.Open(from, loop)) { Volume = volume };
    }

    public void Dispose()
    {
        SDL_CloseAudioDevice(device);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    private sealed class Voice : IVoice
    {
        private const int CHUNK = 4096;

        private readonly SDL_AudioDeviceID device;
        private readonly SDL_AudioStream* stream;
        private readonly SampleReader reader;
        private readonly float[] chunk = new float[CHUNK];
        /// <summary>
        /// Native code holds no reference that the garbage collector sees. This handle keeps the
        /// voice alive and lets the static callback find it, until Dispose frees it.
        /// </summary>
        private readonly GCHandle self;
        private bool paused;
        private bool disposed;

        public Voice(SDL_AudioDeviceID device, SDL_AudioStream* stream, SampleReader reader)
        {
            this.device = device;
            this.stream = stream;
            this.reader = reader;
            self = GCHandle.Alloc(this);
            SDL_SetAudioStreamGetCallback(stream, &OnSamplesWanted, GCHandle.ToIntPtr(self));
            SDL_BindAudioStream(device, stream);
        }

        public float Volume
        {
            set
            {
                if (!disposed)
                    SDL_SetAudioStreamGain(stream, Math.Max(0, value));
            }
        }

        public bool Paused
        {
            set
            {
                // A repeated value is skipped, so the stream isn't bound or unbound twice.
                // Unbinding stops the pulling but keeps the samples already queued, so binding
                // again goes on from there.
                if (disposed || value == paused)
                    return;
                paused = value;
                if (value)
                    SDL_UnbindAudioStream(stream);
                else
                    SDL_BindAudioStream(device, stream);
            }
        }

        public void Dispose()
        {
            if (disposed)
                return;
            disposed = true;
            // Waits for a callback that is running, so nothing reads the clip afterwards.
            SDL_DestroyAudioStream(stream);
            // Must come after the stream is gone: a callback still running would look up a freed
            // handle.
            self.Free();
            reader.Dispose();
        }

        // On the card's thread: an exception here would end the program.
        [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
        private static void OnSamplesWanted(IntPtr self, SDL_AudioStream* stream, int wanted, int total)
        {
            try
            {
                ((Voice)GCHandle.FromIntPtr(self).Target!).Feed(wanted);
            }
            catch (Exception)
            {
                SDL_FlushAudioStream(stream);
            }
        }

        private void Feed(int bytes)
        {
            // Wanted bytes are met in whole chunks, and too much is fine because the stream queues
            // the rest. For 20000 bytes, a full chunk of 4096 floats gives 16384 and leaves 3616;
            // a second one ends the loop.
            while (bytes > 0)
            {
                int count = reader.Read(chunk);
                if (count == 0)
                {
                    // At the end of the sound, flushing releases the last samples that the stream
                    // holds back for resampling.
                    SDL_FlushAudioStream(stream);
                    return;
                }
                fixed (float* samples = chunk)
                    SDL_PutAudioStreamData(stream, (IntPtr)samples, count * sizeof(float));
                bytes -= count * sizeof(float);
            }
        }
    }
}
