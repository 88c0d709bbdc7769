namespace Mobbi.HomeSweetHome;

/// <summary>Toy that the kids throw to each other: a beach ball or a teddy bear. Bounces, and rolls when dragged along the floor.</summary>
public sealed class FunBall : BaseProp, ICollisionEnter, ITriggerEnter, ITriggerStay
{
    /// <summary>Launch angle of a throw above the horizontal, in degrees.</summary>
    const float ThrowAngle = 60;

    /// <summary>Rotation of the toy per unit that it rolls, in degrees.</summary>
    const float DegreesPerUnit = 250;

    /// <summary>Maximum random spin of a thrown toy around each axis, in degrees per second.</summary>
    const float MaxSpin = 1146;

    /// <summary>Time that the toy stays off-screen before it rolls back in, in seconds.</summary>
    const float ReturnDelay = 1.5f;

    /// <summary>Grace period after a throw, in seconds, during which a kid who was already touching the toy can still catch it.</summary>
    const float LateCatchSeconds = .5f;

    /// <summary>Minimum distance between the toy and the edge of the screen, in units. Keeps the toy within the player's reach.</summary>
    const float EdgeMargin = .5f;

    public PhysicsBody physBody = null!;

    /// <summary>Height of the toy's centre when it lies on the floor, in units.</summary>
    public float floorLevel;

    /// <summary>Torque that rolls the toy back onto its feet, or 0 if it can come to rest in any position.</summary>
    public float uprightTorque;

    /// <summary>Drag limits of the toy: its minimum and maximum X coordinates.</summary>
    public Vector2 xBoundry = new(float.NegativeInfinity, float.PositiveInfinity);

    float previousX;

    /// <summary>Time that the toy has been off-screen, in seconds.</summary>
    float offscreenSeconds;

    /// <summary>Game time of the last throw, in seconds.</summary>
    double throwTime;

    /// <summary>Raised when the toy touches a collider. The arguments are the other collider and this toy.</summary>
    public event Action<Collider, FunBall>? ContactStarted;

    public enum BallState { InPlay, Dragged, Thrown, Held, OffScreen }

    public BallState State { get; private set; } = BallState.OffScreen;

    /// <summary>Teleports the toy to a position and applies an impulse to it.</summary>
    public void ReappearAt(Vector3 position, Vector3 force)
    {
        Detach();
        physBody.IsDynamic = false;
        Transform.SetPose(position, MobbiTottle.FacingCamera);
        MoveFreely(BallState.InPlay);
        physBody.AddImpulse(force);
    }

    /// <summary>Makes the toy roll onto the screen from the left.</summary>
    public void ComeIn()
    {
        const float EntranceHeight = 2, EntranceDistance = 1.25f, EntranceSpeed = 4;
        var position = Camera.GetCameraOf(this).GetLeftEdge(new(0, EntranceHeight, draggingPlane.Z), EntranceDistance);
        ReappearAt(position, new(EntranceSpeed, 0, 0));
    }

    /// <summary>Moves the toy off-screen instantly, until <see cref="ComeIn"/> is called.</summary>
    public void Vanish()
    {
        const float ParkingX = -20;
        CancelDrag();
        Detach();
        State = BallState.OffScreen;
        physBody.IsDynamic = false;
        Transform.Position = new(ParkingX, floorLevel, draggingPlane.Z);
    }

    /// <summary>Drops the toy from the holder's hands.</summary>
    public new void Release()
    {
        Detach();
        MoveFreely(BallState.InPlay);
    }

    /// <summary>Throws the toy at a target position. A throw that misses falls short or goes too far.</summary>
    /// <param name="chanceOfMisthrow">Probability that the throw misses, from 0 to 1.</param>
    public void ThrowTo(Vector3 target, float chanceOfMisthrow)
    {
        CancelDrag();
        Detach();
        var start = Transform.Position;
        if (GameRandom.Happens(chanceOfMisthrow)) target = GetMissedTarget(start, target);
        throwTime = Time.Now;
        MoveFreely(BallState.Thrown, GetLaunchVelocity(target - start, ThrowAngle), GetRandomSpin());
    }

    /// <summary>Calculates the initial velocity of a projectile that hits a target under gravity.</summary>
    /// <param name="offset">Offset from the launch position to the target.</param>
    /// <param name="degrees">Launch angle above the horizontal, in degrees.</param>
    internal static Vector3 GetLaunchVelocity(Vector3 offset, float degrees)
    {
        float angle = float.DegreesToRadians(degrees);
        float tan = MathF.Tan(angle);
        float distance = offset.With(y: 0).Length();
        // No velocity reaches a target far below at this angle, so the range is 0.
        float range = MathF.Max(distance + offset.Y / tan, 0);
        float speed = MathF.Sqrt(-Toybox.Physics.Gravity.Y * range / MathF.Sin(2 * angle));
        return (offset with { Y = distance * tan }).Normalized() * speed;
    }

    public void OnCollisionEnter(Contact contact) => ContactStarted?.Invoke(contact.Other, this);

    public void OnTriggerEnter(Collider other) => ContactStarted?.Invoke(other, this);

    /// <summary>
    /// Reports an ongoing contact as a new one shortly after a throw, so that a kid who was already touching the toy can catch it.
    /// </summary>
    public void OnTriggerStay(Collider other)
    {
        if (State is BallState.Thrown && Time.Now - throwTime < LateCatchSeconds) ContactStarted?.Invoke(other, this);
    }

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        base.HandleAttachedToPoint(point);
        State = BallState.Held;
        physBody.IsDynamic = false;
    }

    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        base.HandleDetachedFromPoint(point);
        // Resets the scale, which the animated arms of the holder may have changed.
        Transform.LocalScale = Vector3.One;
    }

    protected override void HandleDragBegin(PointerEvent pointer)
    {
        base.HandleDragBegin(pointer);
        State = BallState.Dragged;
        physBody.IsDynamic = false;
        previousX = Transform.Position.X;
    }

    protected override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation)
    {
        position = new(Math.Clamp(position.X, xBoundry.X, xBoundry.Y), MathF.Max(position.Y, floorLevel), position.Z);
        rotation = Transform.Rotation;
        bool isRolling = position.Y == floorLevel;
        if (isRolling) rotation = Quaternion.Normalize(Angle.Euler(0, 0, (previousX - position.X) * DegreesPerUnit) * rotation);
        previousX = position.X;
        return (position, rotation);
    }

    protected override void HandleDragEnd(PointerEvent pointer)
    {
        if (IsAttached) return;
        bool isInAir = Transform.Position.Y > floorLevel + .1f;
        MoveFreely(BallState.InPlay, spin: isInAir ? GetRandomSpin() : default);
    }

    /// <summary>Keeps the toy within the player's reach, and brings it back after it has been off-screen for a while.</summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (State is BallState.OffScreen or BallState.Held or BallState.Dragged) return;
        physBody.KeepReachable(EdgeMargin);
        physBody.AddTorque(new(0, 0, uprightTorque * Transform.Up.X));
        offscreenSeconds = IsOutOfSight() ? offscreenSeconds + Time.Delta : 0;
        if (offscreenSeconds > ReturnDelay) ComeIn();
    }

    static Vector3 GetMissedTarget(Vector3 start, Vector3 target)
    {
        bool fallsShort = GameRandom.Happens(.6f);
        return start + (target - start) * (fallsShort ? .5f : 2);
    }

    bool IsOutOfSight()
    {
        const float Margin = .2f;
        var position = Transform.Position;
        var camera = Camera.GetCameraOf(this);
        if (position.Y < -1 || position.X < camera.GetLeftEdge(position, Margin).X) return true;
        return position.X > camera.GetRightEdge(position, Margin).X;
    }

    static Vector3 GetRandomSpin() =>
        new(GameRandom.Range(-MaxSpin, MaxSpin), GameRandom.Range(-MaxSpin, MaxSpin), GameRandom.Range(-MaxSpin, MaxSpin));

    /// <summary>Hands the toy over to the physics simulation, with an initial velocity and angular velocity.</summary>
    void MoveFreely(BallState state, Vector3 velocity = default, Vector3 spin = default)
    {
        State = state;
        offscreenSeconds = 0;
        // The toy always moves in the plane of the children, even if it was thrown from a bed.
        Transform.Position = Transform.Position with { Z = draggingPlane.Z };
        physBody.IsDynamic = true;
        physBody.Velocity = velocity;
        physBody.AngularVelocity = spin;
    }
}
