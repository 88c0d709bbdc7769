namespace Mobbi.ConstructionSite;

/// <summary>The ball on its rope. Pulled, it bends the crane's cabin; let go, the cabin swings back and carries it round.</summary>
public sealed class WreckingBall : Component, IPointerDown, IPointerUp, IDragBegin, IDrag, ICollisionEnter
{
    /// <summary>From so many degrees on, the cabin follows only a fifth of a pull.</summary>
    const float FullPullAngle = 25;

    /// <summary>The spring between finger and ball, for each unit of mass, and the length from which it pulls no harder.⧉3</summary>
    const float Stiffness = 110;
    const float Damping = 13;
    const float MaxPullLength = 2;

    /// <summary>Taps and riders move it as if it were no heavier. With the mass that fells a tower it would not stir.</summary>
    const float JoltedMass = 3;

    /// <summary>
    /// Seconds for which it swings freely after play. Else it is damped, or an idle crane's wiggling would knock it against the tower.
    /// ⧉3</summary>
    const float MaxSwingSeconds = 6;
    const float SwingingDrag = .4f;
    const float IdleDrag = 4;

    /// <summary>
    /// So near and so fast it is led into the tower, by so much at most: else it may miss it, or fly over what is left of it.
    /// ⧉3</summary>
    const float SteeringDistance = 4;
    const float MinSteeringSpeed = 4;
    const float MaxSteering = 150;

    /// <summary>Speeds of hits that bring bricks down, and that the crowd gasps at.⧉2</summary>
    const float SweepingHit = 3;
    const float ShockingHit = 10;

    public WreckingCrane wreckingCrane = null!;

    /// <summary>Degrees a second of swing for each degree that the cabin was bent.</summary>
    public float swingSpring = 10;

    double lastPlayed = double.NegativeInfinity;
    Plane draggingPlane;
    PointerEvent? touchEventData;
    Vector3 dragTarget;

    /// <summary>Its velocity before the hits of a step.</summary>
    Vector3 velocityBeforeHit;

    public bool IsPulled { get; private set; }

    public PhysicsBody Rigidbody { get; private set; } = null!;

    /// <summary>Who rides on it.</summary>
    public KeepOnWrecker? Operator { get; set; }

    static KeepOnWreckingActivityController Site => KeepOnWreckingActivityController.Instance;

    public Vector3 GetCurrentDragSpringVector() => dragTarget - Transform.Position;

    /// <summary>A knock from below, or from above if it is less than 0.</summary>
    public void Jolt(float impulse) => Rigidbody.AddImpulse(new(0, impulse * Rigidbody.Mass / JoltedMass, 0));

    public void Bounce()
    {
        Jolt(20);
        Rigidbody.AngularVelocity += new Vector3(0, 0, 20 * Chance.Range(-5, 5f));
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (touchEventData is { IsDown: true }) return;
        touchEventData = pointer;
        Sound.Play("gong_small", Transform);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        touchEventData = null;
        if (pointer.IsDragging) return;
        Site.LastPromptTime = Time.Now;
        Bounce();
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (pointer == touchEventData) Run(DragCoroutine(pointer));
    }

    public void OnDrag(PointerEvent pointer) { }

    public void OnCollisionEnter(Contact contact)
    {
        if (contact.Body is not { IsDynamic: true } || contact.Other.GetAbove<TowerBrick>() is null) return;
        if (contact.Speed > SweepingHit) Site.wreckTower.TakeHit(velocityBeforeHit);
        if (contact.Speed > ShockingHit) Site.BallHitTower(contact.Speed);
    }

    protected override void OnStarted()
    {
        Rigidbody = this.Require<PhysicsBody>();
        draggingPlane = DragPlane.Through(Transform.Position);
    }

    protected override void OnPhysicsStep()
    {
        if (wreckingCrane.IsInUse) lastPlayed = Time.Now;
        Rigidbody.Drag = Time.Now - lastPlayed < MaxSwingSeconds ? SwingingDrag : IdleDrag;
        if (IsPulled)
        {
            // It weighs nothing meanwhile: hanging below the finger, it would make the arm rise.
            var pull = Vector3.Zero.MoveToward(GetCurrentDragSpringVector(), MaxPullLength);
            Rigidbody.AddForce((pull * Stiffness - Rigidbody.Velocity * Damping - Toybox.Physics.Gravity) * Rigidbody.Mass
                - Rigidbody.Force);
        }
        else if (Site.wreckTower.IsStanding) SteerToward(Site.wreckTower.WeakSpot);
        velocityBeforeHit = Rigidbody.Velocity;
        Site.UpdateWreckingBallVelocity(velocityBeforeHit);
        Operator?.SetAngularSpinSpeed(Rigidbody.Velocity.Length() * 20);
    }

    /// <summary>Bends its way toward a point ahead, without making it any faster.</summary>
    void SteerToward(Vector3 target)
    {
        var direction = target - Transform.Position;
        var velocity = Rigidbody.Velocity;
        float seconds = Vector3.Dot(direction, velocity) / velocity.LengthSquared();
        // One that only bounces stays where it is.
        if (velocity.With(y: 0).Length() < MinSteeringSpeed || seconds < .01f || direction.Length() > SteeringDistance) return;
        var bend = Vector3.Zero.MoveToward(2 * (direction - velocity * seconds) / (seconds * seconds), MaxSteering);
        // Hanging from the rope as heavily as before, a slow one would not get there.
        Rigidbody.AddForce((bend - Toybox.Physics.Gravity) * Rigidbody.Mass - Rigidbody.Force);
    }

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        var crane = wreckingCrane;
        dragTarget = Transform.Position;
        IsPulled = true;
        while (pointer == touchEventData && pointer.IsDown)
        {
            Site.LastPromptTime = Time.Now;
            dragTarget = draggingPlane.PointUnder(pointer, Camera.For(this)) ?? dragTarget;
            float bend = Angle.Difference(crane.CabinDefaultYaw, crane.YawToward(dragTarget));
            crane.CabinTargetYaw = crane.CabinDefaultYaw + bend * (1 - .8f * MathF.Min(MathF.Abs(bend) / FullPullAngle, 1));
            if (GetCurrentDragSpringVector().Y is var lift and (< -.5f or > .25f)) crane.PullArm(lift * 50);
            yield return Wait.Frame;
        }
        IsPulled = false;
        Sound.Play("swish_big", Transform);
        crane.SwingCabin(swingSpring * Angle.Difference(crane.CabinYaw, crane.CabinDefaultYaw)
            * (GetCurrentDragSpringVector().X < 0 ? 1.5f : 1));
    }
}
