namespace Mobbi.Steering;

/// <summary>Vector operations in the ground plane, which is the xz plane.</summary>
public static class SteeringExtensions
{
    /// <summary>
    /// Returns the angle between the x axis and this vector in the ground plane, in radians. It is positive towards the z axis.
    /// </summary>
    public static float Angle(this Vector3 v) => MathF.Atan2(v.Z, v.X);

    /// <summary>
    /// Returns the vector perpendicular to this one in the ground plane: rotated by 90 degrees, from the x axis towards the z axis.
    /// </summary>
    public static Vector3 Perp(this Vector3 v) => new(-v.Z, 0, v.X);

    /// <summary>Returns the side of this vector on which another vector lies: the sign of their cross product, -1 or 1.</summary>
    public static int Sign(this Vector3 v, Vector3 other) => v.X * other.Z - v.Z * other.X < 0 ? -1 : 1;
}
