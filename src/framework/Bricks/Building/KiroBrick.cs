namespace Mobbi;

/// <summary>
/// Toy brick that the player can drag and snap onto the pegs of a <see cref="BrickBuilding"/>. Falls if it is released anywhere else.
/// </summary>
public class KiroBrick : AbstractBrick, IPointerDown, IDragBegin, IDrag, IPointerUp, ICollisionEnter, IVisibleWhileDragged
{
    /// <summary>Fraction of its drag velocity that a brick keeps when it is released, from 0 to 1.</summary>
    protected internal const float RetainedVelocityFraction = .85f;

    /// <summary>Depth below the floor at which an off-screen falling brick is destroyed, in units.</summary>
    const float KillDepth = 20;

    /// <summary>Whether the brick belongs to the building's fixed base. Neither the player nor the vacuum cleaner can remove it.</summary>
    public bool isBase;

    /// <summary>Smoothing time for moving a dragged brick above a nearby peg, in seconds.</summary>
    public float snapSmoothTime = .08f;

    /// <summary>Smoothing time for lowering the brick onto a peg, in seconds.</summary>
    public float clickSmoothTime = .02f;

    /// <summary>Lower limit for dragging the brick: minimum Y coordinate in world space.</summary>
    public float floorLevel;

    /// <summary>Left limit for dragging the brick: minimum X coordinate in world space.</summary>
    public float leftWallPos = float.NegativeInfinity;

    /// <summary>Right limit for dragging the brick: maximum X coordinate in world space.</summary>
    public float rightWallPos = float.PositiveInfinity;

    /// <summary>Upper limit for dragging the brick: maximum Y coordinate in world space.</summary>
    public float roofLevel = float.PositiveInfinity;

    /// <summary>ID of the sound for the brick's first impact. Empty for none.</summary>
    public string dropSound = "";

    /// <summary>ID of the sound for pressing the brick. Empty for none.</summary>
    public string tapSound = "brick_tap";

    /// <summary>Pointer that is holding the brick, or null.</summary>
    protected PointerEvent? touchEventData;

    protected PhysicsBody? rgdbody;

    /// <summary>Drag velocity of the brick, in units per second.</summary>
    protected Vector3 velocity;

    protected bool interactable = true;

    readonly BrickDrag brickDrag;
    readonly BrickFall brickFall;
    Renderer? brickRenderer;
    Coroutine? dragRoutine;
    bool hasDropped;

    public KiroBrick()
    {
        brickDrag = new(this);
        brickFall = new(this);
    }

    /// <summary>Whether the brick is snapped onto a peg.</summary>
    public bool IsClicked { get; set; }

    public bool IsDragged { get; set; }

    /// <summary>Whether the brick is still in a menu. Does not affect the brick's own behaviour.</summary>
    public bool IsMenuItem { get; set; } = true;

    public PhysicsBody? Rigidbody => rgdbody;

    /// <summary>Whether the player can pick up the brick. Setting this property also ends the current touch.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            touchEventData = null;
        }
    }

    bool IDragListener.CanBeDragged => BrickBuilding.Instance.IsAlive() && IsDraggable;

    /// <inheritdoc cref="BrickFall.Target"/>
    internal Vector3? FallTarget => brickFall.Target;

    /// <summary>Whether the brick is loose: neither held by a pointer nor snapped onto a peg.</summary>
    internal bool IsFree => touchEventData is null && !IsClicked;

    protected static BrickBuilding Building => BrickBuilding.Instance;

    protected bool IsAnchored => Building.AnchoredKiroBricks.Contains(this);

    /// <summary>
    /// Whether the player can pick up the brick right now. False for base bricks and for bricks with another brick on top.
    /// </summary>
    protected bool IsDraggable => interactable && !isBase && (!IsAnchored || IsTopBrick());

    /// <summary>
    /// Whether pressing the brick plays <see cref="tapSound"/>, even if the brick cannot be picked up. By default, false if another
    /// component on the object also handles pointer events.
    /// </summary>
    protected virtual bool PlaysTapSound => this.GetAll<IPointerListener>().Count == 1;

    /// <summary>Whether the brick snaps into place by itself when it comes to rest on free pegs after a fall.</summary>
    protected virtual bool ConnectsAutomatically => true;

    bool HasFallenOutOfView => brickRenderer is { IsVisible: false } && Transform.Position.Y < floorLevel - KillDepth;

    /// <summary>
    /// Initialises the brick. Can run twice: immediately when a menu dispenses the brick, and again when the engine starts the component.
    /// </summary>
    protected override void OnStarted()
    {
        rgdbody = this.Get<PhysicsBody>();
        SetWorldOutline();
    }

    /// <summary>Initialises a newly spawned brick immediately, without waiting for the engine to start it.</summary>
    protected void StartEarly() => OnStarted();

    protected override void OnEnabled()
    {
        brickRenderer = this.GetInChildren<Renderer>(includeInactive: true);
        brickRenderer?.BecameInvisible += OnBecameInvisible;
    }

    /// <summary>Plays the scale-up animation of a newly spawned brick. Does nothing by default.</summary>
    public virtual void ScaleSpawn() { }

    /// <summary>Hands an ongoing drag over to this brick after it has been pulled out of a menu.</summary>
    public void MenuDragOut(PointerEvent pointer)
    {
        StartEarly();
        Transform.Position = BrickDrag.GetPointUnder(pointer, Building.Plane) ?? Transform.Position;
        pointer.Pressed = Object;
        OnPointerDown(pointer);
        pointer.Dragged = Object;
        OnBeginDrag(pointer);
    }

    /// <summary>Places the brick at a dispenser, where a figure can pick it up for the building tutorial.</summary>
    public void DropFirstBrick(Transform dispenser)
    {
        StartEarly();
        Transform.Position = dispenser.Position;
        BecomeLoose();
    }

    /// <summary>
    /// Drops the brick from a screen position. It lands in front of the building, or on it if <see cref="BrickBuilding.catchesBricks"/> is
    /// true.
    /// </summary>
    public virtual void DropFromScreenPos(float x, float y)
    {
        StartEarly();
        rgdbody?.IsDynamic = true;
        BecomeLoose();
        if (Camera.Main?.RayThrough(new Vector2(x, y)) is not { } ray) return;
        if (brickFall.TryDropOntoBuilding(ray)) return;
        Transform.Position = GeometryClasses.FindIntersection(Building.LooseBrickPlane, ray) ?? Transform.Position;
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (PlaysTapSound) Sound.Play(tapSound, Transform);
        OnPointerDown(pointer);
    }

    /// <summary>Picks up the brick when it is pressed, if it is draggable and no other pointer is holding it.</summary>
    public virtual void OnPointerDown(PointerEvent pointer)
    {
        // If the release of the previous pointer was not reported, it no longer holds the brick.
        if (touchEventData is { IsDown: true } || !IsDraggable) return;
        touchEventData = pointer;
        rgdbody?.IsDynamic = false;
        velocity = default;
        brickDrag.BeginTouch(pointer);
    }

    void IDragBegin.OnDragBegin(PointerEvent pointer) => OnBeginDrag(pointer);

    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        Building.ReleaseBrick(this);
        Restart(ref dragRoutine, FollowPointer(pointer));
        Building.OnBrickDragBegin(this);
    }

    IEnumerator<Wait> FollowPointer(PointerEvent pointer)
    {
        Transform.Rotation = Quaternion.Identity;
        velocity = default;
        IsDragged = true;
        SetSolid(false);
        brickDrag.BeginDrag();
        ReleaseIfPointerUp(pointer);
        while (pointer == touchEventData && BrickBuilding.Instance.IsAlive())
        {
            brickDrag.MoveWithPointer(pointer);
            velocity = brickDrag.Velocity;
            yield return Wait.NextFrame;
            ReleaseIfPointerUp(pointer);
        }
        IsDragged = false;
        SetSolid(true);
    }

    /// <summary>
    /// Ends the drag without dropping the brick. If it is on a peg, it is part of the building again, and otherwise loose.
    /// </summary>
    protected void StopDrag()
    {
        dragRoutine?.Stop();
        IsDragged = false;
        BecomeLoose();
        if (IsClicked) Building.AnchorBrick(this);
    }

    // Releases the brick if the pointer that holds it has been lifted, but its release was not reported.
    void ReleaseIfPointerUp(PointerEvent pointer)
    {
        if (pointer == touchEventData && !pointer.IsDown) OnPointerUp(pointer);
    }

    /// <summary>Notifies the building that the brick is being dragged. The brick itself moves once per frame, not here.</summary>
    public virtual void OnDrag(PointerEvent pointer)
    {
        if (pointer == touchEventData) Building.OnBrickDrag(this);
    }

    void IPointerUp.OnPointerUp(PointerEvent pointer) => OnPointerUp(pointer);

    /// <summary>Releases the brick, which snaps onto a nearby peg or falls.</summary>
    /// <param name="pointer">Pointer that is holding the brick, or null if there is none.</param>
    public virtual void OnPointerUp(PointerEvent? pointer)
    {
        if (pointer == touchEventData) ConnectOrFall(pointer);
    }

    /// <summary>Drops the brick: snaps it onto the nearest peg within range, or lets it fall if there is none.</summary>
    /// <param name="pointer">Pointer that is dropping the brick, or null to drop it at its current position.</param>
    private protected void ConnectOrFall(PointerEvent? pointer)
    {
        Building.OnBrickPointerUp(this);
        var dropPosition = GetDropPosition(pointer);
        var target = FindTarget(dropPosition) ?? FindTargetBehind(pointer, dropPosition) ?? GetSnappingPegAndHolePair(dropPosition);
        if (target is { } pair)
        {
            Transform.SetPose(pair.SnapPosition, Quaternion.Identity);
            Connect();
        }
        else
        {
            StartFall();
            BlockUnCliked();
        }
        touchEventData = null;
    }

    /// <summary>Releases the brick as if the player had lifted the pointer. Does nothing if no pointer is holding it.</summary>
    public void ForcePointerUp()
    {
        if (touchEventData is { } pointer) OnPointerUp(pointer);
    }

    /// <summary>
    /// Drops the brick at its current position, as if the player had released it there. Does nothing while a pointer holds it.
    /// </summary>
    internal void DropInPlace() => OnPointerUp(null);

    // Returns the target for a brick that has been dropped in front of the building, but too far from any pegs. Null if there is none, if
    // the brick has been put down on the floor, or if it would jump back up to the building from which the player has pulled it.
    PegAndHolePair? FindTargetBehind(PointerEvent? pointer, Vector3 dropPosition)
    {
        bool isOnFloor = dropPosition.Y <= floorLevel;
        var outline = GetOutlineAt(default);
        if (pointer is null || isOnFloor || outline.Length == 0) return null;
        Vector2 min = outline.Aggregate(Vector2.Min);
        Vector2 size = outline.Aggregate(Vector2.Max) - min;
        var target = FindTargetUnderFinger(pointer, min, size) ?? FindCoveredTarget(dropPosition, size.Y);
        return target is { } pair && brickDrag.JumpsBack(dropPosition, pair.SnapPosition) ? null : target;
    }

    // Returns the target for a brick that the player holds by its edge: the one that the brick would have if it were under the finger.
    PegAndHolePair? FindTargetUnderFinger(PointerEvent pointer, Vector2 min, Vector2 size)
    {
        // Fraction of the brick's height below the finger. The player points either at the pegs, where the bottom of the brick belongs, or
        // at the space above them, where its centre belongs.
        const float HeightUnderFinger = .25f;
        if (BrickDrag.GetPointUnder(pointer, Building.Plane) is not { } point) return null;
        return FindTarget(ClampToDragArea(point - new Vector3(min + size * new Vector2(.5f, HeightUnderFinger), 0)));
    }

    // Returns the lowest target that the brick covers, for example if the player has dropped the middle of a tall brick on the pegs.
    PegAndHolePair? FindCoveredTarget(Vector3 dropPosition, float height)
    {
        const int Steps = 4;
        for (int i = 1; i <= Steps; i++)
            if (FindTarget(ClampToDragArea(dropPosition.Add(y: height * i / Steps))) is { } target) return target;
        return null;
    }

    // Returns the position to which the pointer has dragged the brick, or the brick's own position if no pointer holds it.
    Vector3 GetDropPosition(PointerEvent? pointer) =>
        pointer is null ? ClampToDragArea(Transform.Position) : brickDrag.GetTargetPosition(pointer, Building.Plane);

    /// <summary>Clamps a position to the area in which the brick can be dragged, in world space.</summary>
    protected internal virtual Vector3 ClampToDragArea(Vector3 point)
    {
        float maxY = MathF.Max(floorLevel, roofLevel);
        return point with { X = Math.Clamp(point.X, leftWallPos, rightWallPos), Y = Math.Clamp(point.Y, floorLevel, maxY) };
    }

    /// <summary>
    /// Returns the place on the building where the brick belongs if it is dropped at a position, or null if there is none. By default, the
    /// nearest pegs.
    /// </summary>
    protected virtual PegAndHolePair? FindTarget(Vector3 dropPosition) => GetSnappingPegAndHolePair(dropPosition);

    void Connect()
    {
        BrickInvitationLocked(this);
        BlockCliked();
    }

    /// <summary>Adds a brick, usually this one, to the building and marks this brick as snapped onto a peg.</summary>
    public void BrickInvitationLocked(KiroBrick brick)
    {
        UpdateWorldOutline();
        Building.AnchorBrick(brick);
        IsClicked = true;
    }

    /// <summary>Snaps the brick into the building at its current position, as if the player had dropped it there.</summary>
    public void SnapBrick()
    {
        brickDrag.SetSnapPosition(Transform.Position);
        Connect();
    }

    /// <summary>Called after the brick has snapped onto a peg. Does nothing by default.</summary>
    protected virtual void BlockCliked() { }

    /// <summary>Detaches the brick from the building and lets it fall with part of its drag velocity.</summary>
    protected void StartFall() => StartFall(velocity);

    /// <summary>Detaches the brick from the building and lets it fall with part of the given drag velocity.</summary>
    /// <param name="dragVelocity">
    /// Velocity in units per second. The brick keeps <see cref="RetainedVelocityFraction"/> of it.
    /// </param>
    protected void StartFall(Vector3 dragVelocity)
    {
        Building.ReleaseBrick(this);
        brickFall.Begin(dragVelocity);
        IsClicked = false;
        BecomeLoose();
        if (ConnectsAutomatically) brickFall.ConnectAtRest();
    }

    /// <summary>Called when the brick starts to fall because it was released away from any free peg. Does nothing by default.</summary>
    protected virtual void BlockUnCliked() { }

    protected void BecomeLoose()
    {
        SetSolid(true);
        if (!Building.LooseBricks.Contains(this)) Building.LooseBricks.Add(this);
        Building.UpdateResetButtonState();
    }

    /// <summary>
    /// Switches the brick's colliders between solid and trigger. A dragged brick is not solid, so that it cannot push other bricks
    /// off-screen.
    /// </summary>
    protected internal void SetSolid(bool isSolid)
    {
        foreach (var collider in this.GetAllInChildren<Collider>(includeInactive: true))
            if (!IsHeldByFigure(collider)) collider.IsTrigger = !isSolid;

        // Whether a collider belongs to an object that is held by a sitting figure. Such objects keep their colliders, because they would
        // fall through the ground when they are thrown.
        bool IsHeldByFigure(Collider collider) =>
            collider.GetInParents<PhysicsBody>() is { } body && body.Transform.IsDescendantOf(Transform) && body.Get<KiroBrick>() is null;
    }

    void ICollisionEnter.OnCollisionEnter(Contact contact)
    {
        if (!hasDropped) Sound.Play(dropSound, Transform);
        hasDropped = true;
    }

    /// <summary>Stops the falling brick in mid-air, so that a character can catch it. The player can no longer pick it up.</summary>
    public void Catch()
    {
        brickFall.Stop();
        rgdbody?.IsDynamic = false;
        Interactable = false;
    }

    /// <summary>Whether the brick is part of the building with no other brick on top.</summary>
    public virtual bool IsTopBrick() => IsAnchored && !CollidesAt(Transform.Position.Add(y: Building.pegHeight));

    /// <summary>Whether the brick would collide with other bricks or characters on the building at a given position.</summary>
    internal bool CollidesAt(Vector3 position)
    {
        // The brick's own outline is moved instead of a copy, because the building only ignores collisions of the brick with its own
        // outline.
        UpdateWorldOutline(position.X, position.Y);
        bool collides = Building.OutlineCollidesAnchoredBricks(OutlineWorld);
        UpdateWorldOutline();
        return collides;
    }

    /// <summary>
    /// Returns the peg and hole that would snap together if the brick were dropped at a position. Null if no free peg is within range.
    /// </summary>
    public virtual PegAndHolePair? GetSnappingPegAndHolePair(Vector3 position) =>
        Camera.Main is { } camera ? PegSearch.FindNearest(this, position, camera) : null;

    /// <summary>Returns the pegs of another brick in the building that this brick fits onto. By default, all of them.</summary>
    protected internal virtual Transform[] GetPegs(KiroBrick anchored) => anchored.pegs;

    /// <summary>
    /// Whether the brick can be inserted from the front at a position, even without free space above it. False by default.
    /// </summary>
    protected internal virtual bool CanInsertAt(Vector3 position) => false;

    /// <summary>Stores the brick's snap position on its current peg, used to detect when a drag pulls the brick off.</summary>
    /// <returns>False if there is no peg within range.</returns>
    public bool SetPrevSnapPosition()
    {
        if (GetSnappingPegAndHolePair(ClampToDragArea(Transform.Position)) is not { } pair) return false;
        brickDrag.SetSnapPosition(pair.SnapPosition);
        return true;
    }

    protected override void OnPhysicsStep()
    {
        if (rgdbody is not { IsDynamic: true } body) return;
        // A brick that was thrown out of view may never have been visible, so there is no event when it becomes invisible.
        if (HasFallenOutOfView) OnBecameInvisible();
        brickFall.LimitSpeed(body);
    }

    /// <summary>Destroys the brick when it goes off-screen, unless it is part of the building.</summary>
    protected virtual void OnBecameInvisible()
    {
        if (!BrickBuilding.Instance.IsAlive()) return;
        Building.LooseBricks.Remove(this);
        if (IsAnchored || isBase) return;
        Object.Destroy();
        Building.UpdateResetButtonState();
    }

    /// <summary>Drops a dragged brick when the app loses focus, because no pointer-up event will follow.</summary>
    protected override void OnFocus(bool hasFocus)
    {
        if (hasFocus || !IsDragged) return;
        IsDragged = false;
        touchEventData = null;
        StartFall();
    }

    protected override void OnDisabled()
    {
        brickRenderer?.BecameInvisible -= OnBecameInvisible;
        // A disabled component does not receive the drag end event.
        IsDragged = false;
        SetSolid(true);
    }
}
