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
    public short bundle;
    public int index;
    public int poolCount;
    [RefersTo<SoundData>] public int fxSound;
    [TemplatePath("effects/prefabs")] public string fxResource;
}
