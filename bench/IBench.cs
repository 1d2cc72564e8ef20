namespace Bench;

/// <summary>Measures one subject. Every class of this kind is found by itself.</summary>
public interface IBench
{
    string Name { get; }

    /// <summary>Writes its figures, as ratios wherever another machine would give others.</summary>
    void Run(TextWriter output);
}
