/*
 * Holds a colour as four floats and turns it into bytes, hex text or a Vector4 and back. Parse
 * relies on TryParse, which packs the digits into one number and hands its bytes to FromBytes;
 * ToString goes back through ToByte. Channels outside 0 to 1 are kept until ToByte clamps them.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;

namespace Engine.Drawing;

/// <summary>A colour with channels from 0 to 1. Written as text it is #rrggbb or #rrggbbaa.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1) : IParsable<Color>
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    /// <summary>
    /// White without opacity, so a Lerp towards White changes only the alpha.
    /// </summary>
    public static readonly Color Clear = new(1, 1, 1, 0);

    public static Color FromBytes(byte r, byte g, byte b, byte a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Color Lerp(Color a, Color b, float share) =>
        new(Vector4.Lerp(a.AsVector(), b.AsVector(), share));

    public static Color Parse(string text, IFormatProvider? provider = null) =>
        TryParse(text, provider, out Color color) ? color : throw new FormatException($"'{text}' is no colour; write #rrggbb");

    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? provider, out Color result)
    {
        // Stays the result when parsing fails.
        result = White;
        ReadOnlySpan<char> digits = text.AsSpan().Trim().TrimStart('#');
        if (digits.Length is not (6 or 8)
            || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint value))
        {
            return false;
        }
        // Six digits get full alpha: ff8000 becomes ff8000ff, so the shifts below suit both
        // lengths.
        if (digits.Length == 6)
            value = (value << 8) | 0xff;
        result = FromBytes((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
        return true;
    }

    public override string ToString() =>
        $"#{ToByte(R):x2}{ToByte(G):x2}{ToByte(B):x2}{(A >= 1 ? "" : ToByte(A).ToString("x2"))}";

    internal Vector4 AsVector() => new(R, G, B, A);
    /// <summary>
    /// 0.5 gives 127.5, rounded to 128; 1.2 gives 306, clamped to 255 before the cast.
    /// </summary>
    internal static byte ToByte(float channel) => (byte)Math.Clamp(MathF.Round(channel * 255), 0, 255);

    private Color(Vector4 channels) : this(channels.X, channels.Y, channels.Z, channels.W) { }
}
