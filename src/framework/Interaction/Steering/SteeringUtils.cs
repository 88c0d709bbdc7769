namespace Mobbi.Steering;

/// <summary>Changes ways on the ground and leaves their height alone.</summary>
public static class SteeringUtils
{
    /// <param name="a">Radians.</param>
    public static void SetVectorAngle(ref Vector3 v, float a) => Set(ref v, a, v.Length());

    /// <summary>Height counts when its length is measured.</summary>
    public static void TruncateVector(ref Vector3 v, float maxMagnitude)
    {
        if (v.Length() > maxMagnitude) SetVectorMagnitude(ref v, maxMagnitude);
    }

    public static void SetVectorMagnitude(ref Vector3 v, float l) => Set(ref v, v.Angle(), l);

    /// <summary>
    /// Where somebody sees what it flees from: a little beside its own spot if it is there. No way leads away from that, and two who were
    /// put there would stand in each other for ever.
    /// </summary>
    internal static Vector3 Threat(Vector3 place, Vector3 own) =>
        (place - own).With(y: 0).Length() > Numbers.Epsilon ? place : place + .1f * Chance.OnSphere();

    static void Set(ref Vector3 v, float angle, float length)
    {
        var (sin, cos) = MathF.SinCos(angle);
        (v.X, v.Z) = (cos * length, sin * length);
    }
}
