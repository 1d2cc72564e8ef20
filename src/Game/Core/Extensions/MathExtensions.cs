namespace Game.Core.Extensions;

/// <summary>Percentages, chances and small vector shortcuts.</summary>
public static class MathExtensions
{
    private const float SHORTEST = 0.00001f;

    public static float ToSqrMag(this float from) => from * from;

    /// <summary>A rate from 0 to 1 as whole percent.</summary>
    public static int ToPercentage(this float from) => (int)MathF.Floor(from * 100);

    /// <summary>A rate from 0 to 1 as whole per mille.</summary>
    public static int ToPercentage2(this float from) => (int)MathF.Floor(from * 1000);

    public static float ToFloatPercentage(this float from) => from * 100;
    public static float ToPercentage01(this float from) => from * 0.01f;
    public static float ToPercentage01(this int from) => from * 0.01f;

    /// <summary>The first result with a chance of that many percent, else the second.</summary>
    public static T ToRandomCase<T>(this int from, T succ, T faile) => from.ToRandomProb() ? succ : faile;

    /// <summary>The first result with a chance of that many per mille, else the second.</summary>
    public static T ToRandomCase2<T>(this int from, T succ, T faile) => from.ToRandomProb2() ? succ : faile;

    public static bool ToRandomProb(this int from) => from != 0 && App.Current.Rng.Int(1, 101) <= from;
    public static bool ToRandomProb(this float from) => from.ToPercentage().ToRandomProb();
    public static bool ToRandomProb2(this int from) => from != 0 && App.Current.Rng.Int(1, 1001) <= from;
    public static bool ToRandomProb2(this float from) => from.ToPercentage2().ToRandomProb2();

    public static int ToRandomMul(this float from, float min, float max) =>
        from == 0 ? 0 : (int)MathF.Floor(App.Current.Rng.Float(min, max) * from);

    /// <summary>A place near this one, on the same height.</summary>
    public static Vector3 ToRandom(this Vector3 from, float range)
    {
        float x = App.Current.Rng.Float(from.X - range, from.X + range);
        return new Vector3(x, from.Y, App.Current.Rng.Float(from.Z - range, from.Z + range));
    }

    public static Vector3 AddLength(this Vector3 from, float size) => from.Direction() * (from.Length() + size);

    /// <summary>The nearest point on a line whose direction has length 1.</summary>
    public static Vector3 ProjectOnLine(this Vector3 from, Vector3 linePoint, Vector3 lineVec) =>
        linePoint + lineVec * Vector3.Dot(from - linePoint, lineVec);

    /// <summary>Degrees between two directions of length 1.</summary>
    public static float ToAngle(this Vector3 from, Vector3 to) =>
        float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(from, to), -1, 1)));

    public static Vector3 ToXZ(this Vector3 from) => new(from.X, 0, from.Z);
    public static Vector3 ToXY(this Vector3 from) => new(from.X, from.Y, 0);
    public static Vector2 ToXZVec2(this Vector3 from) => new(from.X, from.Z);
    public static Vector3 NormalizedXZ(this Vector3 from) => from.ToXZ().Direction();
    public static Vector3 ToRotationVector(this Quaternion rotation, Vector3 from) => Vector3.Transform(from, rotation);
    public static float Distance(this Vector3 from, Vector3 to) => Vector3.Distance(from, to);
    public static float Distance(this Vector2 from, Vector2 to) => Vector2.Distance(from, to);

    /// <summary>The vector turned with the node and set off from its place, without the node's scale.</summary>
    public static Vector2 ToTransformVector(this Node transform, Vector2 from)
    {
        Vector2 origin = transform.ToWorld(Vector2.Zero);
        Vector2 right = transform.ToWorld(Vector2.UnitX) - origin;
        float length = right.Length();
        if (length <= SHORTEST)
            return origin + from;
        right /= length;
        return origin + right * from.X + new Vector2(-right.Y, right.X) * from.Y;
    }

    /// <summary>A world place in the node's own measure.</summary>
    public static Vector2 MultiplyPosition(this Node? transform, Vector2 position) =>
        transform?.ToLocal(position) ?? position;

    /// <summary>The vector at length 1, or none when it is too short to point anywhere.</summary>
    internal static Vector3 Direction(this Vector3 from)
    {
        float length = from.Length();
        return length <= SHORTEST ? Vector3.Zero : from / length;
    }
}
