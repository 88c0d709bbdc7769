namespace Mobbi.ConstructionSite;

/// <summary>
/// Pose of the digger: the yaw of its body, and the pitch of each joint of its arm, in degrees. Larger values lower the arm.
/// </summary>
public readonly record struct DiggerPose(float Yaw, float Pivot, float Arm1, float Arm2, float Claw)
{
    public static readonly DiggerPose Digging = new(Yaw: 0, Pivot: 0, Arm1: -67.112f, Arm2: 77.119f, Claw: 55.271f);
    public static readonly DiggerPose Dropping = new(Yaw: -77.381f, Pivot: 0, Arm1: -104.55f, Arm2: 62.402f, Claw: 89.892f);
    public static readonly DiggerPose HoldingTreasure = Digging with { Arm1 = -106, Claw = 115 };

    /// <summary>Linearly interpolates between this pose and another one.</summary>
    public DiggerPose Lerp(DiggerPose to, float progress) => new(
        Blend.LerpAngle(Yaw, to.Yaw, progress), Blend.LerpAngle(Pivot, to.Pivot, progress), Blend.LerpAngle(Arm1, to.Arm1, progress),
        Blend.LerpAngle(Arm2, to.Arm2, progress), Blend.LerpAngle(Claw, to.Claw, progress));
}
