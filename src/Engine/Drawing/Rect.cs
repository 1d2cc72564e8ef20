/*
 * A rectangle is kept as one corner and a size; its edges, middle and far corner are worked out
 * anew at each call. Methods that combine or place rectangles work on the least and greatest
 * corners and turn these back into a size through Between. The value can't change, so each of them
 * returns a new one. Nothing stops a size from being negative.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;

namespace Engine.Drawing;

/// <summary>A rectangle with its corner of least coordinates, as text "x,y,width,height". With y going up, that is bottom left.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height) : IParsable<Rect>
{
    public float Left => X;
    public float Right => X + Width;
    public float Bottom => Y;
    public float Top => Y + Height;
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);
    public Vector2 Min => new(X, Y);
    public Vector2 Max => new(X + Width, Y + Height);
    /// <summary>
    /// Negative sizes count too, so Join passes over such a rectangle.
    /// </summary>
    public bool IsEmpty => Width <= 0 || Height <= 0;

    public static Rect Around(Vector2 center, Vector2 size) =>
        new(center.X - size.X / 2, center.Y - size.Y / 2, size.X, size.Y);

    public static Rect Between(Vector2 min, Vector2 max) => new(min.X, min.Y, max.X - min.X, max.Y - min.Y);

    /// <summary>
    /// All four edges belong to it, so a point on a shared edge lies in both neighbours.
    /// </summary>
    public bool Contains(Vector2 point) => point.X >= X && point.Y >= Y && point.X <= Right && point.Y <= Top;

    /// <summary>What both have in common; empty when they lie apart.</summary>
    public Rect Cut(Rect other)
    {
        Vector2 min = Vector2.Max(Min, other.Min);
        // Holding the far corner at min or beyond keeps sizes from going negative: 0 to 10 and 20
        // to 30 give min 20 and max 20, so width 0.
        return Between(min, Vector2.Max(min, Vector2.Min(Max, other.Max)));
    }

    /// <summary>The smallest rectangle around both. An empty one counts for nothing.</summary>
    public Rect Join(Rect other) => IsEmpty ? other : other.IsEmpty ? this
        : Between(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    public Rect Moved(Vector2 by) => this with { X = X + by.X, Y = Y + by.Y };

    /// <summary>The rectangle around this one after a placement, which may turn it.</summary>
    public Rect Through(in Matrix3x2 placement)
    {
        // Any corner may end up outermost after a turn, so all four are placed: 0,0,4,2 after a
        // quarter turn to the left becomes -2,0,2,4.
        Vector2 a = Vector2.Transform(Min, placement);
        Vector2 b = Vector2.Transform(new Vector2(Right, Y), placement);
        Vector2 c = Vector2.Transform(Max, placement);
        Vector2 d = Vector2.Transform(new Vector2(X, Top), placement);
        return Between(Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
    }

    /// <summary>
    /// Null text ends in a FormatException as well, since TryParse takes it for empty.
    /// </summary>
    public static Rect Parse(string text, IFormatProvider? provider = null) =>
        TryParse(text, provider, out Rect rect) ? rect : throw new FormatException($"'{text}' is no x,y,width,height");

    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? provider, out Rect result)
    {
        result = default;
        string[] parts = (text ?? "").Split(',');
        Span<float> numbers = stackalloc float[4];
        if (parts.Length != 4)
            return false;
        for (int i = 0; i < 4; i++)
        {
            // The provider is ignored: a culture with decimal commas would clash with the
            // separator. Spaces around a number are accepted.
            if (!float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i]))
                return false;
        }
        result = new Rect(numbers[0], numbers[1], numbers[2], numbers[3]);
        return true;
    }
}
