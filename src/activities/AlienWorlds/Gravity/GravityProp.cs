using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>
/// Prop that responds to the gravity of the current world: it floats, sinks slowly or falls. Under high gravity, it lags behind the pointer
/// during a drag, and crashes to the ground when released.
/// </summary>
public sealed class GravityProp : BaseProp, ICollisionEnter, ICollisionStay, IFollowsPointer
{
    /// <summary>Minimum distance of a resting or falling prop's centre from the left and right edges of the screen, in units.</summary>
    public const float EdgeMargin = .4f;

    /// <summary>
    /// Minimum distance of a floating prop's centre from the left and right edges of the screen, in units. Larger than
    /// <see cref="EdgeMargin"/>, to keep the prop clear of the arrows for changing the sub-scene.
    /// </summary>
    public const float FloatingEdgeMargin = 1.7f;

    /// <summary>Minimum impact speed that counts as a landing, in units per second.</summary>
    const float LandingSpeed = 1;

    /// <summary>Upward velocity that a tap adds to the prop, in units per second.</summary>
    const float HopSpeed = 3;

    /// <summary>Maximum height of a contact point that counts as the ground, in units. Higher contacts are with other objects.</summary>
    const float MaxGroundHeight = .1f;

    /// <summary>Number of dust particles emitted when a prop lands.</summary>
    const int DustPuffCount = 5;

    /// <summary>Particle system for landing dust, shared by all props.</summary>
    public ParticleSystem dustParticles = null!;

    readonly HeavyDrag heavyDrag = new();
    readonly HeavyFall heavyFall;
    readonly PropHop hop;
    PhysicsBody rBody = null!;
    PropMotion motion = null!;
    SinkingWrap wrap = null!;

    public GravityProp()
    {
        heavyFall = new(this);
        hop = new(this);
    }

    /// <summary>Raised when the prop hits the ground.</summary>
    public event Action<GravityProp>? OnPropReachGround;

    public GravityPropData gravityPropData { get; } = new();

    public GravityState gravityState { get; private set; } = GravityState.Zero;

    /// <summary>
    /// X coordinate of the ground that the prop occupies or is about to land on. Null if the prop is held, or has not started to fall under
    /// high gravity.
    /// </summary>
    public float? LandingX
    {
        get
        {
            if (IsHeavy) return heavyFall.LandingX;
            return IsHeld ? null : hop.LandingX ?? Transform.Position.X;
        }
    }

    /// <summary>Width of the prop's collider, in world units.</summary>
    public float Width => this.Require<BoxCollider>().Size.X * Transform.Scale.X;

    /// <summary>Width of the ground that the prop occupies, in units. Larger than <see cref="Width"/> if a long prop lies down.</summary>
    public float OccupiedWidth
    {
        get
        {
            if (IsHeavy || hop.LandingX is not null) return Width;
            var bounds = this.Require<BoxCollider>().Bounds;
            return bounds.Max.X - bounds.Min.X;
        }
    }

    bool IsHeld => IsAttached || touchInput.TouchData is not null;

    bool IsHeavy => gravityState == GravityState.Heavy;

    bool IsWeightless => gravityState == GravityState.Zero;

    // A heavy prop lags behind the pointer.
    bool IFollowsPointer.FollowsPointer => IsDraggable && !IsHeavy;

    protected override void OnCreated()
    {
        base.OnCreated();
        rBody = this.Require<PhysicsBody>();
        motion = new(rBody, gravityPropData);
        wrap = this.Require<SinkingWrap>();
        OnAttached += (_, _) => Sound.PlayIfIdle(SFX.rem_brick_click, Transform);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        SetGravity(gravityState);
        motion.Height.Target = Transform.Position.Y;
    }

    /// <summary>Adapts the prop's behaviour to the gravity of a world.</summary>
    public void SetGravity(GravityState state)
    {
        const float LowGravityDrag = .8f;
        const float NormalDrag = .1f;
        const float MaxSpin = 25;
        gravityState = state;
        heavyFall.Cancel();
        hop.Cancel();
        gravityPropData.StartDrifting();
        rBody.Drag = state == GravityState.Low ? LowGravityDrag : NormalDrag;
        bool hasGravity = !IsWeightless;
        wrap.canSink = hasGravity;
        rBody.UsesGravity = hasGravity;
        motion.ChooseFloatHeight();
        if (!hasGravity) rBody.AngularVelocity = MaxSpin * GameRandom.PointInSphere();
    }

    /// <summary>Drops the prop to a free spot on the ground, under high gravity. Has no effect while the prop is held.</summary>
    public void HeavyGravityPropFall()
    {
        if (!IsHeld) heavyFall.Begin();
    }

    /// <summary>Emits landing dust, and raises <see cref="OnPropReachGround"/>.</summary>
    internal void Land(Vector3 position)
    {
        dustParticles.Transform.Position = position;
        dustParticles.Emit(DustPuffCount);
        OnPropReachGround?.Invoke(this);
    }

    void ICollisionEnter.OnCollisionEnter(Contact contact)
    {
        if (contact.Speed <= LandingSpeed || IsWeightless) return;
        Sound.PlayIfIdle(SFX.rem_brick_drop, Transform);
        // A landing on the head of an astronaut causes no dust.
        if (contact.Point.Y < MaxGroundHeight) Land(contact.Point);
    }

    // Makes a prop hop away from an astronaut or another prop above or below it. Otherwise, it would stay in mid-air, on the edge of a
    // collider, or between the astronaut's feet.
    void ICollisionStay.OnCollisionStay(Contact contact)
    {
        const float MinSteepness = .2f;
        const float MaxInsideDistance = .4f;
        bool isAtRest = rBody.IsDynamic && !IsWeightless && rBody.Velocity.Length() < LandingSpeed;
        if (!isAtRest || hop.LandingX is not null || !Pointers.CanBeDragged(contact.Other.Object)) return;
        var offset = Transform.Position - contact.Other.Transform.Position;
        bool isBeside = MathF.Abs(contact.Normal.Y) < MinSteepness && MathF.Abs(offset.X) > MaxInsideDistance;
        bool isBelowProp = offset.Y < 0 && contact.Other.Get<GravityProp>() is not null;
        if (!isBeside && !isBelowProp) hop.Begin();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        wrap.IsWorldWrapping = !IsHeld;
        // Under high gravity, a tween instead of the physics simulation moves the prop down, even after a drag.
        rBody.IsDynamic = !IsHeld && !IsHeavy && hop.LandingX is null;
        if (IsHeavy && LandingX is null) HeavyGravityPropFall();
        if (!IsHeld) ReturnToDraggingPlane();
        if (IsDragging) gravityPropData.UpdateTracking(Transform.Position);
    }

    /// <summary>Gradually moves a prop that was in an astronaut's hand back to the depth of the other props.</summary>
    void ReturnToDraggingPlane()
    {
        var position = Transform.Position;
        if (position.Z == draggingPlane.Z) return;
        Transform.Position = position with { Z = position.Z.MoveToward(draggingPlane.Z, Time.Delta) };
    }

    protected override void OnPhysicsStep()
    {
        if (!rBody.IsDynamic) return;
        if (IsWeightless) motion.Float();
        else motion.LimitSpeed();
        // Only a prop that is too fast to stop at the edge of the screen leaves it, and reappears on the other side.
        rBody.KeepReachable(IsWeightless ? FloatingEdgeMargin : EdgeMargin);
    }

    /// <summary>Makes the prop hop. If the prop is heavy or held, squashes it instead.</summary>
    protected override void HandleTap()
    {
        Sound.PlayIfIdle(SFX.rem_jump, Transform);
        bool canHop = !IsAttached && !IsHeavy;
        if (canHop) rBody.Velocity += new Vector3(GameRandom.Range(-1, 1f), HopSpeed, 0);
        else Transform.PunchScale(new(0, -.15f, 0), seconds: .5f);
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        heavyFall.Cancel();
        hop.Cancel();
        base.HandleDragBegin(eventData);
        var grabPoint = DragPlane.GetGrabPoint(eventData, Transform.Position, Camera.Main) ?? Transform.Position;
        heavyDrag.Begin(Transform.Position, grabPoint);
        gravityPropData.StartTracking(Transform.Position);
    }

    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        if (!IsHeavy)
        {
            base.HandleDragUpdate(eventData);
            return;
        }
        if (DraggingPlane.GetPointUnder(eventData, Camera.Main) is not { } point) return;
        // Make an astronaut release the prop immediately. Otherwise, it would lag behind while it is still attached.
        Detach();
        var position = heavyDrag.Follow(point);
        Transform.Position = position with { Y = MathF.Max(position.Y, groundLevel) };
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        if (IsAttached) return;
        gravityPropData.Throw();
        motion.Height.Target = Transform.Position.Y;
        rBody.Velocity = IsWeightless ? gravityPropData.TargetVelocity : gravityPropData.DragVelocity;
    }
}
