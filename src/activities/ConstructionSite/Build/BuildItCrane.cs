namespace Mobbi.ConstructionSite;

/// <summary>
/// The crane turns toward the finger that drags it, and its hook hangs at the finger's height. The hook picks up a brick that it comes
/// near, carries it over what has been built, and lets go with the finger.
/// </summary>
public sealed class BuildItCrane : Component, IPointerDown, IDragBegin, IDrag
{
    /// <summary>
    /// The hook hangs so far above the finger; it keeps so far above the ground and placed bricks, and goes no higher than this.
    /// </summary>
    public const float HookOffset = 1.15f;

    const float HookMinHeight = .55f;
    const float HookMaxHeight = 6.85f;

    const float BrickGrabDistance = .6f;
    const float ClosestBrickRange = 2;

    /// <summary>Above this height an empty hook lets the finger tilt the arm.</summary>
    const float MaxHookHeightArmOverride = 3.5f;

    /// <summary>The arm tilts so many degrees a second until the hook is so near to the depth that it wants.⧉2</summary>
    const float ArmRotationAmount = 65;
    const float MaxTargetDistance = .15f;

    /// <summary>
    /// Units a second at which the finger's plane follows a brick. Slower, the brick would hang beside the finger over the house.
    /// </summary>
    const float DepthSpeed = 4;

    const float RestTilt = -39;
    const float MaxTilt = -70;

    /// <summary>
    /// Seconds after play until the crane goes back to where it began, and how long that takes. Left low, arm and hook would lie before the
    /// house, and no finger could get at its bricks.
    /// ⧉2</summary>
    const float RiseDelay = 1.5f;
    const float RiseTime = 3;

    public Transform armBasePivot = null!;
    public Transform armPivot = null!;
    public Transform stringEnd = null!;
    public Transform hook = null!;
    public Transform hookBase = null!;

    /// <summary>Between them a brick is carried.⧉2</summary>
    public Transform screeenMaxLeft = null!;
    public Transform screeenMaxRight = null!;

    public BuildItCraneDriver buildItCraneDriver = null!;

    Vector3 target;
    Vector3 hookVelocity;
    Quaternion home;
    float zOffset;
    float tilt;
    float turnVelocity;
    bool isDragging;

    /// <summary>The one that hangs on the hook.</summary>
    public BuildItKiroBrick? KiroBrick { get; private set; }

    public bool IsHoldingBrick => KiroBrick is not null;

    /// <summary>
    /// The x of the leftmost loose brick that the hook gets at with the arm nearly level, so that it still hangs above the highest.
    /// </summary>
    public float LeftReach
    {
        get
        {
            float arm = .98f * Vector3.Distance(armPivot.Position, stringEnd.Position);
            float ahead = armPivot.Position.Z - BuildItController.LooseDepth;
            return armPivot.Position.X - MathF.Sqrt(arm * arm - ahead * ahead);
        }
    }

    Vector3 HookRestPosition => stringEnd.Position.Add(y: -2.5f);

    static BuildItController Site => BuildItController.Instance;

    static BrickBuilding Building => BrickBuilding.Instance;

    public void OnPointerDown(PointerEvent pointer)
    {
        Site.PlayAudio("site_hydraulics");
        if (isDragging) return;
        hook.PunchRotation(new(0, 0, 20), .9f, 5);
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (!isDragging) Run(Dragging(pointer));
    }

    public void OnDrag(PointerEvent pointer) { }

    protected override void OnStarted()
    {
        zOffset = Building.Transform.Position.Z;
        target.Z = zOffset;
        home = armBasePivot.Rotation;
        Tilt(RestTilt);
        hook.Position = HookRestPosition;
    }

    IEnumerator<Wait> Dragging(PointerEvent pointer)
    {
        isDragging = true;
        Tweening.Finish(hook);
        while (pointer.IsDown)
        {
            if (KiroBrick is { IsDragged: true }) Release();
            Follow(pointer);
            yield return Wait.Frame;
        }
        Release();
        isDragging = false;
        yield return Wait.Seconds(RiseDelay);
        yield return Over(RiseTime, _ =>
        {
            armBasePivot.Rotation = GeometryClasses.SmoothDampRotation(armBasePivot.Rotation, home, ref turnVelocity, .4f);
            Tilt(tilt.MoveToward(RestTilt, ArmRotationAmount * Time.Delta));
            hook.Position = Smooth.Damp(hook.Position, HookRestPosition, ref hookVelocity, .1f);
        }, asLongAs: () => !isDragging);
    }

    void Follow(PointerEvent pointer)
    {
        var point = (DragPlane.Through(target).PointUnder(pointer, Camera.For(this)) ?? target) with { Z = zOffset };
        if (IsHoldingBrick) point.X = Math.Clamp(point.X, screeenMaxLeft.Position.X, screeenMaxRight.Position.X);
        target = point.Add(y: -.4f);
        armBasePivot.Rotation = GeometryClasses.SmoothDampRotation(armBasePivot.Rotation,
            Angle.LookRotation((point - armBasePivot.Position).With(y: 0)), ref turnVelocity, .05f);

        var closestBrick = KiroBrick ?? FindClosestBrick();
        float depth = closestBrick?.Transform.Position.Z ?? BuildItController.LooseDepth;
        if (IsHoldingBrick) TiltToward(Building.Transform.Position.Z);
        else if (closestBrick is null && hook.Position.Y > MaxHookHeightArmOverride)
            Tilt(tilt - Math.Clamp(pointer.Delta.Y, -1, 1) * ArmRotationAmount * Time.Delta);
        else TiltToward(depth);
        if (!IsHoldingBrick && closestBrick is not null && IsWithinGrab(closestBrick)) Hold(closestBrick);

        float height = Math.Min(Math.Max(point.Y, MinHookBase()) + HookOffset, Math.Min(HookMaxHeight, stringEnd.Position.Y));
        hook.Position = Smooth.Damp(hook.Position, stringEnd.Position with { Y = height }, ref hookVelocity, .05f);
        zOffset = zOffset.MoveToward(depth, DepthSpeed * Time.Delta);
    }

    void Tilt(float degrees)
    {
        tilt = Math.Clamp(degrees, MaxTilt, 0);
        armPivot.LocalAngles = new(tilt, 0, 0);
    }

    // The arm points toward the viewer, so lowering it brings the hook nearer.
    void TiltToward(float depth)
    {
        float behind = stringEnd.Position.Z - depth;
        if (MathF.Abs(behind) > MaxTargetDistance) Tilt(tilt + MathF.Sign(behind) * ArmRotationAmount * Time.Delta);
    }

    BuildItKiroBrick? FindClosestBrick()
    {
        if (Site.ActiveBuild is not { } house || house.TappedBlock.IsAlive()) return null;
        var aim = ProjectToBuildingPlane(target);
        BuildItKiroBrick? closest = null;
        float best = ClosestBrickRange;
        foreach (var piece in house.buildComponenets)
        {
            if (piece is not BuildItKiroBrick { CanBeHooked: true } brick) continue;
            float distance = MathF.Min(Vector3.Distance(ProjectToBuildingPlane(brick.hookPoint.Position), aim),
                Vector3.Distance(ProjectToBuildingPlane(brick.Transform.Position), aim));
            if (distance < best)
            {
                closest = brick;
                best = distance;
            }
        }
        return closest;
    }

    /// <summary>The point in the plane of the building that covers another on the screen.</summary>
    Vector3 ProjectToBuildingPlane(Vector3 point)
    {
        var eye = Camera.For(this).Transform.Position;
        return Vector3.Lerp(eye, point, (Building.Transform.Position.Z - eye.Z) / (point.Z - eye.Z));
    }

    bool IsWithinGrab(BuildItKiroBrick brick) => Vector3.Distance(brick.Transform.Position, hookBase.Position) < BrickGrabDistance
        || Vector3.Distance(brick.hookPoint.Position, hookBase.Position) < BrickGrabDistance;

    float MinHookBase()
    {
        if (KiroBrick is not { } held) return HookMinHeight;
        var load = held.meshRenderer.Bounds;
        float clear = HookMinHeight;
        foreach (var anchored in Building.AnchoredKiroBricks)
            if (anchored is BuildItKiroBrick { meshRenderer.Bounds: var below } placed && below.Min.X < load.Max.X - .1f
                && below.Max.X > load.Min.X + .1f)
                clear = MathF.Max(clear, placed.hookPoint.Position.Y + HookMinHeight);
        return clear + held.HookOffset;
    }

    void Hold(BuildItKiroBrick brick)
    {
        KiroBrick = brick;
        brick.AttachToHook(hookBase);
        Site.PlayAudio("item_pickup");
        Site.RandomFamilyBlockLook(brick.Transform);
        buildItCraneDriver.SetLookTarget(brick.Transform);
    }

    void Release()
    {
        KiroBrick.OrNull()?.OverridePointerUp();
        KiroBrick = null;
        buildItCraneDriver.SetLookTarget(null);
    }
}
