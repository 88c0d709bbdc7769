namespace Mobbi.BeeKeeping;

/// <summary>Determines the rotation of the flying bee. It is always seen from the side, and its pitch is limited.</summary>
static class BeeHeading
{
    /// <summary>Maximum downward pitch of the bee, in degrees.</summary>
    const float MaxDive = 55;

    /// <summary>Maximum upward pitch of the bee, in degrees.</summary>
    const float MaxClimb = 70;

    /// <summary>
    /// Minimum horizontal distance to the target that the calculation assumes, in units. Keeps the bee from facing the camera.
    /// </summary>
    const float MinSideways = 2;

    /// <summary>
    /// Distance between the bee's target and the aim point in front of it, in units. Turns the bee slightly towards the camera.
    /// </summary>
    const float CameraOffset = .1f;

    /// <summary>Downward tilt of the bee on a level flight, in degrees.</summary>
    const float LevelFlightTilt = 10;

    /// <summary>Returns the rotation of a bee that flies towards a target.</summary>
    public static Quaternion GetRotation(Vector3 bee, Vector3 target)
    {
        var direction = target.Add(z: -CameraOffset) - bee;
        bool isTooSteep = MathF.Abs(direction.X) < MinSideways;
        if (isTooSteep) direction.X += target.X >= 0 ? MinSideways : -MinSideways;
        var angles = Angle.LookRotation(direction).ToEuler().Add(x: LevelFlightTilt);
        angles.X = LimitPitch(angles.X.Wrapped(360));
        return Angle.Euler(angles);
    }

    /// <summary>
    /// Limits the pitch of the bee. The pitch is given from 0 to 360 degrees: small angles point down, and angles just below 360 point up.
    /// </summary>
    static float LimitPitch(float pitch) => pitch switch
    {
        > 180 and < 360 - MaxClimb => 360 - MaxClimb,
        > MaxDive and < 180 => MaxDive,
        _ => pitch,
    };
}
