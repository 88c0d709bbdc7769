using MoveType = Mobbi.AirplaneAdventures.Airplane.MoveType;

namespace Mobbi.AirplaneAdventures;

/// <summary>Tilt of the plane's model: level in the air, and resting on its tail on the ground.</summary>
sealed class PlaneTilt(Airplane plane)
{
    static readonly Quaternion idleRotation = Angle.Euler(90, 0, 115);
    static readonly Quaternion levelRotation = Angle.Euler(90, 0, 91);

    /// <summary>Gradually levels the plane. Must be called once per frame during flight.</summary>
    public void LevelOut() => TiltTowards(levelRotation, speed: 1);

    /// <summary>
    /// Gradually tilts the plane to its pose for parking, take-off or landing. Must be called once per frame while the plane is not in
    /// flight.
    /// </summary>
    public void UpdateRestingTilt()
    {
        var pose = plane.planeState is MoveType.TakingOff or MoveType.Boosting ? levelRotation : idleRotation;
        float speed = plane.planeState == MoveType.Boosting ? 3 : 1;
        TiltTowards(pose, speed);
    }

    void TiltTowards(Quaternion pose, float speed)
    {
        var pivot = plane.groupRotationPivot;
        pivot.LocalRotation = Blend.Lerp(pivot.LocalRotation, pose, speed * Time.Delta);
    }
}
