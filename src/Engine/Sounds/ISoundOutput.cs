namespace Engine.Sounds;

/// <summary>What makes sounds audible. Without one, sounds still have their lengths and places.</summary>
public interface ISoundOutput : IDisposable
{
    /// <summary>Holds all sounds where they are.</summary>
    bool Paused { set; }

    /// <summary>Null when this sound can't be made audible.</summary>
    IVoice? Start(SoundClip clip, float from, bool loop, float volume);
}

/// <summary>One sound on its way to the speakers; disposing it silences it.</summary>
public interface IVoice : IDisposable
{
    float Volume { set; }
    bool Paused { set; }
}
