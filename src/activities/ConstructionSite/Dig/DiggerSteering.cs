namespace Mobbi.ConstructionSite;

/// <summary>
/// Moves the digger's arm towards the pointer during a drag. Over the hole, the bucket digs or grabs the boulder. Over the truck, it drops
/// its contents.
/// </summary>
public sealed class DiggerSteering : Component
{
    /// <summary>Maximum distance to the hole at which the digger's bucket digs, in units.</summary>
    const float DigDistance = 1;

    /// <summary>Minimum distance that the digger's bucket must move away from the hole before it can dig again, in units.</summary>
    const float MinDistanceBetweenDigs = 1.75f;

    /// <summary>Distance to the truck within which the digger's full bucket moves in line with it, in units.</summary>
    const float TruckDistance = 1.75f;

    /// <summary>Maximum horizontal distance to the truck at which the digger's bucket drops its contents, in units.</summary>
    const float DumpOffset = .15f;

    /// <summary>Z coordinate of the bucket's target while the bucket is full, in world space.</summary>
    const float CarryingZ = .5f;

    /// <summary>
    /// Rate at which the empty bucket approaches the depth of the hole, as a fraction of the remaining distance per second.
    /// </summary>
    const float EmptyDepthRate = 3.5f;

    /// <summary>Rate at which the full bucket approaches its carrying depth, as a fraction of the remaining distance per second.</summary>
    const float FullDepthRate = 5;

    public DiggerArm arm = null!;
    public DiggableBlock diggableBlock = null!;

    /// <summary>Right edge of the hole. Beyond it, the digger's bucket is over solid ground.</summary>
    public Transform armPivotHoleEdgePoint = null!;

    public string armClickClip = "ratchet_click_small";
    public string armPivotClip = "site_hydraulics";

    JointSoundTimer clicks = new(minRotation: 12, minInterval: .075);
    JointSoundTimer hydraulics = new(minRotation: 0, minInterval: .35);

    /// <summary>Target position of the digger's bucket, in world space.</summary>
    Vector3 target;

    /// <summary>X coordinate of the bucket's target in the previous frame of the drag, or null in the first frame.</summary>
    float? previousTargetX;

    /// <summary>Whether the digger's bucket has left the hole since its last dig. Otherwise, it cannot dig again.</summary>
    bool hasLeftHole = true;

    static DigItController Controller => DigItController.Instance;

    DiggerRig Rig => arm.rig;

    DiggerClaw Claw => arm.claw;

    bool IsNearTruck => Vector3.Distance(target, Claw.truckBack.Position) < TruckDistance;

    protected override void OnStarted() => target.Z = diggableBlock.ZOffset;

    /// <summary>Resets the steering for a new drag.</summary>
    public void Begin()
    {
        // Not the forearm's own angle: so a drag begins with a click, unless the arm is stretched.
        clicks.Reset(Rig.Pose.Arm1);
        hydraulics.Reset(Rig.Pose.Pivot);
        previousTargetX = null;
    }

    /// <summary>Moves the digger's arm towards the pointer. Called in each frame of a drag.</summary>
    public void FollowPointer(PointerEvent pointer)
    {
        MoveTarget(pointer);
        MoveArm();
        if (!Claw.IsHoldingBoulder && Controller.IsHoleReady) DigOrGrabBoulder();
        if (Claw.IsHoldingBoulder || Claw.IsHoldingDirt) CarryToTruck();
        if (IsClawAwayFromHole()) hasLeftHole = true;
        PlayJointSounds(pointer);
        previousTargetX = target.X;
    }

    /// <summary>
    /// Moves the bucket's target to the pointer. Unless the bucket holds a boulder or is near the truck, the target also approaches the
    /// depth of the hole.
    /// </summary>
    void MoveTarget(PointerEvent pointer)
    {
        if (!Claw.IsHoldingBoulder && !IsNearTruck) MoveDepth(diggableBlock.ZOffset, EmptyDepthRate);
        target = DragPlane.CreateThrough(target).GetPointUnder(pointer, Camera.GetCameraOf(this)) ?? target;
    }

    /// <summary>Smoothly moves the bucket's target towards a z coordinate.</summary>
    /// <param name="rate">Fraction of the remaining distance covered per second.</param>
    void MoveDepth(float depth, float rate) => target.Z = Blend.Lerp(target.Z, depth, rate * Time.Delta);

    void MoveArm()
    {
        const float SmoothTime = .05f;
        var pose = DiggerReach.GetPose(Rig, target, holeEdgeX: armPivotHoleEdgePoint.Position.X);
        Rig.Pose = Rig.Pose.Lerp(pose, 1 - MathF.Exp(-Time.Delta / SmoothTime));
    }

    void DigOrGrabBoulder()
    {
        if (arm.jackHammer.BoulderSpawned)
        {
            if (Claw.TryGrabBoulderNear(target)) Controller.PlayOneShot(arm.arm02Clip);
        }
        else if (hasLeftHole && Vector3.Distance(diggableBlock.Transform.Position, target) < DigDistance)
        {
            hasLeftHole = false;
            Claw.ScoopDirt();
            Controller.PlayOneShot(arm.arm02Clip);
        }
    }

    /// <summary>Keeps the full bucket away from the hole and in line with the truck, and empties it over the truck.</summary>
    void CarryToTruck()
    {
        if (IsNearTruck) MoveDepth(Claw.truckBack.Position.Z, FullDepthRate);
        else if (Claw.IsHoldingBoulder || !hasLeftHole) MoveDepth(CarryingZ, FullDepthRate);
        if (!HasReachedTruck() || !Controller.TruckReady || Claw.IsDropping) return;
        Claw.DumpTruck();
        Controller.PlayOneShot(arm.arm04Clip);
    }

    /// <summary>Returns whether the bucket's target is over the truck, or has passed it since the previous frame.</summary>
    bool HasReachedTruck()
    {
        float truckX = Claw.truckBack.Position.X;
        bool wasRightOfTruck = (previousTargetX ?? target.X) > truckX;
        bool isRightOfTruck = target.X > truckX;
        return isRightOfTruck != wasRightOfTruck || MathF.Abs(target.X - truckX) < DumpOffset;
    }

    bool IsClawAwayFromHole() =>
        Vector3.Distance(Claw.boulderClawPoint.Position, arm.hole.spawnObjectPoints[0].Position) > MinDistanceBetweenDigs;

    /// <summary>Plays the clicks and hydraulic sounds of the digger's moving arm. Faster pointer movement raises the pitch.</summary>
    void PlayJointSounds(PointerEvent pointer)
    {
        const float FullPitchDelta = 12;
        const float BasePitch = .8f;
        const float PitchRange = .5f;
        if (clicks.TryTrigger(Rig.Pose.Arm2)) Controller.PlayOneShot(armClickClip);
        float pointerMovement = MathF.Abs(pointer.Delta.X);
        if (pointerMovement == 0 || !hydraulics.TryTrigger(Rig.Pose.Pivot)) return;
        Controller.PlayPitchOneShot(armPivotClip, BasePitch + PitchRange * MathF.Min(pointerMovement, FullPitchDelta) / FullPitchDelta);
    }
}
