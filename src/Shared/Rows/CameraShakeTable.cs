namespace Shared.Rows;

/// <summary>A shake of the board's view.</summary>
public sealed class CameraShakeTable
{
    public int index;

    /// <summary>1 lets it die away.</summary>
    [Sparse] public byte fadeOut = 1;

    /// <summary>How often it goes to and fro.</summary>
    public int vibrato = 65;

    /// <summary>Seconds.</summary>
    public float duration = 0.35f;

    /// <summary>Largest offset in design units.</summary>
    public float strength = 14;

    /// <summary>Spread of the directions in degrees.</summary>
    [Sparse] public float randomness = 140;
}
