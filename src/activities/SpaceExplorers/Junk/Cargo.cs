namespace Mobbi.SpaceExplorers;

/// <summary>
/// A thing that has been lost in space. It drifts, can be caught, flicked and held, and comes in again at the other side of the picture if
/// it leaves that.
/// </summary>
public sealed class Cargo : Component, IHoldable, ISnappable
{
    /// <summary>
    /// The share of its speed that it keeps in each step of physics while it is too fast, and what is too fast, in units a second.
    /// ⧉2</summary>
    const float ZeroGDamp = .87f;
    const float ZeroGMaxVelocity = 3;

    /// <summary>Seconds between two looks at how fast the finger is, and what is left of that speed when it lets go.⧉2</summary>
    const float DragVelocityMeasureInterval = .05f;
    const float ThrowVelocityFactor = .9f;

    /// <summary>
    /// So near to an edge, in shares of the picture, there may be a button: it drifts on, back to where fingers get at it.
    /// </summary>
    const float ScreenMargin = .15f;

    /// <summary>Units that it keeps from somebody: what hovers before him looks as if he held it.</summary>
    const float ClearanceDistance = 2;

    public CargoType type;
    public DraggableItem draggable = null!;
    public BaseSnapHole SnapHole { get; set; } = null!;
    public Transform holdInHandsRef = null!;
    public ScreenWrap wrap = null!;
    public ParticleSystem tapParticles = null!;

    /// <summary>The depth at which all of them drift, so that they meet the hands and the doors.</summary>
    public float zPlane;

    PhysicsBody body = null!;
    Vector3 prevVelocityCheckPos;
    Vector3 dragVelocity;
    double timeOfLastDragVelocityCheck;
    Vector3? goal;

    /// <summary>It has been tapped.</summary>
    public event Action<Cargo>? Tapped;

    /// <summary>It was let go, perhaps on the cargo dock.</summary>
    public event Action<Cargo>? Dropped;

    /// <summary>It has been outside, so it counts when it comes back.</summary>
    public bool IsCollectible { get; set; }

    /// <summary>Whom it drifts past, as long as he does not come for it.</summary>
    public Transform? AvoidedTransform { get; set; }

    /// <summary>The astronaut has it.</summary>
    public bool IsGrabbed { get; private set; }

    /// <summary>Somebody has sent it off, and it does not just drift.</summary>
    public bool IsSent { get; private set; }

    public bool IsCatchable => Object.IsActive && !IsGrabbed && !wrap.IsSwitchingScreenSides && !draggable.IsDragging;

    public Vector3 Velocity
    {
        get => body.Velocity;
        set => (body.Velocity, goal, IsSent) = (value, null, true);
    }

    Transform ISnappable.transform => Transform;

    Transform IHoldable.Transform { get => Transform; set { } }

    Transform IHoldable.HoldInHandsRef { get => holdInHandsRef; set { } }

    bool IsFree => !IsGrabbed && SnapHole.AttachedPeg is null;

    /// <summary>Appears somewhere, free and at rest.</summary>
    public void Appear(Vector3 position)
    {
        Object.IsActive = true;
        Transform.SetPose(position, Quaternion.Identity);
        IsSent = false;
        IsCollectible = false;
        SetPhysicsEnabled(true);
        body.Velocity = default;
    }

    /// <summary>On board, or not lost yet: neither hands nor pegs have it any more.</summary>
    public void PutAway()
    {
        if (!Object.IsActive) return;
        DetachFromPeg();
        Released();
        Object.IsActive = false;
    }

    /// <summary>Drifts to a place, unless something else happens to it on the way.</summary>
    public void DriftTo(Vector3 position) => goal = position;

    /// <summary>Drifts back where it came from.</summary>
    public void Bump() => body.Velocity *= -1;

    public void Grabbed()
    {
        goal = null;
        IsGrabbed = true;
        SetPhysicsEnabled(false);
    }

    public void Released()
    {
        IsGrabbed = false;
        SetPhysicsEnabled(true);
    }

    public void DetachFromPeg()
    {
        if (SnapHole.AttachedPeg is not { } peg) return;
        peg.Detach(this);
        peg.SetAvailable(true);
        SetPhysicsEnabled(true);
    }

    protected override void OnCreated()
    {
        body = this.Require<PhysicsBody>();
        draggable.DraggingPlane = DragPlane.Through(new(0, 0, zPlane));
        draggable.OnTap += _ =>
        {
            tapParticles.Play();
            Sound.Fire("Mobbi_Tap", Transform);
            Tapped?.Invoke(this);
        };
        draggable.OnDragBegin += _ => HandleDragBegin();
        draggable.OnDragUpdate += (position, rotation, _) => HandleDragUpdate(position, rotation);
        draggable.OnDragEnd += _ => HandleDragEnd();
        draggable.OnAttachedToPeg += _ => SetPhysicsEnabled(false);
        draggable.OnRemovedFromPeg += _ => SetPhysicsEnabled(true);
    }

    protected override void OnPhysicsStep()
    {
        if (!IsFree || draggable.IsDragging) return;
        var speed = body.Velocity;
        if (goal is { } position)
        {
            speed = position - Transform.Position;
            if (speed.Length() < .4f) goal = null;
        }
        else if (speed.Length() > ZeroGMaxVelocity) speed *= ZeroGDamp;
        speed.Z = 4 * (zPlane - Transform.Position.Z);
        body.Velocity = speed + (SteerHomeward() + SteerAside()) * Time.PhysicsStep;
    }

    protected override void OnUpdate() => wrap.IsWorldWrapping = IsFree && !draggable.IsDragging;

    // A push away from the edges, in units a second for each second.
    Vector3 SteerHomeward()
    {
        var position = Camera.For(this).ToViewport(Transform.Position);
        return new Vector3(Push(position.X), Push(position.Y), 0);

        static float Push(float progress) => progress < ScreenMargin ? 1.5f : progress > 1 - ScreenMargin ? -1.5f : 0;
    }

    // The same away from him.
    Vector3 SteerAside()
    {
        if (!AvoidedTransform.IsAlive()) return default;
        var offset = (Transform.Position - AvoidedTransform.Position) with { Z = 0 };
        return offset.Length() < ClearanceDistance ? 3 * offset.Normalized() : default;
    }

    void HandleDragBegin()
    {
        dragVelocity = default;
        Velocity = default;
        (timeOfLastDragVelocityCheck, prevVelocityCheckPos) = (Time.Now, Transform.Position);
    }

    void HandleDragUpdate(Vector3 position, Quaternion rotation)
    {
        Transform.SetPose(position, rotation);
        if (Time.Now - timeOfLastDragVelocityCheck <= DragVelocityMeasureInterval) return;
        dragVelocity = (position - prevVelocityCheckPos) / DragVelocityMeasureInterval;
        timeOfLastDragVelocityCheck = Time.Now;
        prevVelocityCheckPos = position;
    }

    void HandleDragEnd()
    {
        if (IsFree) body.Velocity = ThrowVelocityFactor * dragVelocity;
        Dropped?.Invoke(this);
    }

    void SetPhysicsEnabled(bool on) => body.IsDynamic = on;
}
