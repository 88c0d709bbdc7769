namespace Mobbi.WorldAnimals;

/// <summary>
/// Sandcastle brick. When dragged close to free pegs, it snaps to them, and connects when released. Released elsewhere, it keeps the
/// pointer's velocity and falls.
/// </summary>
public class Brick : Component, IPointerDown, IPointerUp, IDragListener
{
    /// <summary>
    /// Maximum tilt for a brick to count as upright, in degrees. Other bricks can only be connected to an upright castle.
    /// </summary>
    const float MaxAngleDifference = 30;

    /// <summary>Minimum distance of a loose brick's centre from the edges of the view, in units. Only fast bricks leave the view.</summary>
    const float ScreenMargin = .5f;

    public Peg[] pegs = [];
    public Hole[] holes = [];

    /// <summary>Seats for characters on the brick.</summary>
    public BaseSnapPeg[] SnapPegs = [];

    public float mass = 1;

    /// <summary>
    /// Trigger volume for checking whether there is space for the brick on a peg. It is half the size of that space, so that the brick
    /// below does not count as an obstacle.
    /// </summary>
    public BoxCollider overlapTestBox = null!;

    /// <summary>Collider for touches and for collisions with other bricks.</summary>
    public Collider physicsCollider = null!;

    /// <summary>Raised when the player starts dragging the brick.</summary>
    public event Action<Brick>? Touched;

    /// <summary>Raised when the player has connected the brick to a sandcastle.</summary>
    public event Action<Brick>? Connected;

    /// <summary>
    /// Coroutine that makes the brick follow the pointer. A new drag replaces it, so that the previous pointer cannot connect the brick to
    /// a peg.
    /// </summary>
    Coroutine? dragging;

    readonly SnapSearch snapSearch;
    readonly BrickDrag drag;

    public Brick()
    {
        snapSearch = new(this);
        drag = new(this, snapSearch);
    }

    /// <summary>Base brick of the castle to which this brick is connected, or null. A base brick refers to itself.</summary>
    public ImmovableBrick? BaseBrick { get; protected set; }

    /// <summary>Minimum y coordinate of the brick while dragged.</summary>
    public float InteractionPlaneY { get; set; }

    /// <summary>Z coordinate of the sandcastle and the loose bricks.</summary>
    public float InteractionPlaneZ { get; set; }

    /// <summary>Pointer dragging the brick, or null.</summary>
    public PointerEvent? TouchEventData { get; private set; }

    /// <summary>Whether the brick is upright, with a tolerance of 30 degrees.</summary>
    public bool IsUp => Angle.Between(Transform.Rotation, Quaternion.Identity) < MaxAngleDifference;

    /// <summary>Whether the brick is part of a sandcastle.</summary>
    public bool IsAttached => BaseBrick is not null;

    public bool AreAllPegsEmpty => Array.TrueForAll(pegs, static peg => !peg.IsOccupied);

    public bool HasAnimalAttached => Array.Exists(SnapPegs, static peg => peg.AttachedItem is not null);

    /// <summary>Whether the player can take the brick: there is nothing on top of it, and no other pointer is dragging it.</summary>
    public virtual bool IsDraggable => AreAllPegsEmpty && !HasAnimalAttached && TouchEventData is not { IsDown: true };

    bool IDragListener.CanBeDragged => IsDraggable || TouchEventData is not null;

    protected static BrickSystemManager Manager => BrickSystemManager.Instance;

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        Sound.Play("brick_tap", Transform);
        if (!IsDraggable)
        {
            // Makes the whole sandcastle wobble.
            BaseBrick?.Transform.PunchRotation(new(0, 0, 1.5f), seconds: .5f);
            return;
        }
        Touched?.Invoke(this);
        Disconnect();
        TouchEventData = pointer;
        Restart(ref dragging, drag.Follow(pointer));
    }

    /// <summary>
    /// Returns the closest pair of a free sandcastle peg and a hole of this brick, or null if all pegs are too far away or blocked.
    /// </summary>
    public (Peg Peg, Hole Hole)? GetClosestPegAndHole() => snapSearch.FindClosestPair();

    /// <summary>Whether the upright brick fits at a position without touching other bricks or characters.</summary>
    public bool HasSpaceAt(Vector3 position) => snapSearch.HasSpaceAt(position);

    /// <summary>Connects the brick to a sandcastle at the end of a drag, and raises <see cref="Connected"/>.</summary>
    internal void SnapOnto(ImmovableBrick baseBrick)
    {
        ConnectTo(baseBrick);
        Connected?.Invoke(this);
    }

    public void ConnectTo(ImmovableBrick baseBrick)
    {
        Manager.TiePegsAndHoles(this, baseBrick.AllPegs);
        Manager.RemoveBrick(this);
        Transform.Parent = baseBrick.Transform;
        BaseBrick = baseBrick;
        baseBrick.AllPegs.AddRange(pegs);
        this.Get<PhysicsBody>()?.Remove();
    }

    /// <summary>Detaches the brick from its sandcastle. No effect on a loose brick.</summary>
    public void Disconnect()
    {
        if (BaseBrick is not { } baseBrick) return;
        foreach (var peg in pegs) baseBrick.AllPegs.Remove(peg);
        BaseBrick = null;
        Transform.Parent = null;
        SetUpRigidbody(isKinematic: true);
        Manager.AddBrick(this);
        Manager.UntiePegsAndHoles(this);
    }

    void IPointerUp.OnPointerUp(PointerEvent pointer)
    {
        if (pointer == TouchEventData) TouchEventData = null;
    }

    protected override void OnDisabled() => TouchEventData = null;

    protected override void OnPhysicsStep()
    {
        if (this.Get<PhysicsBody>() is { IsDynamic: true } body) body.KeepReachable(ScreenMargin);
    }

    /// <summary>Adds a rigid body at rest to the brick. Only loose bricks have a rigid body.</summary>
    public PhysicsBody SetUpRigidbody(bool isKinematic)
    {
        var body = Object.GetOrAdd<PhysicsBody>();
        body.Mass = mass;
        body.FrozenAxes = Axes.OutOfPlane;
        body.IsDynamic = !isKinematic;
        body.AngularVelocity = default;
        body.Velocity = default;
        return body;
    }

    public void SetCollidersActive(bool isActive)
    {
        overlapTestBox.IsEnabled = isActive;
        physicsCollider.IsEnabled = isActive;
    }
}
