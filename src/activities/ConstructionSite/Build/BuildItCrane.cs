namespace Mobbi.ConstructionSite;

/// <summary>
/// Crane that the player uses to build a house. During a drag, it turns towards the pointer, and its hook follows the pointer's height. The
/// hook picks up a nearby loose brick, carries it over the building, and releases it when the drag ends.
/// </summary>
public sealed class BuildItCrane : Component, IPointerDown, IDragBegin, IDrag
{
    /// <summary>Height of the crane's hook above the base of the hook, in units. The base follows the pointer.</summary>
    public const float HookOffset = 1.15f;

    /// <summary>Vertical offset from the pointer to the point where the crane searches for bricks, in units.</summary>
    const float TargetOffset = -.4f;

    /// <summary>Maximum distance at which the crane's hook picks up a brick, in units.</summary>
    const float BrickGrabDistance = .6f;

    /// <summary>
    /// Hook height above which vertical pointer movement also tilts the boom, in units. Only applies while the hook is empty and no brick
    /// is near.
    /// </summary>
    const float MaxHookHeightWhileTilting = 3.5f;

    /// <summary>
    /// Speed at which the hook's drag plane moves to the depth of the nearest brick, in units per second. If the plane lagged behind,
    /// perspective would make the brick appear beside the pointer.
    /// </summary>
    const float DepthSpeed = 4;

    /// <summary>
    /// Delay before the boom returns to its rest position after a drag, in seconds. If it did not return, the boom and the hook would cover
    /// the bricks of the house.
    /// </summary>
    const float RiseDelay = 1.5f;

    /// <summary>Time for the boom to return to its rest position, in seconds.</summary>
    const float RiseTime = 3;

    public Transform armBasePivot = null!;
    public Transform armPivot = null!;
    public Transform stringEnd = null!;
    public Transform hook = null!;
    public Transform hookBase = null!;

    /// <summary>Left limit for a brick on the crane's hook.</summary>
    public Transform screeenMaxLeft = null!;

    /// <summary>Right limit for a brick on the crane's hook.</summary>
    public Transform screeenMaxRight = null!;

    public BuildItCraneDriver buildItCraneDriver = null!;

    /// <summary>Point around which the crane searches for loose bricks, in world space.</summary>
    Vector3 brickSearchPoint;

    /// <summary>Z coordinate of the plane in which the crane's hook follows the pointer, in world space.</summary>
    float dragPlaneZ;

    readonly CraneHook craneHook;
    BoomTilt boom = null!;
    Quaternion restRotation;
    float turnVelocity;
    bool isDragging;

    /// <summary>Coroutine that moves the crane during a drag, and then returns it to its rest position.</summary>
    Coroutine? movement;

    public BuildItCrane() => craneHook = new(this);

    /// <summary>Brick on the crane's hook, or null.</summary>
    public BuildItKiroBrick? KiroBrick { get; private set; }

    public bool IsHoldingBrick => KiroBrick is not null;

    /// <summary>
    /// Minimum x coordinate at which the hook can reach a loose brick, in world space. The boom is almost horizontal there, but its tip is
    /// still above the highest brick.
    /// </summary>
    public float LeftmostReachableX
    {
        get
        {
            const float LevelReachRatio = .98f;
            float armReach = LevelReachRatio * Vector3.Distance(armPivot.Position, stringEnd.Position);
            float depth = armPivot.Position.Z - BuildItController.LooseBrickZ;
            return armPivot.Position.X - MathF.Sqrt(armReach * armReach - depth * depth);
        }
    }

    static BuildItController Controller => BuildItController.Instance;

    static BrickBuilding Building => BrickBuilding.Instance;

    protected override void OnStarted()
    {
        dragPlaneZ = Building.Transform.Position.Z;
        brickSearchPoint.Z = dragPlaneZ;
        restRotation = armBasePivot.Rotation;
        boom = new(armPivot, stringEnd);
        craneHook.Reset();
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        Controller.PlayAudio("site_hydraulics");
        if (isDragging) return;
        hook.PunchRotation(new(0, 0, 20), seconds: .9f, vibrato: 5);
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (!isDragging) Restart(ref movement, Dragging(pointer));
    }

    IEnumerator<Wait> Dragging(PointerEvent pointer)
    {
        isDragging = true;
        Tweening.CompleteNow(hook);
        while (pointer.IsDown)
        {
            // Releases the brick if the player has taken it off the hook with another pointer.
            if (KiroBrick is { IsDragged: true }) Release();
            Follow(pointer);
            yield return Wait.NextFrame;
        }
        Release();
        isDragging = false;
        yield return Wait.Seconds(RiseDelay);
        yield return Over(RiseTime, _ => MoveToRestPosition());
    }

    void Release()
    {
        KiroBrick.AliveOrNull()?.OverridePointerUp();
        KiroBrick = null;
        buildItCraneDriver.SetLookTarget(null);
    }

    void Follow(PointerEvent pointer)
    {
        var point = GetPointUnder(pointer);
        brickSearchPoint = point.Add(y: TargetOffset);
        TurnToward(point);

        var targetBrick = KiroBrick ?? HookTarget.Find(brickSearchPoint, Camera.GetCameraOf(this));
        float targetDepth = targetBrick?.Transform.Position.Z ?? BuildItController.LooseBrickZ;
        if (IsHoldingBrick) boom.MoveHookToDepth(Building.Transform.Position.Z);
        else if (targetBrick is null) Search(pointer);
        else Approach(targetBrick, targetDepth);

        craneHook.MoveBaseTo(point.Y, KiroBrick);
        dragPlaneZ = dragPlaneZ.MoveToward(targetDepth, DepthSpeed * Time.Delta);
    }

    Vector3 GetPointUnder(PointerEvent pointer)
    {
        var point = DragPlane.CreateThrough(brickSearchPoint).GetPointUnder(pointer, Camera.GetCameraOf(this)) ?? brickSearchPoint;
        point.Z = dragPlaneZ;
        if (IsHoldingBrick) point.X = Math.Clamp(point.X, screeenMaxLeft.Position.X, screeenMaxRight.Position.X);
        return point;
    }

    void TurnToward(Vector3 point)
    {
        var rotation = Angle.LookRotation((point - armBasePivot.Position).With(y: 0));
        armBasePivot.Rotation = GeometryClasses.SmoothDampRotation(armBasePivot.Rotation, rotation, ref turnVelocity, smoothTime: .05f);
    }

    /// <summary>Moves the empty crane's boom while no loose brick is near the pointer.</summary>
    void Search(PointerEvent pointer)
    {
        if (hook.Position.Y > MaxHookHeightWhileTilting) boom.FollowPointer(pointer);
        else boom.MoveHookToDepth(BuildItController.LooseBrickZ);
    }

    /// <summary>Moves the empty hook to the depth of a loose brick, and picks up the brick if it is close enough.</summary>
    void Approach(BuildItKiroBrick brick, float depth)
    {
        boom.MoveHookToDepth(depth);
        if (CanGrab(brick)) Hold(brick);
    }

    bool CanGrab(BuildItKiroBrick brick) => IsNearHook(brick.Transform.Position) || IsNearHook(brick.hookPoint.Position);

    bool IsNearHook(Vector3 position) => Vector3.Distance(position, hookBase.Position) < BrickGrabDistance;

    void Hold(BuildItKiroBrick brick)
    {
        KiroBrick = brick;
        brick.AttachToHook(hookBase);
        Controller.PlayAudio("item_pickup");
        Controller.RandomFamilyBlockLook(brick.Transform);
        buildItCraneDriver.SetLookTarget(brick.Transform);
    }

    void MoveToRestPosition()
    {
        armBasePivot.Rotation = GeometryClasses.SmoothDampRotation(armBasePivot.Rotation, restRotation, ref turnVelocity, smoothTime: .4f);
        boom.MoveToRest();
        craneHook.MoveToRest();
    }

    public void OnDrag(PointerEvent pointer) { }
}
