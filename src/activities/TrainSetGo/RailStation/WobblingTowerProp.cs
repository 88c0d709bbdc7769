using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Piece of luggage for the luggage tower. Physics simulates only its falls; code moves it while it is stacked, held or thrown.
/// </summary>
public class WobblingTowerProp : TwoHandedProp, ITouchedBeforeTrain
{
    const float HopHeight = 1.5f;
    const float HopSeconds = .5f;

    // Fraction of the velocity that a piece of luggage keeps when it bounces off the edge of its area.
    const float Restitution = .4f;

    /// <summary>Attach point on the lid for the next piece of the tower.</summary>
    public AttachPoint towerAttachPoint = null!;

    /// <summary>World-space bounds that the piece of luggage cannot leave.</summary>
    public Bounds allowedBounds;

    PhysicsBody rBody = null!;
    Collider shape = null!;

    /// <summary>Whether a figure can fetch this piece of luggage. False while it is moving, being dragged, or held by an adult.</summary>
    public bool CanBeFetched => IsTouchable && !IsDragging && Holder is not { IsAdult: true };

    protected override void OnCreated()
    {
        base.OnCreated();
        rBody = this.Require<PhysicsBody>();
        shape = this.Require<Collider>();
        SetOrigin(Transform.Position, Transform.EulerAngles);
    }

    // Does not call the base class, which would store the current position as the original position. By now, the piece of luggage may be in
    // a tower or in a figure's arms.
    protected override void OnStarted() { }

    /// <summary>Makes the piece of luggage topple over, to a random side. Has no effect while it is being dragged.</summary>
    public virtual void Fall()
    {
        if (IsDragging) return;
        rBody.IsDynamic = true;
        // Without a sideways push, the pieces of luggage would fall straight down and still form a tower.
        float push = GameRandom.Range(-1f, 1.6f);
        rBody.Velocity = new(push * 3, 1.5f, 0);
        rBody.AngularVelocity = new(0, 0, push * -110);
    }

    /// <summary>Detaches the piece of luggage before a throw, and disables its touch input and physics.</summary>
    public void TakeOff()
    {
        IsTouchable = false;
        Detach();
        rBody.IsDynamic = false;
    }

    /// <summary>Makes the piece of luggage hop into a figure's arms, even if the figure moves.</summary>
    public void HopIntoArms(PropHoldPoint arms)
    {
        TakeOff();
        RunCoroutine(Hop(arms));
    }

    IEnumerator<Wait> Hop(PropHoldPoint arms)
    {
        var startPosition = Transform.Position;
        var startRotation = Transform.Rotation;
        arms.ReserveFor(this);
        try
        {
            yield return Over(HopSeconds, progress =>
            {
                var position = Curves.GetThrowPosition(startPosition, arms.Transform.PointToWorld(armOffset), HopHeight, progress);
                Transform.SetPose(position, Blend.Lerp(startRotation, arms.Transform.Rotation, progress));
            });
            AttachToPoint(arms);
            IsTouchable = true;
        }
        finally { arms.CancelReservationFor(this); }
    }

    /// <summary>Cancels any movement of the piece of luggage, and makes it hop back to its original position.</summary>
    public void Reset()
    {
        StopCoroutines();
        Tweening.Kill(Transform);
        TakeOff();
        Transform.Parent = null;
        ReturnToOriginalPosition();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (rBody.IsDynamic) ReturnToAllowedBounds();
        // While a figure holds the piece or it is in flight, it must not push other objects away.
        bool passesThrough = !IsTouchable || IsDragging || Holder is not null;
        if (shape.IsTrigger != passesThrough) shape.IsTrigger = passesThrough;
    }

    void ReturnToAllowedBounds()
    {
        const float ReturnSpeed = 30;
        Vector3 position = Transform.Position;
        Vector3 overshoot = position - Vector3.Clamp(position, allowedBounds.Min, allowedBounds.Max);
        if (overshoot == Vector3.Zero) return;
        Transform.Position = position.MoveToward(position - overshoot, ReturnSpeed * Time.Delta);
        var direction = overshoot.Normalized();
        float outwardSpeed = MathF.Max(Vector3.Dot(rBody.Velocity, direction), 0);
        rBody.Velocity -= direction * outwardSpeed * (1 + Restitution);
    }

    protected override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation) =>
        (position with { Y = MathF.Min(position.Y, allowedBounds.Max.Y) }, rotation);

    protected override void HandleTouchBegin(PointerEvent eventData) => Sound.Restart(Audio_TrainSetGo.SFX.rem_brick_movement, Transform);

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        if (!IsAttached) this.Require<Props.Physics>().ResetPhysics();
    }
}
