namespace Mobbi.ConstructionSite;

/// <summary>
/// Wrecking ball on its rope. When the player pulls the ball, the crane's cabin turns slightly. On release, the cabin swings back and
/// carries the ball around.
/// </summary>
public sealed class WreckingBall : Component, IPointerDown, IPointerUp, IDragBegin, IDrag, ICollisionEnter
{
    /// <summary>Mass of the wrecking ball when it is tapped or a rider gets on. With its real mass, it would hardly move.</summary>
    const float JoltedMass = 3;

    /// <summary>Maximum time that the wrecking ball swings freely after a touch, in seconds.</summary>
    const float MaxSwingSeconds = 6;

    const float SwingingDrag = .4f;

    /// <summary>
    /// Drag of the wrecking ball while the player is idle. With less drag, the crane's idle prompt could make the ball hit the tower.
    /// </summary>
    const float IdleDrag = 4;

    /// <summary>Minimum speed at which a hit by the wrecking ball topples the tower, in units per second.</summary>
    const float MinTopplingSpeed = 3;

    /// <summary>Minimum speed at which a hit by the wrecking ball makes the crowd react, in units per second.</summary>
    const float MinReactionSpeed = 10;

    /// <summary>Spin of the wrecking ball's rider, in degrees per second for each unit per second of the ball's speed.</summary>
    const float RiderSpinFactor = 20;

    /// <summary>Multiplier for the swing strength after the player has pulled the ball to the left.</summary>
    const float LeftPullBoost = 1.5f;

    public WreckingCrane wreckingCrane = null!;

    /// <summary>
    /// Strength of the swing after a pull on the ball. The crane's cabin starts to rotate at this speed in degrees per second, for each
    /// degree by which the pull has turned it.
    /// </summary>
    public float swingSpring = 10;

    readonly BallForces forces;

    /// <summary>Rope between the wrecking ball and the tip of the crane's arm.</summary>
    DistanceJoint rope = null!;

    /// <summary>Length of the rope when it is not wound in, in units.</summary>
    float fullRopeLength;

    /// <summary>Game time of the last touch on the crane or the wrecking ball, in seconds.</summary>
    double lastUsedTime = double.NegativeInfinity;

    Plane draggingPlane;
    PointerEvent? touchEventData;

    /// <summary>Position of the pointer while the player pulls the wrecking ball, in world space.</summary>
    Vector3 dragTarget;

    /// <summary>Velocity of the wrecking ball before the collisions of the current physics step.</summary>
    Vector3 velocityBeforeHit;

    public WreckingBall() => forces = new(this);

    public bool IsPulled { get; private set; }

    public PhysicsBody Rigidbody { get; private set; } = null!;

    /// <summary>Builder riding on the wrecking ball, or null if there is none.</summary>
    public KeepOnWrecker? Operator { get; set; }

    static KeepOnWreckingActivityController Controller => KeepOnWreckingActivityController.Instance;

    protected override void OnStarted()
    {
        Rigidbody = this.Require<PhysicsBody>();
        rope = this.Require<DistanceJoint>();
        fullRopeLength = rope.MaxDistance!.Value;
        WindRope();
        draggingPlane = DragPlane.CreateThrough(Transform.Position);
    }

    /// <summary>Returns the vector from the wrecking ball to the pointer that pulls it.</summary>
    public Vector3 GetCurrentDragSpringVector() => dragTarget - Transform.Position;

    /// <summary>
    /// Winds in the rope while the crane's arm is low. Otherwise, the wrecking ball would lie on the ground, and its rider on the side.
    /// </summary>
    public void WindRope()
    {
        const float GroundClearance = .05f;
        float tipHeight = rope.ConnectedBody!.Transform.Position.Y;
        rope.MaxDistance = MathF.Min(fullRopeLength, tipHeight - 2 * WreckModels.BallRadius - GroundClearance);
    }

    /// <summary>Pushes the wrecking ball upwards.</summary>
    /// <param name="impulse">Strength of the push. Negative values push the ball down.</param>
    public void AddUpwardImpulse(float impulse) => Rigidbody.AddImpulse(new(0, impulse * Rigidbody.Mass / JoltedMass, 0));

    public void Bounce()
    {
        const float BounceImpulse = 20;
        const float SpinFactor = 20;
        AddUpwardImpulse(BounceImpulse);
        Rigidbody.AngularVelocity += new Vector3(0, 0, SpinFactor * GameRandom.Range(-5, 5f));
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
        Controller.RestartPromptTimeout();
        Bounce();
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (pointer == touchEventData) RunCoroutine(DragCoroutine(pointer));
    }

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        dragTarget = Transform.Position;
        IsPulled = true;
        while (pointer == touchEventData && pointer.IsDown)
        {
            Controller.RestartPromptTimeout();
            dragTarget = draggingPlane.GetPointUnder(pointer, Camera.GetCameraOf(this)) ?? dragTarget;
            wreckingCrane.FollowPull(dragTarget, lift: GetCurrentDragSpringVector().Y);
            yield return Wait.NextFrame;
        }
        IsPulled = false;
        Sound.Play("swish_big", Transform);
        bool wasPulledLeft = GetCurrentDragSpringVector().X < 0;
        wreckingCrane.SwingBack(wasPulledLeft ? LeftPullBoost * swingSpring : swingSpring);
    }

    public void OnDrag(PointerEvent pointer) { }

    public void OnCollisionEnter(Contact contact)
    {
        if (contact.Body is not { IsDynamic: true } || contact.Other.GetInParents<TowerBrick>() is null) return;
        if (contact.Speed > MinTopplingSpeed) Controller.wreckTower.PushBricks(velocityBeforeHit);
        if (contact.Speed > MinReactionSpeed) Controller.BallHitTower(contact.Speed);
    }

    protected override void OnPhysicsStep()
    {
        if (wreckingCrane.IsInUse) lastUsedTime = Time.Now;
        Rigidbody.Drag = Time.Now - lastUsedTime < MaxSwingSeconds ? SwingingDrag : IdleDrag;
        if (IsPulled) forces.Pull(GetCurrentDragSpringVector());
        else if (Controller.wreckTower.IsStanding) forces.SteerToward(Controller.wreckTower.WeakSpot);
        velocityBeforeHit = Rigidbody.Velocity;
        ReportSpeed();
    }

    /// <summary>Passes the wrecking ball's speed to the spectators, and to the builder riding on the ball.</summary>
    void ReportSpeed()
    {
        Controller.UpdateWreckingBallVelocity(velocityBeforeHit);
        Operator?.SetAngularSpinSpeed(Rigidbody.Velocity.Length() * RiderSpinFactor);
    }
}
