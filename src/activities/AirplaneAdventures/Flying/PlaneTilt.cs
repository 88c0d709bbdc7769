using MoveType = Mobbi.AirplaneAdventures.Airplane.MoveType;

namespace Mobbi.AirplaneAdventures;

/// <summary>Tilt of the plane's model. On the ground, the plane rests on its tail, and in the air it is level.</summary>
sealed class PlaneTilt(Airplane plane)
{
    static readonly Quaternion idleRotation = Angle.Euler(90, 0, 115);
    static readonly Quaternion levelRotation = Angle.Euler(90, 0, 91);

    /// <summary>Tilts the plane gradually towards its level pose. Called in each frame during flight.</summary>
    public void LevelOut() => TiltTowards(levelRotation, speed: 1);

    /// <summary>Tilts the plane gradually towards its pose for the ground, the take-off or the landing. Called in each frame.</summary>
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
