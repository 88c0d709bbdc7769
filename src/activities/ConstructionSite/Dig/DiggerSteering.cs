namespace Mobbi.ConstructionSite;

/// <summary>
/// Component that moves the digger's arm towards the pointer during a drag. In the hole, the bucket digs or grabs the boulder. Above the
/// truck, the bucket drops its content.
/// </summary>
public sealed class DiggerSteering : Component
{
    /// <summary>Distance from the hole within which the digger's bucket digs, in units.</summary>
    const float DigDistance = 1;

    /// <summary>Distance from the truck within which the digger's arm is raised above it, in units.</summary>
    const float TruckDistance = 1.75f;

    /// <summary>Distance that the digger's bucket has to move away from the hole before it can dig again, in units.</summary>
    const float MinDistanceBetweenDigs = 1.75f;

    /// <summary>Z coordinate of the bucket's target while the digger's bucket is full, in world space.</summary>
    const float CarryingZ = .5f;

    /// <summary>Horizontal distance from the truck within which the digger's bucket drops its content, in units.</summary>
    const float DumpOffset = .15f;

    /// <summary>Distance from the target at which the digger's arm is completely folded, in units.</summary>
    const float FoldedDistance = 1.5f;

    /// <summary>Distance from the target at which the digger's arm is completely extended, in units.</summary>
    const float ExtendedDistance = 3;

    /// <summary>Maximum rotation of the digger's body away from the truck, in degrees.</summary>
    const float MaxYawFromTruck = 25;

    /// <summary>Maximum rotation of the digger's body towards the truck, in degrees.</summary>
    const float MaxYawToTruck = 75;

    /// <summary>Maximum downward rotation of the digger's arm over solid ground, in degrees.</summary>
    const float ArmPivotMaxGroundRotation = 20;

    /// <summary>Minimum upward rotation of the digger's arm above the truck, in degrees.</summary>
    const float ArmPivotMaxTruckRotation = 38;

    /// <summary>Rotation of the digger's upper arm when the arm is completely folded, in degrees.</summary>
    const float MaxBoomRotation = -75;

    /// <summary>Rotation of the digger's forearm when the arm is completely folded, in degrees.</summary>
    const float MaxStickRotation = 80;

    /// <summary>Rotation of the digger's bucket when the arm is completely folded, in degrees.</summary>
    const float MaxClawRotation = 100;

    /// <summary>Minimum yaw at which the digger's body counts as turned to the truck, in degrees.</summary>
    const float TruckSectorStart = -90;

    /// <summary>Maximum yaw at which the digger's body counts as turned to the truck, in degrees.</summary>
    const float TruckSectorEnd = -50;

    /// <summary>Fraction of the distance to the depth of the hole that the empty bucket covers per second.</summary>
    const float EmptyDepthRate = 3.5f;

    /// <summary>Fraction of the distance to its carrying depth that the full bucket covers per second.</summary>
    const float FullDepthRate = 5;

    /// <summary>Rotation of the digger's forearm between two click sounds, in degrees.</summary>
    const float ClickRotation = 12;

    /// <summary>Minimum time between two click sounds of the digger's forearm, in seconds.</summary>
    const double MinClickInterval = .075;

    /// <summary>Minimum time between two sounds of the digger's hydraulics, in seconds.</summary>
    const double MinPivotInterval = .35;

    public DiggerArm arm = null!;
    public DiggableBlock diggableBlock = null!;

    /// <summary>Right edge of the hole. To the right of this edge, the digger's bucket is above solid ground.</summary>
    public Transform armPivotHoleEdgePoint = null!;

    public string armClickClip = "ratchet_click_small";
    public string armPivotClip = "site_hydraulics";

    /// <summary>Target position of the digger's bucket, in world space.</summary>
    Vector3 target;

    /// <summary>Rotation of the digger's forearm at its latest click sound, in degrees.</summary>
    float lastClickAngle;

    /// <summary>Rotation of the digger's arm at the latest sound of the hydraulics, in degrees.</summary>
    float lastPivotAngle;

    /// <summary>Time of the latest click sound of the digger's forearm, in seconds of game time.</summary>
    double lastClickTime;

    /// <summary>Time of the latest sound of the digger's hydraulics, in seconds of game time.</summary>
    double lastPivotTime;

    /// <summary>Whether the digger's bucket can dig. After a dig, the bucket has to move away from the hole first.</summary>
    bool blendShapeReady = true;

    bool hasTarget;

    static DigItController Controller => DigItController.Instance;

    DiggerRig Rig => arm.rig;

    DiggerClaw Claw => arm.claw;

    /// <summary>Resets the steering of the digger's arm for a new drag.</summary>
    public void Begin()
    {
        // Not the forearm's own angle: so a drag begins with a click, unless the arm is stretched.
        lastClickAngle = Rig.Pose.Arm1;
        lastPivotAngle = Rig.Pose.Pivot;
        hasTarget = false;
    }

    /// <summary>Moves the digger's arm towards the pointer. Called in each frame of a drag.</summary>
    public void FollowPointer(PointerEvent pointer)
    {
        float previousX = target.X;
        MoveTarget(pointer);
        // In the first step of a drag, the target jumps to the pointer, which does not count as a movement.
        if (!hasTarget) previousX = target.X;
        hasTarget = true;
        MoveArm();

        if (!Claw.IsHoldingBoulder && Controller.IsDigReady && Controller.IsMiscObjectGone) UpdateDigging();
        if (Claw.IsHoldingBoulder || Claw.IsHoldingDirt)
        {
            MoveToCarryingDepth();
            if (HasReachedTruck(previousX)) DumpIntoTruck();
        }
        float distanceToHole = Vector3.Distance(Claw.boulderClawPoint.Position, arm.hole.spawnObjectPoints[0].Position);
        if (distanceToHole > MinDistanceBetweenDigs) blendShapeReady = true;
        PlayClick();
        PlayHydraulics(pointer);
    }

    protected override void OnStarted() => target.Z = diggableBlock.ZOffset;

    /// <summary>
    /// Moves the target position of the digger's bucket to the pointer. While the bucket is empty and not near the truck, the target also
    /// moves to the depth of the hole.
    /// </summary>
    void MoveTarget(PointerEvent pointer)
    {
        bool isFarFromTruck = Vector3.Distance(target, Claw.truckBack.Position) > TruckDistance;
        if (!Claw.IsHoldingBoulder && isFarFromTruck) MoveDepth(diggableBlock.ZOffset, EmptyDepthRate);
        target = DragPlane.CreateThrough(target).GetPointUnder(pointer, Camera.GetCameraOf(this)) ?? target;
    }

    /// <summary>Moves the target of the digger's bucket smoothly to another z coordinate.</summary>
    /// <param name="rate">Fraction of the remaining distance that is covered per second.</param>
    void MoveDepth(float depth, float rate) => target.Z = Blend.Lerp(target.Z, depth, rate * Time.Delta);

    void MoveArm()
    {
        const float SmoothTime = .05f;
        float progress = 1 - MathF.Exp(-Time.Delta / SmoothTime);
        Rig.Pose = Rig.Pose.Lerp(GetReachPose(), progress);
    }

    /// <summary>
    /// Returns the pose in which the digger's bucket is as close as possible to its target, within the limits of the joints.
    /// </summary>
    DiggerPose GetReachPose()
    {
        var direction = Transform.Parent!.DirectionFromWorld(target - Transform.Position);
        float yaw = Math.Clamp(float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Z)), -MaxYawToTruck, MaxYawFromTruck);
        float fold = 1 - Utils.Normalize(Vector3.Distance(Rig.arm1.Position, target), FoldedDistance, ExtendedDistance);
        float pitch = GeometryClasses.SignedAngle(Angle.LookRotation(target - Rig.armPivot.Position).ToEuler().X);
        bool isTurnedToTruck = GeometryClasses.SignedAngle(Rig.Pose.Yaw) is > TruckSectorStart and < TruckSectorEnd;
        bool isOverGround = Rig.claw.Position.X > armPivotHoleEdgePoint.Position.X;
        if (isTurnedToTruck) pitch = MathF.Min(pitch, -ArmPivotMaxTruckRotation);
        else if (isOverGround) pitch = MathF.Min(pitch, ArmPivotMaxGroundRotation);
        return new(yaw, pitch, fold * MaxBoomRotation, fold * MaxStickRotation, fold * MaxClawRotation);
    }

    void UpdateDigging()
    {
        if (arm.jackHammer.BoulderSpawned)
        {
            if (Claw.TryGrabBoulderNear(target)) Controller.PlayOneShot(arm.arm02Clip);
        }
        else if (blendShapeReady && Vector3.Distance(diggableBlock.Transform.Position, target) < DigDistance)
        {
            blendShapeReady = false;
            Claw.ScoopDirt();
            Controller.PlayOneShot(arm.arm02Clip);
        }
    }

    /// <summary>
    /// Sets the depth at which the full bucket is carried: the depth of the truck when the bucket is near it, and clear of the hole
    /// everywhere else.
    /// </summary>
    void MoveToCarryingDepth()
    {
        var truckBack = Claw.truckBack.Position;
        if (Vector3.Distance(target, truckBack) < TruckDistance) MoveDepth(truckBack.Z, FullDepthRate);
        else if (Claw.IsHoldingBoulder || !blendShapeReady) MoveDepth(CarryingZ, FullDepthRate);
    }

    /// <summary>Whether the bucket's target is above the truck, or has passed it in the current frame.</summary>
    /// <param name="previousX">X coordinate of the target in the previous frame.</param>
    bool HasReachedTruck(float previousX)
    {
        float truckX = Claw.truckBack.Position.X;
        bool wasRightOfTruck = previousX > truckX;
        bool isRightOfTruck = target.X > truckX;
        bool hasCrossedTruck = isRightOfTruck != wasRightOfTruck;
        return hasCrossedTruck || MathF.Abs(target.X - truckX) < DumpOffset;
    }

    void DumpIntoTruck()
    {
        if (!Controller.TruckReady || Claw.IsDropping) return;
        Claw.DumpTruck();
        Controller.PlayOneShot(arm.arm04Clip);
    }

    void PlayClick()
    {
        bool hasTurned = MathF.Abs(Rig.Pose.Arm2 - lastClickAngle) > ClickRotation;
        if (!hasTurned || Time.Now - lastClickTime <= MinClickInterval) return;
        Controller.PlayOneShot(armClickClip);
        lastClickAngle = Rig.Pose.Arm2;
        lastClickTime = Time.Now;
    }

    /// <summary>
    /// Plays the sound of the digger's hydraulics while the arm moves. Its pitch increases with the speed of the pointer.
    /// </summary>
    void PlayHydraulics(PointerEvent pointer)
    {
        const float FullPitchDelta = 12;
        if (Rig.Pose.Pivot == lastPivotAngle || pointer.Delta.X == 0 || Time.Now - lastPivotTime <= MinPivotInterval) return;
        float pitch = .8f + .5f * MathF.Min(MathF.Abs(pointer.Delta.X), FullPitchDelta) / FullPitchDelta;
        Controller.PlayPitchOneShot(armPivotClip, pitch);
        lastPivotAngle = Rig.Pose.Pivot;
        lastPivotTime = Time.Now;
    }
}
