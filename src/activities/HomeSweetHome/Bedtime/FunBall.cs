namespace Mobbi.HomeSweetHome;

/// <summary>
/// Toy that the children throw: the beach ball or the teddy bear. It bounces, and rolls when the player drags it along the floor.
/// </summary>
public sealed class FunBall : BaseProp, ICollisionEnter, ITriggerEnter, ITriggerStay
{
    /// <summary>Angle above the horizontal at which the toy is thrown, in degrees.</summary>
    const float ThrowAngle = 60;

    /// <summary>Rotation of the rolling toy, in degrees per unit.</summary>
    const float DegreesPerUnit = 250;

    /// <summary>Maximum random angular velocity on each axis, in degrees per second.</summary>
    const float MaxSpin = 1146;

    /// <summary>Time off the screen after which the toy returns, in seconds.</summary>
    const float ReturnDelay = 1.5f;

    /// <summary>Time after a throw during which a touched child can still catch the toy, in seconds.</summary>
    const float MaxFlightSeconds = .5f;

    /// <summary>Distance from the edge of the screen at which the toy is kept reachable, in units.</summary>
    const float EdgeMargin = .5f;

    public PhysicsBody physBody = null!;

    /// <summary>Height of the toy's centre when it lies on the floor, in units.</summary>
    public float floorLevel;

    /// <summary>Minimum and maximum X coordinate to which the player can drag the toy.</summary>
    public Vector2 xBoundry = new(float.NegativeInfinity, float.PositiveInfinity);

    float previousX;

    /// <summary>Time for which the toy has been off the screen, in seconds.</summary>
    float lostSeconds;

    /// <summary>Game time of the last throw, in seconds.</summary>
    double thrownAt;

    /// <summary>Raised when the toy touches an object or a figure.</summary>
    public event Action<Collider, FunBall>? ContactStarted;

    public enum BallState { InPlay, Dragged, Thrown, Held, OffScreen }

    public BallState State { get; private set; } = BallState.OffScreen;

    /// <summary>Puts the toy at a position, and lets it move with an impulse.</summary>
    public void ReappearAt(Vector3 position, Vector3 force)
    {
        Detach();
        physBody.IsDynamic = false;
        Transform.SetPose(position, MobbiTottle.FacingCamera);
        SetState(BallState.InPlay);
        physBody.AddImpulse(force);
    }

    /// <summary>Lets the toy roll onto the screen from the left.</summary>
    public void ComeIn() => ReappearAt(Camera.For(this).LeftEdge(new(0, 2, draggingPlane.Z), beyond: 1.25f), new(4, 0, 0));

    /// <summary>Puts the toy off the screen, where it waits for <see cref="ComeIn"/>.</summary>
    public void Vanish()
    {
        CancelDrag();
        Detach();
        State = BallState.OffScreen;
        physBody.IsDynamic = false;
        Transform.Position = new(-20, floorLevel, draggingPlane.Z);
    }

    /// <summary>Lets the toy fall from the hands of its holder.</summary>
    public new void Release()
    {
        Detach();
        SetState(BallState.InPlay);
    }

    /// <summary>Throws the toy at a target. With the given probability, it falls short or flies too far.</summary>
    public void ThrowTo(Vector3 target, float chanceOfMisthrow)
    {
        CancelDrag();
        Detach();
        var start = Transform.Position;
        if (Chance.Happens(chanceOfMisthrow))
        {
            bool fallsShort = Chance.Happens(.6f);
            target = start + (target - start) * (fallsShort ? .5f : 2);
        }
        thrownAt = Time.Now;
        SetState(BallState.Thrown, LaunchVelocity(target - start, ThrowAngle), RandomSpin);
    }

    /// <summary>Returns the initial velocity of an object that flies to a target under gravity.</summary>
    /// <param name="direction">Offset to the target.</param>
    /// <param name="degrees">Launch angle above the horizontal.</param>
    internal static Vector3 LaunchVelocity(Vector3 direction, float degrees)
    {
        float angle = float.DegreesToRadians(degrees);
        float tan = MathF.Tan(angle);
        float distance = direction.With(y: 0).Length();
        // A target far below has no solution. The range is then 0.
        float range = MathF.Max(distance + direction.Y / tan, 0);
        float speed = MathF.Sqrt(-Toybox.Physics.Gravity.Y * range / MathF.Sin(2 * angle));
        return (direction with { Y = distance * tan }).Normalized() * speed;
    }

    public void OnCollisionEnter(Contact contact) => ContactStarted?.Invoke(contact.Other, this);

    public void OnTriggerEnter(Collider other) => ContactStarted?.Invoke(other, this);

    /// <summary>Lets a child catch the toy who already touches it when it is thrown.</summary>
    public void OnTriggerStay(Collider other)
    {
        if (State is BallState.Thrown && Time.Now - thrownAt < MaxFlightSeconds) ContactStarted?.Invoke(other, this);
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
        // The animated arms of the holder may have scaled the toy.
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
        SetState(BallState.InPlay, default, isInAir ? RandomSpin : default);
    }

    /// <summary>Returns the toy to the screen after it has been lost for a while.</summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (State is BallState.OffScreen or BallState.Held or BallState.Dragged) return;
        physBody.KeepReachable(EdgeMargin);
        var position = Transform.Position;
        var camera = Camera.For(this);
        bool isLost = position.Y < -1
            || position.X < camera.LeftEdge(position, beyond: .2f).X
            || position.X > camera.RightEdge(position, beyond: .2f).X;
        lostSeconds = isLost ? lostSeconds + Time.Delta : 0;
        if (lostSeconds > ReturnDelay) ComeIn();
    }

    static Vector3 RandomSpin =>
        new(Chance.Range(-MaxSpin, MaxSpin), Chance.Range(-MaxSpin, MaxSpin), Chance.Range(-MaxSpin, MaxSpin));

    void SetState(BallState state, Vector3 velocity = default, Vector3 spin = default)
    {
        State = state;
        lostSeconds = 0;
        // A toy that was thrown from a bed also has to fly in the plane of the children.
        Transform.Position = Transform.Position with { Z = draggingPlane.Z };
        physBody.IsDynamic = true;
        physBody.Velocity = velocity;
        physBody.AngularVelocity = spin;
    }
}
