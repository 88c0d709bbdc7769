using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>
/// A thing with which a child finds out what it is to weigh a lot, a little or nothing. It floats, sinks or falls; where everything is
/// heavy, it can hardly be lifted, and comes down with a crash.
/// </summary>
public sealed class GravityProp : BaseProp, ICollisionEnter
{
    /// <summary>Points over which a heavy thing lags behind the finger.</summary>
    const int historyLength = 50;

    const float fallDuration = .5f;

    /// <summary>How soon it takes up the speed that it should have.</summary>
    const float Responsiveness = 1.6f;

    /// <summary>Units a second from side to side, and units that it flies up at most.⧉2</summary>
    const float MaxSideSpeed = 7;
    const float MaxRiseSpeed = 3.2f;

    /// <summary>Heights between which it floats, where fingers get at it and no button hides it.⧉2</summary>
    const float MinHeight = 1;
    const float MaxHeight = 4.1f;

    /// <summary>How far inside the edge of the picture its middle comes to rest.</summary>
    public const float EdgeMargin = .4f;

    /// <summary>The same where it floats as high as the arrows, behind which a finger would leave the place.</summary>
    public const float ArrowMargin = 1.7f;

    /// <summary>Units a second that count as a landing, and with which it hops.⧉2</summary>
    const float LandingSpeed = 1;
    const float HopSpeed = 3;

    /// <summary>What it touches below this height is the ground.</summary>
    const float MaxGroundHeight = .1f;

    /// <summary>Puffs of dust where it lands.</summary>
    const int DustPuffCount = 5;

    /// <summary>One for all things: it is wherever the last one came down.</summary>
    public ParticleSystem dustParticles = null!;

    readonly Queue<Vector3> positionHistory = [];
    PhysicsBody rBody = null!;
    SinkingWrap wrap = null!;
    TweenSequence? fall;
    float floatHeight;

    // From the point that a finger holds to its middle.
    Vector3 grabOffset;

    /// <summary>It has come down.</summary>
    public event Action<GravityProp>? OnPropReachGround;

    public GravityPropData gravityPropData { get; } = new();

    public GravityState gravityState { get; private set; } = GravityState.Zero;

    /// <summary>Where it has come down, or is about to, if everything is heavy.</summary>
    public float? LandingX { get; private set; }

    /// <summary>How wide it is in the world.</summary>
    public float Width => this.Require<BoxCollider>().Size.X * Transform.Scale.X;

    bool IsHeld => IsAttached || touchInput.TouchData is not null;

    bool IsHeavy => gravityState == GravityState.Heavy;

    /// <summary>Takes part in what holds for all from now on.</summary>
    public void SetGravity(GravityState state)
    {
        gravityState = state;
        LandingX = null;
        fall?.Kill();
        gravityPropData.StartDrifting();
        rBody.Drag = state switch { GravityState.Zero => .1f, GravityState.Low => .8f, _ => .1f };
        wrap.sinks = state != GravityState.Zero;
        rBody.UsesGravity = state != GravityState.Zero;
        floatHeight = Chance.Range(MinHeight + 1, MaxHeight - .6f);
        if (state == GravityState.Zero) rBody.AngularVelocity = 25 * Chance.InSphere();
    }

    /// <summary>Falls like a stone, from wherever it is.</summary>
    public void HeavyGravityPropFall()
    {
        if (IsHeld) return;
        fall?.Kill();
        fall = Tweening.Sequence(this);
        LandingX = SceneController_ZGRV.Instance.gravityPropController.FindLandingX(this);
        fall.Append(Transform.MoveTo(fallDuration, x: LandingX, y: draggingPlane.Y).Eased(Ease.InQuad))
            .Join(Transform.RotateTo(dragRotation, fallDuration))
            .WhenDone(() => Land(Transform.Position with { Y = 0 }));
    }

    void ICollisionEnter.OnCollisionEnter(Contact contact)
    {
        if (contact.Speed <= LandingSpeed || gravityState == GravityState.Zero) return;
        Sound.PlayIfIdle(SFX.rem_brick_drop, Transform);
        // Heads are no ground.
        if (contact.Point.Y < MaxGroundHeight) Land(contact.Point);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        rBody = this.Require<PhysicsBody>();
        wrap = this.Require<SinkingWrap>();
        OnAttached += (_, _) => Sound.PlayIfIdle(SFX.rem_brick_click, Transform);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        SetGravity(gravityState);
        floatHeight = Transform.Position.Y;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        wrap.IsWorldWrapping = !IsHeld;
        // Nothing pushes about what is heavy: it comes down in one go, also when somebody lets go of it.
        rBody.IsDynamic = !IsHeld && !IsHeavy;
        if (IsHeavy && LandingX is null) HeavyGravityPropFall();
        // Hands are before and behind the others.
        var position = Transform.Position;
        if (!IsHeld && position.Z != draggingPlane.Z) Transform.Position =
            position with { Z = position.Z.MoveToward(draggingPlane.Z, Time.Delta) };
        if (IsDragging) gravityPropData.Follow(Transform.Position);
    }

    protected override void OnPhysicsStep()
    {
        if (!rBody.IsDynamic) return;
        if (gravityState == GravityState.Zero) Float();
        else LimitSpeed();
        // What is faster comes in at the other side.
        rBody.KeepReachable(gravityState == GravityState.Zero ? ArrowMargin : EdgeMargin);
    }

    /// <summary>Hops, as far as its weight lets it.</summary>
    protected override void HandleTap()
    {
        Sound.PlayIfIdle(SFX.rem_jump, Transform);
        if (!IsAttached && !IsHeavy) rBody.Velocity += new Vector3(Chance.Range(-1, 1f), HopSpeed, 0);
        else Transform.PunchScale(new(0, -.15f, 0), .5f);
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        fall?.Kill();
        base.HandleDragBegin(eventData);
        LandingX = null;
        positionHistory.Clear();
        grabOffset = Transform.Position - (DragPlane.GrabPoint(eventData, Transform.Position, Camera.Main) ?? Transform.Position);
        gravityPropData.Take(Transform.Position);
    }

    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        if (!IsHeavy)
        {
            base.HandleDragUpdate(eventData);
            return;
        }
        if (DraggingPlane.PointUnder(eventData, Camera.Main) is not { } point) return;
        // Whoever holds it has to let go, or it would hang on him from afar.
        Detach();
        positionHistory.Enqueue(point + grabOffset);
        if (positionHistory.Count > historyLength) positionHistory.Dequeue();
        var average = positionHistory.Aggregate(static (sum, one) => sum + one) / positionHistory.Count;
        Transform.Position = average with { Y = MathF.Max(average.Y, groundLevel) };
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        if (IsAttached) return;
        gravityPropData.LetGo();
        floatHeight = Transform.Position.Y;
        rBody.Velocity = gravityState == GravityState.Zero ? gravityPropData.Speed : gravityPropData.DragVelocity;
    }

    void Land(Vector3 position)
    {
        dustParticles.Transform.Position = position;
        dustParticles.Emit(DustPuffCount);
        OnPropReachGround?.Invoke(this);
    }

    // It rises or sinks to where it floats, and a throw takes it elsewhere.
    void Float()
    {
        var speed = gravityPropData.Speed;
        floatHeight = Math.Clamp(floatHeight + speed.Y * Time.PhysicsStep, MinHeight, MaxHeight);
        speed.Y = Math.Clamp(floatHeight - Transform.Position.Y, -1.5f, 1.5f) * 1.4f;
        rBody.Velocity += (speed - rBody.Velocity) * (Responsiveness * Time.PhysicsStep);
    }

    // Two that lie in each other do not shoot apart, and out of the world.
    void LimitSpeed()
    {
        var speed = rBody.Velocity;
        float up = MathF.Sqrt(2 * MaxRiseSpeed * MathF.Abs(Toybox.Physics.Gravity.Y));
        if (MathF.Abs(speed.X) > MaxSideSpeed || speed.Y > up)
            rBody.Velocity = speed with { X = Math.Clamp(speed.X, -MaxSideSpeed, MaxSideSpeed), Y = MathF.Min(speed.Y, up) };
    }
}
