namespace Mobbi.Steering;

/// <summary>Ways on the ground, seen from above.</summary>
public static class SteeringExtensions
{
    /// <summary>Radians from x toward z.</summary>
    public static float Angle(this Vector3 v) => MathF.Atan2(v.Z, v.X);

    /// <summary>A quarter turn on.</summary>
    public static Vector3 Perp(this Vector3 v) => new(-v.Z, 0, v.X);

    /// <summary>On which side of this way another one lies: -1 or 1.</summary>
    public static int Sign(this Vector3 v, Vector3 o) => v.X * o.Z - v.Z * o.X < 0 ? -1 : 1;
}
