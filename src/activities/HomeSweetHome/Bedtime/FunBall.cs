namespace Mobbi.HomeSweetHome;

/// <summary>
/// The beach ball and the teddy bear: thrown from child to child, they bounce, and they roll along the floor under a finger.
/// </summary>
public sealed class FunBall : BaseProp, ICollisionEnter, ITriggerEnter, ITriggerStay
{
    const float ThrowAngle = 60;
    const float RollingTurn = 250;
    const float MaxSpin = 1146;
    const float ReturnDelay = 1.5f;
    const float MaxFlightSeconds = .5f;
    const float EdgeMargin = .5f;

    public PhysicsBody physBody = null!;

    /// <summary>How high its middle is when it lies on the floor.</summary>
    public float floorLevel;

    /// <summary>From and to where a finger takes it.</summary>
    public Vector2 xBoundry = new(float.NegativeInfinity, float.PositiveInfinity);

    float previousX;
    float lostSeconds;
    double thrownAt;

    /// <summary>It begins to touch something, or somebody.</summary>
    public event Action<Collider, FunBall>? ContactStarted;

    public enum BallState { InPlay, Dragged, Thrown, Held, OffScreen }

    public BallState State { get; private set; } = BallState.OffScreen;

    /// <summary>Rolls into the picture.</summary>
    public void ReappearAt(Vector3 position, Vector3 force)
    {
        Detach();
        physBody.IsDynamic = false;
        Transform.SetPose(position, MobbiTottle.FacingCamera);
        SetState(BallState.InPlay);
        physBody.AddImpulse(force);
    }

    /// <summary>The same from the left.</summary>
    public void ComeIn() => ReappearAt(Camera.For(this).LeftEdge(new(0, 2, draggingPlane.Z), beyond: 1.25f), new(4, 0, 0));

    /// <summary>Waits beside the picture.</summary>
    public void Vanish()
    {
        CancelDrag();
        Detach();
        State = BallState.OffScreen;
        physBody.IsDynamic = false;
        Transform.Position = new(-20, floorLevel, draggingPlane.Z);
    }

    /// <summary>Lets it fall from whoever has it.</summary>
    public new void Release()
    {
        Detach();
        SetState(BallState.InPlay);
    }

    /// <summary>A throw that misses falls short, or goes too far.</summary>
    public void ThrowTo(Vector3 target, float chanceOfMisthrow)
    {
        CancelDrag();
        Detach();
        var from = Transform.Position;
        if (Chance.Happens(chanceOfMisthrow)) target = from + (target - from) * (Chance.Happens(.6f) ? .5f : 2);
        thrownAt = Time.Now;
        SetState(BallState.Thrown, LaunchVelocity(target - from, ThrowAngle), RandomSpin);
    }

    /// <summary>The speed with which something flies a way when it leaves at an angle.</summary>
    internal static Vector3 LaunchVelocity(Vector3 direction, float degrees)
    {
        float angle = float.DegreesToRadians(degrees);
        float tan = MathF.Tan(angle);
        float far = direction.With(y: 0).Length();
        // Straight down there is no such throw.
        float reach = MathF.Max(far + direction.Y / tan, 0);
        return (direction with { Y = far * tan }).Normalized() * MathF.Sqrt(-Toybox.Physics.Gravity.Y * reach / MathF.Sin(2 * angle));
    }

    public void OnCollisionEnter(Contact contact) => ContactStarted?.Invoke(contact.Other, this);

    public void OnTriggerEnter(Collider other) => ContactStarted?.Invoke(other, this);

    /// <summary>Whoever stands so near that it flies off right at him can catch it too.</summary>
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
        // Arms that give way squeeze it.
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
        if (position.Y == floorLevel) rotation = Quaternion.Normalize(Angle.Euler(0, 0, (previousX - position.X) * RollingTurn) * rotation);
        previousX = position.X;
        return (position, rotation);
    }

    protected override void HandleDragEnd(PointerEvent pointer)
    {
        if (IsAttached) return;
        SetState(BallState.InPlay, default, Transform.Position.Y > floorLevel + .1f ? RandomSpin : default);
    }

    /// <summary>Whatever has left the picture comes back after a moment.</summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (State is BallState.OffScreen or BallState.Held or BallState.Dragged) return;
        physBody.KeepReachable(EdgeMargin);
        var position = Transform.Position;
        var camera = Camera.For(this);
        bool isLost = position.Y < -1 || position.X < camera.LeftEdge(position, beyond: .2f).X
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
        // It flies where the children play, also when it comes out of a bed.
        Transform.Position = Transform.Position with { Z = draggingPlane.Z };
        physBody.IsDynamic = true;
        physBody.Velocity = velocity;
        physBody.AngularVelocity = spin;
    }
}
