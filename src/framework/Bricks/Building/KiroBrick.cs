namespace Mobbi;

/// <summary>
/// Brick that the player can drag and connect to the pegs of a <see cref="BrickBuilding"/>. If the brick is released elsewhere, it falls.
/// </summary>
public class KiroBrick : AbstractBrick, IPointerDown, IDragBegin, IDrag, IPointerUp, ICollisionEnter
{
    /// <summary>Fraction of the drag velocity that a released brick keeps.</summary>
    protected internal const float RetainedVelocityFraction = .85f;

    /// <summary>Depth below the floor at which a falling brick is destroyed, in units.</summary>
    const float KillDepth = 20;

    /// <summary>Whether the brick is part of the base, which neither the player nor the vacuum cleaner can remove.</summary>
    public bool isBase;

    /// <summary>Smoothing time for moving a dragged brick to the position above a nearby peg, in seconds.</summary>
    public float snapSmoothTime = .08f;

    /// <summary>Smoothing time for lowering the brick onto a peg, in seconds.</summary>
    public float clickSmoothTime = .02f;

    /// <summary>Minimum Y coordinate of a dragged brick, in world space.</summary>
    public float floorLevel;

    /// <summary>Minimum X coordinate of a dragged brick, in world space.</summary>
    public float leftWallPos = float.NegativeInfinity;

    /// <summary>Maximum X coordinate of a dragged brick, in world space.</summary>
    public float rightWallPos = float.PositiveInfinity;

    /// <summary>Maximum Y coordinate of a dragged brick, in world space.</summary>
    public float roofLevel = float.PositiveInfinity;

    /// <summary>ID of the sound that is played when the brick first falls onto another object. Empty for none.</summary>
    public string dropSound = "";

    /// <summary>ID of the sound that is played when the brick is pressed. Empty for none.</summary>
    public string tapSound = "brick_tap";

    /// <summary>Pointer that holds the brick, or null.</summary>
    protected PointerEvent? touchEventData;

    protected PhysicsBody? rgdbody;

    /// <summary>Velocity of the dragged brick in units per second.</summary>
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

    /// <summary>Whether the brick is connected to a peg.</summary>
    public bool IsClicked { get; set; }

    public bool IsDragged { get; set; }

    /// <summary>Whether the brick is in a menu. Not used by the brick itself.</summary>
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

    /// <summary>Whether the brick is loose: neither dragged nor connected to another brick.</summary>
    internal bool IsFree => touchEventData is null && !IsClicked;

    protected static BrickBuilding Building => BrickBuilding.Instance;

    protected bool IsAnchored => Building.AnchoredKiroBricks.Contains(this);

    /// <summary>Whether the player can currently pick up the brick. False for bases, and while there is another brick on top.</summary>
    protected bool IsDraggable => interactable && !isBase && (!IsAnchored || IsTopBrick());

    /// <summary>
    /// Whether the brick plays a sound when it is pressed, even if it cannot be picked up. False if another component reacts to the touch.
    /// </summary>
    protected virtual bool PlaysTapSound => this.GetAll<IPointerListener>().Count == 1;

    /// <summary>Whether the brick connects automatically when it has fallen onto free pegs.</summary>
    protected virtual bool ConnectsAutomatically => true;

    bool HasFallenOutOfView => brickRenderer is { IsVisible: false } && Transform.Position.Y < floorLevel - KillDepth;

    /// <summary>
    /// Initialises the brick. May be called twice: immediately by the menu that dispenses the brick, and in the next frame by the engine.
    /// </summary>
    protected override void OnStarted()
    {
        rgdbody = this.Get<PhysicsBody>();
        SetWorldOutline();
    }

    /// <summary>Initialises a brick that has just been created and is needed before its regular start.</summary>
    protected void StartEarly() => OnStarted();

    protected override void OnEnabled()
    {
        brickRenderer = this.GetInChildren<Renderer>(includeInactive: true);
        brickRenderer?.BecameInvisible += OnBecameInvisible;
    }

    /// <summary>Scales the brick up when it appears. Has no effect by default.</summary>
    public virtual void ScaleSpawn() { }

    /// <summary>Continues a drag that has pulled this brick out of a menu.</summary>
    public void MenuDragOut(PointerEvent pointer)
    {
        StartEarly();
        Transform.Position = BrickDrag.GetPointUnder(pointer, Building.Plane) ?? Transform.Position;
        pointer.Pressed = Object;
        OnPointerDown(pointer);
        pointer.Dragged = Object;
        OnBeginDrag(pointer);
    }

    /// <summary>Places the brick at a position where a figure can pick it up for the tutorial.</summary>
    public void DropFirstBrick(Transform dispenser)
    {
        StartEarly();
        Transform.Position = dispenser.Position;
        BecomeLoose();
    }

    /// <summary>
    /// Drops the brick from a screen position. It falls in front of the building, or onto it if <see cref="BrickBuilding.catchesBricks"/>
    /// is true.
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

    /// <summary>Picks up the brick if it is movable and no other pointer holds it. Called when the brick is pressed.</summary>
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

    // Releases the brick if the pointer that holds it has been lifted, but its release was not reported.
    void ReleaseIfPointerUp(PointerEvent pointer)
    {
        if (pointer == touchEventData && !pointer.IsDown) OnPointerUp(pointer);
    }

    /// <summary>
    /// Notifies the building that the brick is being dragged. The position of the brick is updated separately, once per frame.
    /// </summary>
    public virtual void OnDrag(PointerEvent pointer)
    {
        if (pointer == touchEventData) Building.OnBrickDrag(this);
    }

    void IPointerUp.OnPointerUp(PointerEvent pointer) => OnPointerUp(pointer);

    /// <summary>Releases the brick, which connects to a peg nearby or falls.</summary>
    /// <param name="pointer">The pointer that holds the brick, or null to release a brick that no pointer holds.</param>
    public virtual void OnPointerUp(PointerEvent? pointer)
    {
        if (pointer == touchEventData) ConnectOrFall(pointer);
    }

    /// <summary>
    /// Ends the touch of the brick. Connects the brick to a peg near the position at which it is dropped. Without such a peg, the brick
    /// falls.
    /// </summary>
    /// <param name="pointer">The pointer that drops the brick, or null to drop it at its current position.</param>
    private protected void ConnectOrFall(PointerEvent? pointer)
    {
        Building.OnBrickPointerUp(this);
        var dropPosition = GetSnapTarget(GetDropPosition(pointer));
        if (GetSnappingPegAndHolePair(dropPosition) is { } pair)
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

    /// <summary>Releases the brick as if the player had lifted the pointer. Has no effect if no pointer holds the brick.</summary>
    public void ForcePointerUp()
    {
        if (touchEventData is { } pointer) OnPointerUp(pointer);
    }

    /// <summary>Releases a brick that no pointer holds as if the player had dropped it at its current position.</summary>
    internal void DropInPlace() => OnPointerUp(null);

    // Returns the position to which the pointer has dragged the brick, or the brick's own position if no pointer holds it.
    Vector3 GetDropPosition(PointerEvent? pointer) =>
        pointer is null ? ClampToDragArea(Transform.Position) : brickDrag.GetTargetPosition(pointer, Building.Plane);

    /// <summary>Clamps a position to the area in which the brick can be dragged.</summary>
    protected internal virtual Vector3 ClampToDragArea(Vector3 point)
    {
        float maxY = MathF.Max(floorLevel, roofLevel);
        return point with { X = Math.Clamp(point.X, leftWallPos, rightWallPos), Y = Math.Clamp(point.Y, floorLevel, maxY) };
    }

    /// <summary>
    /// Returns the preferred position for a brick that is dropped. The brick connects to the peg nearest to this position.
    /// </summary>
    protected virtual Vector3 GetSnapTarget(Vector3 dropPosition) => dropPosition;

    void Connect()
    {
        BrickInvitationLocked(this);
        BlockCliked();
    }

    /// <summary>Adds a brick, usually this one, to the building, and marks this brick as connected.</summary>
    public void BrickInvitationLocked(KiroBrick brick)
    {
        UpdateWorldOutline();
        Building.AnchorBrick(brick);
        IsClicked = true;
    }

    /// <summary>Connects the brick at its current position, as if the player had dropped it there.</summary>
    public void SnapBrick()
    {
        brickDrag.SetSnapPosition(Transform.Position);
        Connect();
    }

    /// <summary>Called when the brick has been released and connected to a peg. Has no effect by default.</summary>
    protected virtual void BlockCliked() { }

    /// <summary>Removes the brick from the building, and lets it fall. It keeps some of its drag velocity.</summary>
    protected void StartFall() => StartFall(velocity);

    /// <summary>Removes the brick from the building, and lets it fall as if it had been dragged at the given velocity.</summary>
    /// <param name="dragVelocity">
    /// Velocity in units per second, of which the brick keeps <see cref="RetainedVelocityFraction"/>.
    /// </param>
    protected void StartFall(Vector3 dragVelocity)
    {
        Building.ReleaseBrick(this);
        brickFall.Begin(dragVelocity);
        IsClicked = false;
        BecomeLoose();
        if (ConnectsAutomatically) brickFall.ConnectAtRest();
    }

    /// <summary>Called when the brick has been released and falls. Has no effect by default.</summary>
    protected virtual void BlockUnCliked() { }

    protected void BecomeLoose()
    {
        SetSolid(true);
        if (!Building.LooseBricks.Contains(this)) Building.LooseBricks.Add(this);
        Building.UpdateResetButtonState();
    }

    /// <summary>
    /// Sets whether the brick collides with others. Dragged bricks do not collide, so that they cannot push other bricks out of view.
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

    /// <summary>Stops the fall of the brick, so that a character can catch it. After that, the player cannot touch the brick.</summary>
    public void Catch()
    {
        brickFall.Stop();
        rgdbody?.IsDynamic = false;
        Interactable = false;
    }

    /// <summary>Whether the brick is part of the building and has no other brick on top.</summary>
    public virtual bool IsTopBrick() => IsAnchored && !CollidesAt(Transform.Position.Add(y: Building.pegHeight));

    /// <summary>Whether the brick would collide with the building at a position.</summary>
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
    /// Returns the peg and hole that would connect if the brick was dropped at a position. Returns null if all pegs are too far away or
    /// blocked.
    /// </summary>
    public virtual PegAndHolePair? GetSnappingPegAndHolePair(Vector3 position) =>
        Camera.Main is { } camera ? PegSearch.FindNearest(this, position, camera) : null;

    /// <summary>Returns the pegs of a connected brick on which this brick fits.</summary>
    protected internal virtual Transform[] GetPegs(KiroBrick anchored) => anchored.pegs;

    /// <summary>Whether the brick can be inserted at a position from the front, without free space above it.</summary>
    protected internal virtual bool CanInsertAt(Vector3 position) => false;

    /// <summary>Stores the brick's position on its peg, which is used to detect when a drag removes the brick.</summary>
    /// <returns>False if there is no peg.</returns>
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

    /// <summary>Destroys the brick unless it is part of the building. Called when it is no longer visible to any camera.</summary>
    protected virtual void OnBecameInvisible()
    {
        if (!BrickBuilding.Instance.IsAlive()) return;
        Building.LooseBricks.Remove(this);
        if (IsAnchored || isBase) return;
        Object.Destroy();
        Building.UpdateResetButtonState();
    }

    /// <summary>Drops a dragged brick when the app loses focus, because the release of the pointer will not be reported.</summary>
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
