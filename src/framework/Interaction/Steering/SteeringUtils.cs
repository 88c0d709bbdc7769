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

    static void Set(ref Vector3 v, float angle, float length)
    {
        var (sin, cos) = MathF.SinCos(angle);
        (v.X, v.Z) = (cos * length, sin * length);
    }
}
