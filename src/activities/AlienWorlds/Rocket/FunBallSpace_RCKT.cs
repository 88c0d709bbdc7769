using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>
/// Ball beside the rocket, which rolls when dragged along the ground and bounces when dropped. It wraps around the left and right edges of
/// the screen.
/// </summary>
public sealed class FunBallSpace_RCKT : BaseProp, ICollisionEnter
{
    /// <summary>Rotation of the rolling ball per unit of horizontal distance, in degrees.</summary>
    const float RollDegreesPerUnit = 250;

    /// <summary>Maximum spin of a thrown ball about each axis, in degrees per second.</summary>
    const float MaxSpin = 400;

    /// <summary>Minimum height above the ground for a released ball to spin, in units.</summary>
    const float AirborneHeight = .1f;

    /// <summary>Minimum impact speed for the ball to make a sound, in units per second.</summary>
    const float MinAudibleSpeed = .8f;

    /// <summary>Minimum distance of a resting ball from the edge of the screen, in units.</summary>
    const float EdgeMargin = .6f;

    public PhysicsBody physBody = null!;
    public SinkingWrap wrap = null!;

    VelocityTracker dragTracker;

    /// <summary>X coordinate of the dragged ball in the previous frame.</summary>
    float previousX;

    protected override void OnCreated()
    {
        base.OnCreated();
        OnAttached += (_, _) =>
        {
            physBody.IsDynamic = false;
            PlayBounceSound();
        };
        // If a figure releases the ball by itself, no drag ends, so the physics simulation has to be resumed here.
        OnDetached += (_, _) => physBody.IsDynamic = !IsDragging;
    }

    void PlayBounceSound() => Sound.PlayIfIdle(SFX.spsh_ball_bounce, Transform);

    void ICollisionEnter.OnCollisionEnter(Contact contact)
    {
        if (contact.Speed > MinAudibleSpeed) PlayBounceSound();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        wrap.IsWorldWrapping = touchInput.TouchData is null && !IsAttached;
        // During the rocket's flight, the camera moves up, but the ball has to stay on the ground.
        wrap.staysBelow = SceneController_RCKT.Instance.launcher.rocketState == RocketState.Launched;
        if (IsDragging) dragTracker.Update(Transform.Position);
    }

    protected override void OnPhysicsStep()
    {
        // Only a ball that is too fast to stop at the edge of the screen leaves it, and reappears on the other side.
        if (wrap.IsWorldWrapping) physBody.KeepReachable(EdgeMargin);
    }

    protected override void HandleTap()
    {
        const float MaxSideSpeed = 2;
        const float HopSpeed = 6;
        if (!IsAttached) physBody.Velocity = new(GameRandom.Range(-MaxSideSpeed, MaxSideSpeed), HopSpeed, 0);
        PlayBounceSound();
    }

    // Stops the ball when the player touches it, so that it stays under the pointer.
    protected override void HandleTouchBegin(PointerEvent eventData)
    {
        physBody.IsDynamic = false;
        wrap.IsWorldWrapping = false;
    }

    protected override void HandleTouchEnd(PointerEvent eventData) => physBody.IsDynamic = !IsAttached;

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        base.HandleDragBegin(eventData);
        physBody.IsDynamic = false;
        dragTracker = new(Transform.Position);
        previousX = Transform.Position.X;
    }

    protected override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation)
    {
        rotation = Transform.Rotation;
        bool isOnGround = position.Y <= groundLevel;
        if (isOnGround)
        {
            float roll = (previousX - position.X) * RollDegreesPerUnit;
            rotation = Quaternion.Concatenate(rotation, Angle.Euler(0, 0, roll));
        }
        previousX = position.X;
        return (position, rotation);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        if (IsAttached) return;
        physBody.IsDynamic = true;
        physBody.Velocity = dragTracker.Velocity;
        bool isInAir = Transform.Position.Y > groundLevel + AirborneHeight;
        if (isInAir) physBody.AngularVelocity = MaxSpin * GameRandom.PointInSphere();
    }
}
