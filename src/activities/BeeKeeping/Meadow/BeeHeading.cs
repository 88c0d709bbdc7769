namespace Mobbi.BeeKeeping;

/// <summary>Calculates the rotation of the flying bee. Keeps the bee in side view, and limits its pitch.</summary>
static class BeeHeading
{
    /// <summary>Maximum downward pitch of the bee, in degrees.</summary>
    const float MaxDive = 55;

    /// <summary>Maximum upward pitch of the bee, in degrees.</summary>
    const float MaxClimb = 70;

    /// <summary>Minimum horizontal distance to the target that is assumed for the rotation, in units. Keeps the bee in side view.</summary>
    const float MinSideways = 2;

    /// <summary>Offset of the bee's aim point from its target towards the camera, in units. Turns the bee slightly to the camera.</summary>
    const float CameraOffset = .1f;

    /// <summary>Downward tilt of the bee in level flight, in degrees.</summary>
    const float LevelFlightTilt = 10;

    /// <summary>Returns the rotation for a bee that flies towards a target.</summary>
    /// <param name="bee">Position of the bee.</param>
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
    /// Clamps the pitch of the bee. The pitch is given from 0 to 360 degrees: small angles point down, and angles just below 360 point up.
    /// </summary>
    static float LimitPitch(float pitch) => pitch switch
    {
        > 180 and < 360 - MaxClimb => 360 - MaxClimb,
        > MaxDive and < 180 => MaxDive,
        _ => pitch,
    };
}
