namespace Mobbi.SpaceExplorers;

/// <summary>
/// Base class for the rover and the astronauts that explore the planet. The player can lead an explorer along the ground, or lift it and
/// put it on a geyser.
/// </summary>
public abstract class PlanetExplorer : Component, ISnappable
{
    enum DragMode { None, AlongGround, ThroughAir }

    /// <summary>Gravity for explorers, in units per second squared. Kept low for long jumps.</summary>
    protected const float Gravity = 8;

    /// <summary>Time for an explorer to float down from the shuttle to the ground, in seconds.</summary>
    const float FloatTime = 4.5f;

    /// <summary>Dead zone around the pointer: the horizontal distance within which the explorer stays put, in units.</summary>
    protected const float FingerDeadZone = .25f;

    /// <summary>Minimum drop height for an explorer to bounce, in units above the ground.</summary>
    const float BounceHeight = 1;

    /// <summary>Minimum vertical impact speed for an explorer to bounce, in units per second.</summary>
    const float MinBounceSpeed = 2;

    /// <summary>Fraction of the impact speed that an explorer keeps when it bounces.</summary>
    const float BounceFactor = .45f;

    /// <summary>Speed at which an explorer returns to its <see cref="lane"/>, in units per second.</summary>
    const float LaneReturnSpeed = 2;

    /// <summary>Upward speed of an explorer hopping off a peg, in units per second.</summary>
    const float JumpOffSpeed = 3.2f;

    public PlanetMissionController game = null!;
    public DraggableItem draggableItem = null!;

    /// <summary>World-space z coordinate of the lane that the explorer moves along.</summary>
    public float lane;

    /// <summary>Distance from <see cref="Target"/> at which the explorer stops following it, in units.</summary>
    public float minTargetDistance = 2;

    /// <summary>Distance from <see cref="Target"/> at which an astronaut starts following it, in units.</summary>
    public float maxTargetDistance = 2.8f;

    /// <summary>Velocity of the explorer, in units per second.</summary>
    protected Vector3 velocity;

    DragMode dragMode;
    Coroutine? scriptedMovement;

    /// <summary>Height above the ground at which the player dropped the explorer, in units.</summary>
    float dropHeight;

    /// <summary>The other explorer, which this one follows while the player is not controlling it.</summary>
    public abstract PlanetExplorer Target { get; }

    public bool IsInsideShuttle { get; private set; } = true;

    /// <summary>Whether the explorer has landed on the planet. It cannot be touched before that.</summary>
    public bool HasLanded { get; private set; }

    public bool IsGrounded { get; private set; }

    /// <summary>Whether the player is dragging the explorer along the ground.</summary>
    public bool IsDraggedAlongGround => dragMode == DragMode.AlongGround;

    /// <summary>Whether the player is dragging the explorer in mid-air.</summary>
    public bool IsDraggedThroughAir => dragMode == DragMode.ThroughAir;

    public bool IsDragged => dragMode != DragMode.None;

    public BaseSnapHole SnapHole { get; set; } = null!;

    public bool IsOnScreen => Camera.GetCameraOf(this).ToViewport(Transform.Position) is { X: > 0 and < 1 };

    /// <summary>Whether the explorer is on a geyser's peg (<see cref="BaseSnapPeg"/>).</summary>
    protected bool IsOnPeg => SnapHole.AttachedPeg is not null;

    /// <summary>Whether the player can currently drag the explorer.</summary>
    protected virtual bool CanBeDragged => HasLanded;

    /// <summary>Whether a scripted movement, such as floating down to the planet, is in progress.</summary>
    protected bool IsBusy => scriptedMovement is { IsRunning: true };

    float HeightAboveGround => Transform.Position.Y - PlanetLoop.GetHeight(Transform.Position.X);

    protected float TargetDistance => MathF.Abs(Target.Transform.Position.X - Transform.Position.X);

    /// <summary>Horizontal direction towards <see cref="Target"/>: 1 for right, -1 for left.</summary>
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

    /// <summary>Puts the explorer inside the shuttle, where it is shrunk out of sight.</summary>
    public virtual void BoardShuttle(Vector3 position)
    {
        IsInsideShuttle = true;
        IsGrounded = false;
        HasLanded = false;
        velocity = default;
        Transform.SetPose(position, Quaternion.Identity);
        Transform.LocalScale = new(.01f);
    }

    /// <summary>Moves the explorer towards a point that the player has tapped.</summary>
    /// <param name="x">World-space x coordinate of the tap.</param>
    public abstract void JumpDirection(float x);

    /// <summary>Prompts an idle player to tap or drag the explorer.</summary>
    public abstract void PromptPlayer();

    public virtual void AttachedToGeyser() { }

    public virtual void RemovedFromGeyser() { }

    /// <summary>Makes the explorer float down from the shuttle to the ground.</summary>
    /// <param name="x">World-space x coordinate of the landing spot.</param>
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

    /// <summary>Returns the world-space x coordinate under the pointer, at the explorer's depth.</summary>
    public float GetXUnder(PointerEvent pointer) =>
        DragPlane.CreateThrough(Transform.Position).GetPointUnder(pointer, Camera.GetCameraOf(this))?.X ?? Transform.Position.X;

    /// <summary>Makes the explorer hop off its peg. Does nothing if it is not on one.</summary>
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

    /// <summary>Places the explorer off-screen, at rest, ready to come back into view.</summary>
    /// <param name="side">Screen edge: 1 for right, -1 for left.</param>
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

    /// <summary>Returns the horizontal direction from the explorer towards an x coordinate: 1 for right, -1 for left.</summary>
    protected float DirectionTo(float x) => x >= Transform.Position.X ? 1 : -1;

    /// <summary>Launches the explorer into the air.</summary>
    /// <param name="launchVelocity">Initial velocity, in units per second.</param>
    protected void Launch(Vector3 launchVelocity)
    {
        velocity = launchVelocity;
        IsGrounded = false;
    }

    /// <summary>Runs a coroutine that moves the explorer. Stops if the player drags the explorer.</summary>
    protected void RunScriptedMovement(IEnumerator<Wait> steps) => Restart(ref scriptedMovement, steps);

    /// <summary>Moves the explorer towards the pointer. Called every frame while the player drags it along the ground.</summary>
    /// <param name="x">World-space x coordinate of the pointer.</param>
    protected abstract void DragDirection(float x);

    /// <summary>Called when the explorer leaves the shuttle to float down to the planet.</summary>
    protected virtual void HandleFloat() { }

    /// <summary>Called when the explorer hits the ground.</summary>
    /// <param name="speed">Vertical impact speed, in units per second.</param>
    protected virtual void HandleLanded(float speed) { }

    /// <summary>Called when the explorer bounces off the ground after being dropped.</summary>
    protected virtual void HandleBounce() { }

    /// <summary>Called when the player lifts the explorer off the ground.</summary>
    protected virtual void HandleLift() { }

    /// <summary>Called when the player releases the explorer after a drag.</summary>
    protected virtual void HandleRelease() { }

    /// <summary>Called every frame while the explorer is on the ground and not in a scripted movement.</summary>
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

    /// <summary>Applies the explorer's velocity for this frame, along the ground or in mid-air, and handles the landing.</summary>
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

    /// <summary>
    /// Returns the mode for a new drag: along the ground if it starts horizontally, or in mid-air if it starts vertically.
    /// </summary>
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
