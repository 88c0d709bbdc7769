namespace Mobbi.SpaceExplorers;

/// <summary>
/// Cargo item that the shuttle has lost in space. Drifts, and can be tapped, dragged, thrown and held. If it leaves the screen, it wraps
/// around to the opposite edge.
/// </summary>
public sealed class Cargo : Component, IHoldable, ISnappable
{
    /// <summary>Sampling interval for the velocity of a dragged cargo item, in seconds.</summary>
    const float DragVelocityMeasureInterval = .05f;

    /// <summary>Fraction of the drag velocity that a cargo item keeps when released.</summary>
    const float ThrowVelocityFactor = .9f;

    public CargoType type;
    public DraggableItem draggable = null!;
    public Transform holdInHandsRef = null!;
    public ScreenWrap wrap = null!;
    public ParticleSystem tapParticles = null!;

    /// <summary>
    /// World-space z coordinate of the plane in which lost cargo items drift, within reach of the astronaut's hands and the cargo bay.
    /// </summary>
    public float zPlane;

    readonly CargoDrift drift;
    PhysicsBody body = null!;
    Vector3 prevVelocityCheckPos;
    Vector3 dragVelocity;
    double timeOfLastDragVelocityCheck;

    public Cargo() => drift = new(this);

    /// <summary>Raised when the player taps the cargo item.</summary>
    public event Action<Cargo>? Tapped;

    /// <summary>Raised when the player drops the cargo item after a drag.</summary>
    public event Action<Cargo>? Dropped;

    /// <summary>Whether the cargo item counts as collected when it enters the cargo bay. False until it has left the bay.</summary>
    public bool IsCollectible { get; set; }

    /// <summary>Transform of the astronaut that the cargo item keeps away from, or null.</summary>
    public Transform? AvoidedTransform { get; set; }

    public BaseSnapHole SnapHole { get; set; } = null!;

    /// <summary>Whether the astronaut is holding the cargo item, or it is being collected.</summary>
    public bool IsGrabbed { get; private set; }

    /// <summary>Whether the player or the astronaut has set the cargo item in motion, rather than it just drifting.</summary>
    public bool WasMoved { get; private set; }

    public bool IsCatchable => Object.IsActive && !IsGrabbed && !wrap.IsSwitchingScreenSides && !draggable.IsDragging;

    /// <summary>Velocity of the cargo item, in units per second.</summary>
    public Vector3 Velocity => body.Velocity;

    Transform ISnappable.transform => Transform;

    Transform IHoldable.Transform { get => Transform; set { } }

    Transform IHoldable.HoldInHandsRef { get => holdInHandsRef; set { } }

    bool IsFree => !IsGrabbed && SnapHole.AttachedPeg is null;

    protected override void OnCreated()
    {
        body = this.Require<PhysicsBody>();
        draggable.DraggingPlane = DragPlane.CreateThrough(new(0, 0, zPlane));
        draggable.OnTap += _ => HandleTap();
        draggable.OnDragBegin += _ => HandleDragBegin();
        draggable.OnDragUpdate += (position, rotation, _) => HandleDragUpdate(position, rotation);
        draggable.OnDragEnd += _ => HandleDragEnd();
        draggable.OnAttachedToPeg += _ => SetPhysicsEnabled(false);
        draggable.OnRemovedFromPeg += _ => SetPhysicsEnabled(true);
    }

    /// <summary>Activates the cargo item at a position, with zero velocity.</summary>
    public void Appear(Vector3 position)
    {
        Object.IsActive = true;
        Transform.SetPose(position, Quaternion.Identity);
        WasMoved = false;
        IsCollectible = false;
        SetPhysicsEnabled(true);
        body.Velocity = default;
    }

    /// <summary>Deactivates the cargo item, and detaches it from its holder if it has one.</summary>
    public void Hide()
    {
        if (!Object.IsActive) return;
        DetachFromPeg();
        Released();
        Object.IsActive = false;
    }

    /// <summary>Makes the cargo item drift to a position, until the player or the astronaut touches it.</summary>
    public void DriftTo(Vector3 position) => drift.Target = position;

    /// <summary>Sets the cargo item in motion. Cancels <see cref="DriftTo"/> and sets <see cref="WasMoved"/>.</summary>
    /// <param name="velocity">Velocity in units per second.</param>
    public void MoveAt(Vector3 velocity)
    {
        body.Velocity = velocity;
        drift.Target = null;
        WasMoved = true;
    }

    /// <summary>Makes the cargo item bounce back by reversing its velocity.</summary>
    public void Bump() => body.Velocity *= -1;

    public void Grabbed()
    {
        drift.Target = null;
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

    protected override void OnUpdate() => wrap.IsWorldWrapping = IsFree && !draggable.IsDragging;

    protected override void OnPhysicsStep()
    {
        if (IsFree && !draggable.IsDragging) body.Velocity = drift.Steer(body.Velocity);
    }

    void HandleTap()
    {
        tapParticles.Play();
        Sound.RaiseEvent("Mobbi_Tap", Transform);
        Tapped?.Invoke(this);
    }

    void HandleDragBegin()
    {
        dragVelocity = default;
        MoveAt(default);
        timeOfLastDragVelocityCheck = Time.Now;
        prevVelocityCheckPos = Transform.Position;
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

    void SetPhysicsEnabled(bool isEnabled) => body.IsDynamic = isEnabled;
}
