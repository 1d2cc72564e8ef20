/*
 * Bends a linear progress by a fixed formula or along a Curve. The kind selects the formula in At,
 * and only Along sets a curve with it. A default value is Linear, as that kind comes first.
 */
namespace Engine.Tweens;

/// <summary>How a progress from 0 to 1 is bent.</summary>
public readonly record struct Ease
{
    /// <summary>
    /// Curve must stay last: Parse takes only the kinds below it, as a name alone brings no points
    /// and At would find no curve.
    /// </summary>
    private enum Kind : byte { Linear, InQuad, InOutQuad, InCubic, OutSine, OutExpo, Curve }

    private readonly Kind kind;
    private readonly Curve? curve;

    private Ease(Kind kind, Curve? curve = null)
    {
        this.kind = kind;
        this.curve = curve;
    }

    public static Ease Linear => new(Kind.Linear);
    public static Ease InQuad => new(Kind.InQuad);
    public static Ease InOutQuad => new(Kind.InOutQuad);
    public static Ease InCubic => new(Kind.InCubic);
    public static Ease OutSine => new(Kind.OutSine);
    public static Ease OutExpo => new(Kind.OutExpo);

    public static Ease Along(Curve curve) => new(Kind.Curve, curve);

    /// <summary>A name as templates write it ("OutSine"), or a curve ("0:0 0.6:1.1 1:1").</summary>
    public static Ease Parse(string text)
    {
        if (text.Contains(':'))
            return Along(Curve.Parse(text));
        return Enum.TryParse(text, ignoreCase: true, out Kind kind) && kind < Kind.Curve
            ? new Ease(kind)
            : throw new FormatException($"there is no ease '{text}'");
    }

    /// <summary>
    /// The formulas lead from 0 to 1, but a curve may pass 1 on its way. OutExpo needs its own end,
    /// as the power alone stops at 1 - 1/1024.
    /// </summary>
    public float At(float t) => kind switch
    {
        Kind.InQuad => t * t,
        Kind.InOutQuad => t < 0.5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t),
        Kind.InCubic => t * t * t,
        Kind.OutSine => MathF.Sin(t * MathF.PI / 2),
        Kind.OutExpo => t >= 1 ? 1 : 1 - MathF.Pow(2, -10 * t),
        Kind.Curve => curve!.At(t),
        _ => t,
    };
}
