namespace Game.Core.Utilities;

/// <summary>What the game adds to <see cref="Math"/>: angles, planes and rays. The ground is x and z, y goes up.</summary>
public static class MathGeometry
{
    private const float SHORTEST_SIGHT = 0.1f;

    extension(Math)
    {
        public static float HalfPI2Deg => 90;

        /// <summary>Degrees around the upward axis.</summary>
        public static float HorizontalAngle(Vector3 direction) =>
            float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Z));

        public static float DirToTheta(Vector3 dir) => MathF.Atan2(-dir.X, -dir.Z);

        /// <summary>The same angle from 0 up to, not including, a full turn.</summary>
        public static float RadianIn2PI(float radian)
        {
            float rest = radian % MathF.Tau;
            return rest < 0 ? rest + MathF.Tau : rest;
        }

        /// <summary>Whether a direction lies within an eighth of a turn of the angle. Who stands close is always seen.</summary>
        public static bool SightAngle(Vector3 dir, float angle) => dir.Length() <= SHORTEST_SIGHT
            || Math.RadianIn2PI(Math.DirToTheta(dir.ToXY()) - angle + MathF.PI / 4) <= MathF.PI / 2;

        /// <summary>Whether a point lies between the planes that stand upright on both ends of a line.</summary>
        public static bool BetweenPlaneSide(Vector3 p1, Vector3 p2, Vector3 p3)
        {
            Vector3 way = (p2 - p1).Direction();
            return Vector3.Dot(way, p3 - p1) > 0 && Vector3.Dot(-way, p3 - p2) > 0;
        }

        /// <summary>Degrees from one direction to the other, as seen along the axis.</summary>
        public static float AngleAroundAxis(Vector3 dirA, Vector3 dirB, Vector3 axis)
        {
            float square = axis.LengthSquared();
            if (square > 0)
            {
                dirA -= axis * (Vector3.Dot(dirA, axis) / square);
                dirB -= axis * (Vector3.Dot(dirB, axis) / square);
            }
            float lengths = MathF.Sqrt(dirA.LengthSquared() * dirB.LengthSquared());
            float angle = lengths < 1e-15f ? 0 : (dirA / dirA.Length()).ToAngle(dirB / dirB.Length());
            return Vector3.Dot(axis, Vector3.Cross(dirA, dirB)) < 0 ? -angle : angle;
        }

        /// <summary>Where a ray meets a plane; its origin when it never does.</summary>
        public static Vector3 PlaneRayIntersection(Plane plane, Vector3 origin, Vector3 direction)
        {
            float towards = Vector3.Dot(plane.Normal, direction);
            return towards == 0 ? origin : origin - direction * (Plane.DotCoordinate(plane, origin) / towards);
        }

        /// <summary>Turns the z axis towards a point, with the head up.</summary>
        public static Quaternion LookRotation(Vector3 look, Vector3 eye)
        {
            Vector3 ahead = (look - eye).Direction();
            Vector3 right = Vector3.Cross(Vector3.UnitY, ahead).Direction();
            if (right == Vector3.Zero)
                return Quaternion.Identity;
            Vector3 up = Vector3.Cross(ahead, right);
            return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
                right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, ahead.X, ahead.Y, ahead.Z, 0, 0, 0, 0, 1));
        }
    }
}
