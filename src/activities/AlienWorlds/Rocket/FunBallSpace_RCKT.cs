using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>
/// The crew's ball. It rolls along under a finger, bounces, and comes in again at the other side when it rolls out of the picture.
/// </summary>
public sealed class FunBallSpace_RCKT : BaseProp, ICollisionEnter
{
    /// <summary>Degrees that it turns for each unit, and above the ground degrees a second about each axis when it is let go.⧉2</summary>
    const float RollDegreesPerUnit = 250;
    const float MaxSpin = 400;

    /// <summary>From this height on it is off the ground; from this speed on its bounce is heard.⧉2</summary>
    const float AirborneHeight = .1f;
    const float MinAudibleSpeed = .8f;

    /// <summary>How far inside the edge of the picture it comes to rest.</summary>
    const float EdgeMargin = .6f;

    public PhysicsBody physBody = null!;
    public SinkingWrap wrap = null!;

    VelocityTracker hand;
    float previousX;

    void ICollisionEnter.OnCollisionEnter(Contact contact)
    {
        if (contact.Speed > MinAudibleSpeed) Sound.PlayIfIdle(SFX.spsh_ball_bounce, Transform);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        OnAttached += (_, _) =>
        {
            physBody.IsDynamic = false;
            Sound.PlayIfIdle(SFX.spsh_ball_bounce, Transform);
        };
        // Whoever held it may have let go by himself.
        OnDetached += (_, _) => physBody.IsDynamic = !IsDragging;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        wrap.IsWorldWrapping = touchInput.TouchData is null && !IsAttached;
        wrap.staysBelow = SceneController_RCKT.Instance.launcher.rocketState == RocketState.Launched;
        if (IsDragging) hand.Update(Transform.Position);
    }

    protected override void OnPhysicsStep()
    {
        // What is faster comes in at the other side.
        if (wrap.IsWorldWrapping) physBody.KeepReachable(EdgeMargin);
    }

    protected override void HandleTap()
    {
        if (!IsAttached) physBody.Velocity = new(Chance.Range(-2, 2f), 6, 0);
        Sound.PlayIfIdle(SFX.spsh_ball_bounce, Transform);
    }

    /// <summary>It does not slip away from under a finger.</summary>
    protected override void HandleTouchBegin(PointerEvent eventData) => wrap.IsWorldWrapping = physBody.IsDynamic = false;

    protected override void HandleTouchEnd(PointerEvent eventData) => physBody.IsDynamic = !IsAttached;

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        base.HandleDragBegin(eventData);
        physBody.IsDynamic = false;
        hand = new(Transform.Position);
        previousX = Transform.Position.X;
    }

    protected override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation)
    {
        rotation = Transform.Rotation;
        if (position.Y <= groundLevel) rotation =
            Quaternion.Concatenate(rotation, Angle.Euler(0, 0, (previousX - position.X) * RollDegreesPerUnit));
        previousX = position.X;
        return (position, rotation);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        if (IsAttached) return;
        physBody.IsDynamic = true;
        physBody.Velocity = hand.Velocity;
        if (Transform.Position.Y > groundLevel + AirborneHeight) physBody.AngularVelocity = MaxSpin * Chance.InSphere();
    }
}
