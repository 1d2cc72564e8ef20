namespace Shared.Rows;

/// <summary>A visual effect, its sound and when it is made ready.</summary>
public struct EffectTable
{
    /// <summary>1: only an animation may start it, else only the code.</summary>
    public byte animEvent;

    /// <summary>Seconds until it goes back to its pool by itself; 0 for never.</summary>
    public float lifeTime;

    /// <summary>Made ready for the lobby.</summary>
    [Sparse] public short fe;

    /// <summary>Made ready for stages.</summary>
    public short be;

    /// <summary>1: from the downloaded content, else packaged with the game.</summary>
    public short bundle;
    public int index;

    /// <summary>How many are kept ready; 0 makes a new one each time.</summary>
    public int poolCount;

    /// <summary>Played with it.</summary>
    [RefersTo<SoundData>] public int fxSound;

    /// <summary>Its template.</summary>
    [TemplatePath("effects/prefabs")] public string fxResource;
}
