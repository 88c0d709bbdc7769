namespace Mobbi.SpaceExplorers;

/// <summary>
/// Somebody who travels over the planet: he stands on the ground, falls slowly, is drawn sideways or lifted by a finger, and sits on
/// geysers.
/// </summary>
public abstract class PlanetExplorer : Component, ISnappable
{
    /// <summary>Units a second gained each second: little, so that jumps are long.</summary>
    protected const float Gravity = 8;

    /// <summary>Seconds down from the shuttle.</summary>
    const float FloatTime = 4.5f;

    /// <summary>A finger that is so near beside him draws him nowhere.</summary>
    protected const float FingerDeadZone = .25f;

    /// <summary>Let go from so high above the ground, he bounces.</summary>
    const float BounceHeight = 1;

    public PlanetMissionController game = null!;
    public DraggableItem draggableItem = null!;
    public BaseSnapHole SnapHole { get; set; } = null!;

    /// <summary>The depth at which he travels.</summary>
    public float lane;

    /// <summary>Nearer to the other one he has arrived, and further off he goes after him.⧉2</summary>
    public float minTargetDistance = 2;
    public float maxTargetDistance = 2.8f;

    protected Vector3 velocity;
    Coroutine? own;
    float fallenFrom;

    /// <summary>The one whom he follows.</summary>
    public abstract PlanetExplorer Target { get; }

    public bool IsInsideShuttle { get; private set; } = true;

    /// <summary>He has stood on the ground, and can be played with.</summary>
    public bool HasLanded { get; private set; }

    public bool IsGrounded { get; private set; }

    /// <summary>A finger leads him along the ground.</summary>
    public bool IsLed { get; private set; }

    /// <summary>A finger carries him through the air.</summary>
    public bool IsLifted { get; private set; }

    public bool IsDragged => IsLed || IsLifted;

    /// <summary>On a geyser, perhaps.</summary>
    public BaseSnapPeg? Seat => SnapHole.AttachedPeg;

    public bool IsOnScreen => Camera.For(this).ToViewport(Transform.Position) is { X: > 0 and < 1 };

    protected bool IsSeated => Seat is not null;

    /// <summary>A finger can take him now.</summary>
    protected virtual bool MayBeTaken => HasLanded;

    /// <summary>He does something of his own that moves him.</summary>
    protected bool IsBusy => own is { IsRunning: true };

    protected float TargetDistance => MathF.Abs(Target.Transform.Position.X - Transform.Position.X);

    /// <summary>1 if the other one is to the right, else -1.</summary>
    protected float TargetSide => SideOf(Target.Transform.Position.X);

    Transform ISnappable.transform => Transform;

    /// <summary>Waits in the shuttle.</summary>
    public virtual void Board(Vector3 position)
    {
        IsInsideShuttle = true;
        IsGrounded = false;
        HasLanded = false;
        velocity = default;
        Transform.SetPose(position, Quaternion.Identity);
        Transform.LocalScale = new(.01f);
    }

    /// <summary>Out of the doors, and slowly down.</summary>
    public void CallFloatToPlanet(Vector3 from, float x) => Restart(ref own, FloatDown(from, x));

    /// <summary>Goes toward the side where a finger has tapped.</summary>
    public abstract void JumpDirection(float x);

    public float XUnder(PointerEvent pointer) =>
        DragPlane.Through(Transform.Position).PointUnder(pointer, Camera.For(this))?.X ?? Transform.Position.X;

    /// <summary>A finger leads him.</summary>
    protected abstract void DragDirection(float x);

    public abstract void Timeout();

    public virtual void AttachedToGeyser() { }

    public virtual void RemovedFromGeyser() { }

    /// <summary>Hops off whatever he sits on.</summary>
    public void CallJumpoffPeg()
    {
        if (!IsSeated) return;
        LeavePeg();
        velocity = new(0, 3.2f, 0);
        IsGrounded = false;
    }

    /// <summary>Is put beside the picture, and comes in again.</summary>
    /// <param name="side">1 is the right edge, -1 the left.</param>
    public void PlaceOffscreen(float side, float beyond)
    {
        LeavePeg();
        var camera = Camera.For(this);
        float x = side > 0 ? camera.RightEdge(Transform.Position, beyond).X : camera.LeftEdge(Transform.Position, beyond).X;
        velocity = default;
        Transform.Position = PlanetLoop.On(x, lane) + new Vector3(0, 1, 0);
        IsGrounded = false;
    }

    protected float SideOf(float x) => x >= Transform.Position.X ? 1 : -1;

    protected void Launch(Vector3 speed)
    {
        velocity = speed;
        IsGrounded = false;
    }

    /// <summary>Runs something that moves him, until a finger takes him.</summary>
    protected void RunSteps(IEnumerator<Wait> steps) => Restart(ref own, steps);

    protected virtual void HandleFloat() { }

    protected virtual void HandleLanded(float speed) { }

    /// <summary>He was dropped, and is off the ground once more.</summary>
    protected virtual void HandleBounce() { }

    protected virtual void HandleLift() { }

    protected virtual void HandleRelease() { }

    /// <summary>What he does by himself while he stands on the ground.</summary>
    protected virtual void MoveOnGround() { }

    protected abstract void HandleTap();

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

    protected override void OnUpdate()
    {
        if (IsInsideShuttle || IsLifted) return;
        // The other one has gone on, and would miss him.
        if (IsSeated && !IsOnScreen) CallJumpoffPeg();
        if (IsSeated) return;
        if (!IsBusy)
        {
            if (IsGrounded) MoveOnGround();
            Fall();
        }
    }

    // A finger that begins to go up or down lifts him, another one leads him.
    void HandleDragBegin(PointerEvent pointer)
    {
        draggableItem.ClearSnapPegs();
        if (!MayBeTaken) return;
        own?.Stop();
        var offset = pointer.Position - pointer.PressPosition;
        IsLed = !IsSeated && MathF.Abs(offset.X) > MathF.Abs(offset.Y);
        IsLifted = !IsLed;
        if (!IsLifted) return;
        draggableItem.AddSnapPegs(game.SeatPegs);
        draggableItem.DraggingPlane = DragPlane.Through(new(0, 0, lane));
        HandleLift();
    }

    void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer)
    {
        if (IsLed)
        {
            game.SetActiveExplorer(this);
            DragDirection(XUnder(pointer));
        }
        else if (IsLifted)
        {
            velocity = default;
            bool isOverPeg = draggableItem.NearestSnapPeg is not null;
            if (!isOverPeg) position = Camera.For(this).ClampToView(position, 1, PlanetLoop.HeightAt(position.X));
            Transform.Position = position with { Y = MathF.Max(position.Y, PlanetLoop.HeightAt(position.X) + (isOverPeg ? 0 : .25f)) };
        }
    }

    void HandleDragEnd(PointerEvent pointer)
    {
        if (!IsDragged) return;
        bool wasLed = IsLed;
        IsLifted = false;
        IsLed = false;
        HandleRelease();
        if (wasLed && MathF.Abs(XUnder(pointer) - Transform.Position.X) >= FingerDeadZone) JumpDirection(XUnder(pointer));
        fallenFrom = Transform.Position.Y - PlanetLoop.HeightAt(Transform.Position.X);
        IsGrounded = wasLed && IsGrounded;
    }

    void Fall()
    {
        var position = Transform.Position;
        if (IsGrounded && velocity.Y <= 0) velocity.Y = 0;
        else velocity.Y -= Gravity * Time.Delta;
        position += velocity * Time.Delta;
        position.Z = position.Z.MoveToward(lane, 2 * Time.Delta);
        float floor = PlanetLoop.HeightAt(position.X);
        if (position.Y <= floor || IsGrounded)
        {
            position.Y = floor;
            if (!IsGrounded) Land();
        }
        Transform.Position = position;
    }

    void Land()
    {
        float speed = -velocity.Y;
        game.Dust(Transform.Position);
        HasLanded = true;
        if (fallenFrom > BounceHeight && speed > 2)
        {
            fallenFrom = 0;
            velocity = velocity with { Y = .45f * speed };
            HandleBounce();
        }
        else
        {
            IsGrounded = true;
            velocity.Y = 0;
        }
        HandleLanded(speed);
    }

    void LeavePeg()
    {
        if (Seat is not { } peg) return;
        peg.Detach(this);
        RemovedFromGeyser();
    }

    IEnumerator<Wait> FloatDown(Vector3 from, float x)
    {
        var to = PlanetLoop.On(x, lane);
        HandleFloat();
        yield return Over(FloatTime, progress =>
        {
            Transform.Position = Vector3.Lerp(from, to, progress) + new Vector3(0, 1.6f * MathF.Sin(progress * MathF.PI), 0);
            Transform.LocalScale = new(MathF.Min(1, .15f + 2.5f * progress));
        });
        IsInsideShuttle = false;
        fallenFrom = 0;
        velocity = default;
    }
}
