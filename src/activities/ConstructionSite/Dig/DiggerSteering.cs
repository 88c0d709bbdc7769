namespace Mobbi.ConstructionSite;

/// <summary>Makes the digger reach for a finger. In the hole it digs or grabs the boulder, and over the truck it lets go.</summary>
public sealed class DiggerSteering : Component
{
    /// <summary>Distances of the target: from the hole to dig, from the truck to go over it, and of the claw to dig again.⧉3</summary>
    const float DigBlockTrigger = 1;
    const float TruckTrigger = 1.75f;
    const float ResetBlendShapeReady = 1.75f;

    const float HeldBoulderZOffset = .5f;
    const float DumpOffset = .15f;

    /// <summary>Between these distances the arm unfolds.⧉2</summary>
    const float MinRotateTrigger = 1.5f;
    const float MaxRotateTrigger = 3;

    const float BaseMinRotation = 25;
    const float BaseMaxRotation = 75;
    const float ArmPivotMaxGroundRotation = 20;
    const float ArmPivotMaxTruckRotation = 38;
    const float MaxArm1Rotation = -75;
    const float MaxArm2Rotation = 80;
    const float MaxClawRotation = 100;

    public DiggerArm arm = null!;
    public DiggableBlock diggableBlock = null!;

    /// <summary>Beyond its x the claw is over solid ground.</summary>
    public Transform armPivotHoleEdgePoint = null!;

    public string armClickClip = "ratchet_click_small";
    public string armPivotClip = "site_hydraulics";

    Vector3 target;
    float clickAngle;
    float pivotAngle;
    double clickTime;
    double pivotTime;
    bool blendShapeReady = true;
    bool isFirstStep;

    static DigItController Site => DigItController.Instance;

    DiggerRig Rig => arm.rig;

    DiggerClaw Load => arm.load;

    public void Begin()
    {
        clickAngle = Rig.Pose.Arm1;
        pivotAngle = Rig.Pose.Pivot;
        isFirstStep = true;
    }

    /// <summary>One frame of a drag.</summary>
    public void Follow(PointerEvent pointer)
    {
        var truckBack = Load.truckBack.Position;
        float previousX = target.X;
        if (!Load.IsHoldingBoulder && Vector3.Distance(target, truckBack) > TruckTrigger) MoveDepth(diggableBlock.ZOffset, 3.5f);
        target = DragPlane.Through(target).PointUnder(pointer, Camera.For(this)) ?? target;
        if (isFirstStep) previousX = target.X;
        isFirstStep = false;
        Rig.Pose = Rig.Pose.Lerp(GetReachPose(), 1 - MathF.Exp(-Time.Delta / .05f));
        if (!Load.IsHoldingBoulder && Site.IsDigReady && Site.IsMiscObjectGone) DigOrGrab();
        if (Load.IsHoldingBoulder || Load.IsHoldingDirt) Carry(truckBack, previousX);
        if (Vector3.Distance(Load.boulderClawPoint.Position, arm.hole.spawnObjectPoints[0].Position) > ResetBlendShapeReady)
            blendShapeReady = true;
        Creak(pointer);
    }

    protected override void OnStarted() => target.Z = diggableBlock.ZOffset;

    void MoveDepth(float goal, float rate) => target.Z = Blend.Lerp(target.Z, goal, rate * Time.Delta);

    DiggerPose GetReachPose()
    {
        var direction = Transform.Parent!.DirectionFromWorld(target - Transform.Position);
        float yaw = Math.Clamp(float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Z)), -BaseMaxRotation, BaseMinRotation);
        float fold = 1 - Utils.Normalize(Vector3.Distance(Rig.arm1.Position, target), MinRotateTrigger, MaxRotateTrigger);
        float pitch = GeometryClasses.SignedAngle(Angle.LookRotation(target - Rig.armPivot.Position).ToEuler().X);
        if (GeometryClasses.SignedAngle(Rig.Pose.Yaw) is > -90 and < -50) pitch = MathF.Min(pitch, -ArmPivotMaxTruckRotation);
        else if (Rig.claw.Position.X > armPivotHoleEdgePoint.Position.X) pitch = MathF.Min(pitch, ArmPivotMaxGroundRotation);
        return new(yaw, pitch, fold * MaxArm1Rotation, fold * MaxArm2Rotation, fold * MaxClawRotation);
    }

    void DigOrGrab()
    {
        if (arm.jackHammer.BoulderSpawned)
        {
            if (Load.GrabBoulderNear(target)) Site.PlayOneShot(arm.arm02Clip);
        }
        else if (blendShapeReady && Vector3.Distance(diggableBlock.Transform.Position, target) < DigBlockTrigger)
        {
            blendShapeReady = false;
            Load.TakeDirt();
            Site.PlayOneShot(arm.arm02Clip);
        }
    }

    void Carry(Vector3 truckBack, float previousX)
    {
        if (Vector3.Distance(target, truckBack) < TruckTrigger) MoveDepth(truckBack.Z, 5);
        else if (Load.IsHoldingBoulder || !blendShapeReady) MoveDepth(HeldBoulderZOffset, 5);
        // A quick finger is past the truck within a frame.
        bool isOverTruck = MathF.Abs(target.X - truckBack.X) < DumpOffset || target.X > truckBack.X != previousX > truckBack.X;
        if (!isOverTruck || !Site.TruckReady || Load.IsDropping) return;
        Load.DumpTruck();
        Site.PlayOneShot(arm.arm04Clip);
    }

    void Creak(PointerEvent pointer)
    {
        if (MathF.Abs(Rig.Pose.Arm2 - clickAngle) > 12 && Time.Now - clickTime > .075)
        {
            Site.PlayOneShot(armClickClip);
            clickAngle = Rig.Pose.Arm2;
            clickTime = Time.Now;
        }
        if (Rig.Pose.Pivot == pivotAngle || pointer.Delta.X == 0 || Time.Now - pivotTime <= .35) return;
        Site.PlayPitchOneShot(armPivotClip, .8f + .5f * MathF.Min(MathF.Abs(pointer.Delta.X), 12) / 12);
        pivotAngle = Rig.Pose.Pivot;
        pivotTime = Time.Now;
    }
}
