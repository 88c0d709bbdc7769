namespace Mobbi.FireRescue;

/// <summary>Calculates the rescue helicopter's attitude (pitch and yaw) for facing a point. The pitch is clamped.</summary>
static class FlightAttitude
{
    const float offsetRotationAmount = -17.5f;
    const float MinSideOffset = 2;
    const float MaxClimbPitch = -70;
    const float MaxDivePitch = 55;

    /// <summary>
    /// Returns the helicopter's rotation while flying towards a point. It never faces directly towards or away from the camera.
    /// </summary>
    /// <param name="divePitch">Extra downward pitch during a descent, in degrees.</param>
    public static Quaternion GetRotationToward(Vector3 point, Vector3 position, float divePitch)
    {
        bool isStraightAhead = MathF.Abs(point.X - position.X) < MinSideOffset;
        if (isStraightAhead) point.X += point.X >= 0 ? MinSideOffset : -MinSideOffset;
        var angles = GetAngles(point, position);
        return LimitPitch(angles with { X = angles.X + divePitch });
    }

    /// <summary>Returns the helicopter's rotation while it hovers at a mission and sprays water towards a point.</summary>
    public static Quaternion GetMissionRotation(Vector3 point, Vector3 position)
    {
        var angles = GetAngles(point, position);
        return LimitPitch(angles with { Y = angles.Y + offsetRotationAmount });
    }

    static Vector3 GetAngles(Vector3 point, Vector3 position) => Angle.LookRotation(point.Add(z: -.1f) - position).ToEuler();

    static Quaternion LimitPitch(Vector3 angles)
    {
        float pitch = GeometryClasses.SignedAngle(angles.X.Wrapped(360));
        return Angle.Euler(angles with { X = Math.Clamp(pitch, MaxClimbPitch, MaxDivePitch) });
    }
}
