namespace Mobbi.Steering;

/// <summary>Vector operations in the ground plane (the xz plane).</summary>
public static class SteeringExtensions
{
    /// <summary>Returns the angle of this vector in the ground plane, in radians, from the x axis towards the z axis.</summary>
    public static float Angle(this Vector3 v) => MathF.Atan2(v.Z, v.X);

    /// <summary>
    /// Returns the perpendicular of this vector in the ground plane: the vector rotated by 90 degrees, from the x axis towards the z axis.
    /// </summary>
    public static Vector3 Perp(this Vector3 v) => new(-v.Z, 0, v.X);

    /// <summary>
    /// Returns which side of this vector another vector is on, in the ground plane: the sign of their 2D cross product, as -1 or 1.
    /// </summary>
    public static int Sign(this Vector3 v, Vector3 other) => v.X * other.Z - v.Z * other.X < 0 ? -1 : 1;
}
