namespace Mobbi.Steering;

/// <summary>
/// Helper methods that change the angle or the length of vectors in the ground plane, which is the xz plane. The y component stays the
/// same.
/// </summary>
public static class SteeringUtils
{
    /// <summary>Rotates a vector in the ground plane to the given angle in radians, and keeps its length.</summary>
    public static void SetVectorAngle(ref Vector3 vector, float angle) => SetPolar(ref vector, angle, vector.Length());

    /// <summary>Clamps the length of a vector to a maximum.</summary>
    public static void TruncateVector(ref Vector3 vector, float maxMagnitude)
    {
        if (vector.Length() > maxMagnitude) SetVectorMagnitude(ref vector, maxMagnitude);
    }

    public static void SetVectorMagnitude(ref Vector3 vector, float length) => SetPolar(ref vector, vector.Angle(), length);

    /// <summary>
    /// Returns the position of the threat from which an agent flees. If the agent is exactly at this position, returns a random point
    /// nearby, so that there is a direction in which to flee.
    /// </summary>
    internal static Vector3 GetThreatPosition(Vector3 threat, Vector3 agent)
    {
        float distance = (threat - agent).With(y: 0).Length();
        return distance > Numbers.Epsilon ? threat : threat + .1f * GameRandom.PointOnSphere();
    }

    static void SetPolar(ref Vector3 vector, float angle, float length)
    {
        var (sin, cos) = MathF.SinCos(angle);
        vector.X = cos * length;
        vector.Z = sin * length;
    }
}
