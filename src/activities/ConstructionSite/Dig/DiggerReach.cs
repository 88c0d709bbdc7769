namespace Mobbi.ConstructionSite;

/// <summary>Inverse kinematics for the digger's arm. Computes the pose that brings the bucket closest to a target.</summary>
static class DiggerReach
{
    /// <summary>Maximum rotation of the digger's body away from the truck, in degrees.</summary>
    const float MaxYawFromTruck = 25;

    /// <summary>Maximum rotation of the digger's body towards the truck, in degrees.</summary>
    const float MaxYawToTruck = 75;

    /// <summary>Distance to the target at which the digger's arm is fully folded, in units.</summary>
    const float FoldedDistance = 1.5f;

    /// <summary>Distance to the target at which the digger's arm is fully extended, in units.</summary>
    const float ExtendedDistance = 3;

    /// <summary>Maximum downward pitch of the digger's arm over solid ground, in degrees.</summary>
    const float MaxPitchOverGround = 20;

    /// <summary>
    /// Maximum downward pitch of the digger's arm over the truck, in degrees. Negative, because the arm must stay raised there.
    /// </summary>
    const float MaxPitchOverTruck = -38;

    /// <summary>Pose of the fully folded arm.</summary>
    static readonly DiggerPose folded = new(Yaw: 0, Pivot: 0, Arm1: -75, Arm2: 80, Claw: 100);

    /// <summary>Returns the pose that brings the digger's bucket closest to a target.</summary>
    /// <param name="holeEdgeX">X coordinate of the right edge of the hole, where solid ground begins.</param>
    /// <param name="target">Target position of the bucket, in world space.</param>
    public static DiggerPose GetPose(DiggerRig rig, Vector3 target, float holeEdgeX)
    {
        var direction = rig.Transform.Parent!.DirectionFromWorld(target - rig.Transform.Position);
        float yaw = float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Z));
        float pitch = GeometryClasses.SignedAngle(Angle.LookRotation(target - rig.armPivot.Position).ToEuler().X);
        float fold = 1 - Utils.Normalize(Vector3.Distance(rig.arm1.Position, target), FoldedDistance, ExtendedDistance);
        return new(
            Math.Clamp(yaw, -MaxYawToTruck, MaxYawFromTruck), MathF.Min(pitch, GetMaxPitch(rig, holeEdgeX)),
            fold * folded.Arm1, fold * folded.Arm2, fold * folded.Claw);
    }

    /// <summary>Returns the maximum downward pitch that keeps the bucket out of the truck and the ground, in degrees.</summary>
    static float GetMaxPitch(DiggerRig rig, float holeEdgeX)
    {
        bool isTurnedToTruck = GeometryClasses.SignedAngle(rig.Pose.Yaw) is > -90 and < -50;
        if (isTurnedToTruck) return MaxPitchOverTruck;
        bool isOverGround = rig.claw.Position.X > holeEdgeX;
        return isOverGround ? MaxPitchOverGround : float.PositiveInfinity;
    }
}
