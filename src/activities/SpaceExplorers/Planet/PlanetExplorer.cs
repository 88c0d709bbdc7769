namespace Mobbi.SpaceExplorers;

/// <summary>
/// Base class for the rover and the astronauts, which explore the planet. An explorer stands on the ground, falls slowly, and can sit on a
/// geyser. The player can lead the explorer along the ground or lift it.
/// </summary>
public abstract class PlanetExplorer : Component, ISnappable
{
    enum DragMode { None, AlongGround, ThroughAir }

    /// <summary>Gravitational acceleration of the explorers, in units per second squared. Low, so that jumps are long.</summary>
    protected const float Gravity = 8;

    /// <summary>Time an explorer takes to float down from the shuttle to the ground, in seconds.</summary>
    const float FloatTime = 4.5f;

    /// <summary>Dead zone around a pointer: the horizontal distance within which the explorer does not move towards it, in units.</summary>
    protected const float FingerDeadZone = .25f;

    /// <summary>Minimum height above the ground from which an explorer must be dropped to bounce, in units.</summary>
    const float BounceHeight = 1;

    /// <summary>Minimum vertical speed at which an explorer bounces off the ground, in units per second.</summary>
    const float MinBounceSpeed = 2;

    /// <summary>Fraction of the impact speed that an explorer keeps after a bounce.</summary>
    const float BounceFactor = .45f;

    /// <summary>Speed at which an explorer returns to its lane, in units per second.</summary>
    const float LaneReturnSpeed = 2;

    /// <summary>Vertical speed at which an explorer hops off a peg, in units per second.</summary>
    const float JumpOffSpeed = 3.2f;

    public PlanetMissionController game = null!;
    public DraggableItem draggableItem = null!;

    /// <summary>Lane of the explorer: the z coordinate at which it moves, in world space.</summary>
    public float lane;

    /// <summary>Distance from <see cref="Target"/> within which the explorer stops following it, in units.</summary>
    public float minTargetDistance = 2;

    /// <summary>Distance from <see cref="Target"/> beyond which an astronaut starts to follow it, in units.</summary>
    public float maxTargetDistance = 2.8f;

    /// <summary>Velocity of the explorer, in units per second.</summary>
    protected Vector3 velocity;

    DragMode dragMode;
    Coroutine? scriptedMovement;

    /// <summary>Height above the ground from which the player dropped the explorer, in units.</summary>
    float dropHeight;

    /// <summary>Other explorer, which this explorer follows while the player does not control it.</summary>
    public abstract PlanetExplorer Target { get; }

    public bool IsInsideShuttle { get; private set; } = true;

    /// <summary>Whether the explorer has landed since it left the shuttle. Before that, it cannot be touched.</summary>
    public bool HasLanded { get; private set; }

    public bool IsGrounded { get; private set; }

    /// <summary>Whether the player is dragging the explorer along the ground.</summary>
    public bool IsDraggedAlongGround => dragMode == DragMode.AlongGround;

    /// <summary>Whether the player is dragging the explorer through the air.</summary>
    public bool IsDraggedThroughAir => dragMode == DragMode.ThroughAir;

    public bool IsDragged => dragMode != DragMode.None;

    public BaseSnapHole SnapHole { get; set; } = null!;

    public bool IsOnScreen => Camera.GetCameraOf(this).ToViewport(Transform.Position) is { X: > 0 and < 1 };

    /// <summary>Whether the explorer is sitting on the peg (<see cref="BaseSnapPeg"/>) of a geyser.</summary>
    protected bool IsOnPeg => SnapHole.AttachedPeg is not null;

    /// <summary>Whether the player can currently drag the explorer.</summary>
    protected virtual bool CanBeDragged => HasLanded;

    /// <summary>Whether a coroutine is moving the explorer.</summary>
    protected bool IsBusy => scriptedMovement is { IsRunning: true };

    float HeightAboveGround => Transform.Position.Y - PlanetLoop.GetHeight(Transform.Position.X);

    protected float TargetDistance => MathF.Abs(Target.Transform.Position.X - Transform.Position.X);

    /// <summary>Horizontal direction from the explorer towards <see cref="Target"/>: 1 for right, -1 for left.</summary>
    protected internal float TargetSide => DirectionTo(Target.Transform.Position.X);

    Transform ISnappable.transform => Transform;

    protected override void OnCreated()
    {
        draggableItem.OnTap += _ =>
        {
            if (HasLanded && !IsDragged) HandleTap();
        };
        draggableItem.OnDragBegin += HandleDragBegin;
        draggableItem.OnDragUpdate += HandleDragUpdate;
        draggableItem.OnDragEnd += HandleDragEnd;
        draggableItem.OnAttachedToPeg += _ => AttachedToGeyser();
        draggableItem.OnRemovedFromPeg += _ => RemovedFromGeyser();
    }

    /// <summary>Puts the explorer into the shuttle.</summary>
    public virtual void BoardShuttle(Vector3 position)
    {
        IsInsideShuttle = true;
        IsGrounded = false;
        HasLanded = false;
        velocity = default;
        Transform.SetPose(position, Quaternion.Identity);
        Transform.LocalScale = new(.01f);
    }

    /// <summary>Moves the explorer towards a position that the player has tapped.</summary>
    /// <param name="x">X coordinate of the tap, in world space.</param>
    public abstract void JumpDirection(float x);

    /// <summary>Prompts the player to tap or drag this character. Called when the player has been idle for a while.</summary>
    public abstract void PromptPlayer();

    public virtual void AttachedToGeyser() { }

    public virtual void RemovedFromGeyser() { }

    /// <summary>Makes the explorer leave the shuttle and float down to the ground.</summary>
    /// <param name="x">X coordinate at which the explorer lands, in world space.</param>
    public void CallFloatToPlanet(Vector3 from, float x) => Restart(ref scriptedMovement, FloatDown(from, x));

    IEnumerator<Wait> FloatDown(Vector3 from, float x)
    {
        const float ArcHeight = 1.6f;
        var to = PlanetLoop.GetPointOnGround(x, lane);
        HandleFloat();
        yield return Over(FloatTime, progress =>
        {
            float height = ArcHeight * MathF.Sin(progress * MathF.PI);
            Transform.Position = Vector3.Lerp(from, to, progress) + new Vector3(0, height, 0);
            // The explorer grows to its full size while it leaves the shuttle.
            Transform.LocalScale = new(MathF.Min(1, .15f + 2.5f * progress));
        });
        IsInsideShuttle = false;
        dropHeight = 0;
        velocity = default;
    }

    /// <summary>Returns the x coordinate of the point below a pointer, in world space and at the depth of the explorer.</summary>
    public float GetXUnder(PointerEvent pointer) =>
        DragPlane.CreateThrough(Transform.Position).GetPointUnder(pointer, Camera.GetCameraOf(this))?.X ?? Transform.Position.X;

    /// <summary>Makes the explorer hop off its peg. Has no effect if it is not on a peg.</summary>
    public void CallJumpoffPeg()
    {
        if (!IsOnPeg) return;
        LeavePeg();
        Launch(new(0, JumpOffSpeed, 0));
    }

    void LeavePeg()
    {
        if (SnapHole.AttachedPeg is not { } peg) return;
        peg.Detach(this);
        RemovedFromGeyser();
    }

    /// <summary>Places the explorer beyond an edge of the screen, at rest, so that it can return onto the screen.</summary>
    /// <param name="side">1 for the right edge, -1 for the left edge.</param>
    /// <param name="distance">Distance beyond the edge, in units.</param>
    public void PlaceOffscreen(float side, float distance)
    {
        LeavePeg();
        var camera = Camera.GetCameraOf(this);
        float x = side > 0 ? camera.GetRightEdge(Transform.Position, distance).X : camera.GetLeftEdge(Transform.Position, distance).X;
        velocity = default;
        Transform.Position = PlanetLoop.GetPointOnGround(x, lane) + new Vector3(0, 1, 0);
        IsGrounded = false;
    }

    /// <summary>Returns the horizontal direction from the explorer to a position: 1 for right, -1 for left.</summary>
    protected float DirectionTo(float x) => x >= Transform.Position.X ? 1 : -1;

    /// <summary>Launches the explorer into the air with a velocity in units per second.</summary>
    protected void Launch(Vector3 launchVelocity)
    {
        velocity = launchVelocity;
        IsGrounded = false;
    }

    /// <summary>Starts a coroutine that moves the explorer. The coroutine stops when the player drags the explorer.</summary>
    protected void RunScriptedMovement(IEnumerator<Wait> steps) => Restart(ref scriptedMovement, steps);

    /// <summary>Moves the explorer towards the pointer that leads it. Called once per frame during the drag.</summary>
    /// <param name="x">X coordinate of the pointer, in world space.</param>
    protected abstract void DragDirection(float x);

    /// <summary>Called when the explorer leaves the shuttle.</summary>
    protected virtual void HandleFloat() { }

    /// <summary>Called when the explorer touches the ground.</summary>
    /// <param name="speed">Vertical speed of the impact, in units per second.</param>
    protected virtual void HandleLanded(float speed) { }

    /// <summary>Called when the explorer bounces off the ground after a drop.</summary>
    protected virtual void HandleBounce() { }

    /// <summary>Called when the player lifts the explorer.</summary>
    protected virtual void HandleLift() { }

    /// <summary>Called when the player releases the explorer.</summary>
    protected virtual void HandleRelease() { }

    /// <summary>Called once per frame while the explorer stands on the ground and no coroutine moves it.</summary>
    protected virtual void MoveOnGround() { }

    protected abstract void HandleTap();

    protected override void OnUpdate()
    {
        if (IsInsideShuttle || IsDraggedThroughAir) return;
        // An explorer on a peg that is off the screen hops off and follows the other explorer.
        if (IsOnPeg && !IsOnScreen) CallJumpoffPeg();
        if (IsOnPeg || IsBusy) return;
        if (IsGrounded) MoveOnGround();
        MoveByVelocity();
    }

    /// <summary>Moves the explorer by its velocity: along the ground, or through the air until it lands.</summary>
    void MoveByVelocity()
    {
        bool isStanding = IsGrounded && velocity.Y <= 0;
        if (isStanding) velocity.Y = 0;
        else velocity.Y -= Gravity * Time.Delta;
        var position = Transform.Position + velocity * Time.Delta;
        position.Z = position.Z.MoveToward(lane, LaneReturnSpeed * Time.Delta);
        float groundHeight = PlanetLoop.GetHeight(position.X);
        bool isLanding = !IsGrounded && position.Y <= groundHeight;
        if (IsGrounded || isLanding) position.Y = groundHeight;
        if (isLanding) Land();
        Transform.Position = position;
    }

    void Land()
    {
        float speed = -velocity.Y;
        game.StirUpDust(Transform.Position);
        HasLanded = true;
        bool isBouncing = dropHeight > BounceHeight && speed > MinBounceSpeed;
        if (isBouncing) Bounce(speed);
        else ComeToRest();
        HandleLanded(speed);
    }

    void Bounce(float impactSpeed)
    {
        dropHeight = 0;
        velocity.Y = BounceFactor * impactSpeed;
        HandleBounce();
    }

    void ComeToRest()
    {
        IsGrounded = true;
        velocity.Y = 0;
    }

    void HandleDragBegin(PointerEvent pointer)
    {
        draggableItem.ClearSnapPegs();
        if (!CanBeDragged) return;
        scriptedMovement?.Stop();
        dragMode = ChooseDragMode(pointer);
        if (IsDraggedThroughAir) Lift();
    }

    /// <summary>Returns the mode for a new drag: horizontal drags move the explorer along the ground, and vertical drags lift it.</summary>
    DragMode ChooseDragMode(PointerEvent pointer)
    {
        var pointerMovement = pointer.Position - pointer.PressPosition;
        bool isHorizontal = MathF.Abs(pointerMovement.X) > MathF.Abs(pointerMovement.Y);
        return isHorizontal && !IsOnPeg ? DragMode.AlongGround : DragMode.ThroughAir;
    }

    void Lift()
    {
        draggableItem.AddSnapPegs(game.GeyserPegs);
        draggableItem.DraggingPlane = DragPlane.CreateThrough(new(0, 0, lane));
        HandleLift();
    }

    void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer)
    {
        if (IsDraggedAlongGround)
        {
            game.SetActiveExplorer(this);
            DragDirection(GetXUnder(pointer));
        }
        else if (IsDraggedThroughAir) MoveThroughAir(position);
    }

    void MoveThroughAir(Vector3 position)
    {
        const float MinGroundClearance = .25f;
        velocity = default;
        bool isOverPeg = draggableItem.NearestSnapPeg is not null;
        if (!isOverPeg) position = Camera.GetCameraOf(this).ClampToView(position, margin: 1, PlanetLoop.GetHeight(position.X));
        float minY = PlanetLoop.GetHeight(position.X) + (isOverPeg ? 0 : MinGroundClearance);
        Transform.Position = position with { Y = MathF.Max(position.Y, minY) };
    }

    void HandleDragEnd(PointerEvent pointer)
    {
        if (!IsDragged) return;
        bool wasDraggedAlongGround = IsDraggedAlongGround;
        dragMode = DragMode.None;
        HandleRelease();
        if (wasDraggedAlongGround) JumpToPointer(pointer);
        else IsGrounded = false;
        dropHeight = HeightAboveGround;
    }

    void JumpToPointer(PointerEvent pointer)
    {
        float x = GetXUnder(pointer);
        if (MathF.Abs(x - Transform.Position.X) >= FingerDeadZone) JumpDirection(x);
    }
}
