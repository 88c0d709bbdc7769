namespace Mobbi.Steering;

/// <summary>
/// Helper methods that change the angle or length of vectors in the ground plane (the xz plane). The y component stays the same.
/// </summary>
public static class SteeringUtils
{
    /// <summary>Sets the angle of a vector in the ground plane, in radians, and keeps its length.</summary>
    public static void SetVectorAngle(ref Vector3 vector, float angle) => SetPolar(ref vector, angle, vector.Length());

    /// <summary>Clamps the length of a vector to a maximum.</summary>
    public static void TruncateVector(ref Vector3 vector, float maxMagnitude)
    {
        if (vector.Length() > maxMagnitude) SetVectorMagnitude(ref vector, maxMagnitude);
    }

    public static void SetVectorMagnitude(ref Vector3 vector, float length) => SetPolar(ref vector, vector.Angle(), length);

    /// <summary>
    /// Returns the position that an agent flees from. If the agent is exactly there, returns a random point nearby instead, so that the
    /// agent has a direction to flee in.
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
