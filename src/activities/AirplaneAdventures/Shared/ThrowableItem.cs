namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Base class for items that can be dragged, held, thrown and attached to snap pegs. Thrown items are destroyed when they leave the screen.
/// </summary>
public abstract class ThrowableItem : Component, IHoldable, ISnappable
{
    public DraggableItem draggableItem = null!;

    /// <summary>Grip of the item: the point where characters hold it.</summary>
    public Transform holdInHandsRef = null!;

    public BaseSnapHole SnapHole { get; set; } = null!;

    /// <summary>Minimum height of the item while it is dragged, in units.</summary>
    public float floorLevel;

    /// <summary>Colour variants of the item, one of which is chosen at random. If empty, the item keeps its original colour.</summary>
    public Colour[] textures = [];

    public Renderer bodyRenderer = null!;

    VelocityTracker dragTracker;
    float secondsOffScreen;

    public PhysicsBody Rigidbody { get; set; } = null!;

    public Transform HoldInHandsRef
    {
        get => holdInHandsRef;
        set { }
    }

    Transform IHoldable.Transform
    {
        get => Transform;
        set { }
    }

    Transform ISnappable.transform => Transform;

    /// <summary>Parent of the item while no character is holding it. Null for the root of the scene.</summary>
    protected virtual Transform? DefaultParent => null;

    /// <summary>Adds the components for dragging, throwing and attaching the item to snap pegs.</summary>
    /// <param name="grip">Local position where characters hold the item.</param>
    /// <param name="depth">Z coordinate at which the item is dragged.</param>
    public void MakeThrowable(Vector3 grip, float depth)
    {
        bodyRenderer = Object.RequireInChildren<Renderer>(includeInactive: true);
        holdInHandsRef = Object.AddChild("Grip", grip).Transform;
        SnapHole = Object.AddChild("Hole").Add<BaseSnapHole>();
        Rigidbody = Object.Add<PhysicsBody>();
        Rigidbody.IsDynamic = false;
        Rigidbody.MaxAngularVelocity = 400;
        draggableItem = Object.Add<DraggableItem>();
        draggableItem.snappableItem = this;
        draggableItem.snapHole = SnapHole;
        draggableItem.draggingPlane = new(0, 0, depth);
    }

    protected override void OnCreated()
    {
        draggableItem.OnDragBegin += HandleDragBegin;
        draggableItem.OnDragUpdate += HandleDragUpdate;
        draggableItem.OnDragEnd += HandleDragEnd;
        draggableItem.OnAttachedToPeg += HandleAttachedToPeg;
        draggableItem.OnRemovedFromPeg += HandleRemovedFromPeg;
        bodyRenderer.BecameInvisible += HandleLeftView;
        if (textures.Length > 0 && bodyRenderer is ModelRenderer model) model.Colour = GameRandom.Pick(textures);
    }

    public virtual void HandleDragBegin(PointerEvent pointer)
    {
        Object.Get<Obstacle>()?.IsEnabled = true;
        Transform.Parent?.Object.GetInParents<ICanHoldItem>()?.ReleaseItem();
        Transform.Parent = DefaultParent;
        Rigidbody.IsDynamic = false;
        dragTracker = new(Transform.Position);
    }

    public void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer)
    {
        Transform.SetPose(position with { Y = MathF.Max(position.Y, floorLevel) }, rotation);
        dragTracker.Update(Transform.Position);
    }

    public virtual void HandleDragEnd(PointerEvent pointer)
    {
        // Ignores the z velocity, because the item jumps to the drag depth when a drag starts.
        if (Object.GetInParents<ICanHoldItem>() is null && SnapHole.AttachedPeg is null) Throw(dragTracker.Velocity with { Z = 0 });
    }

    /// <summary>Detaches the item from its parent and throws it with the given velocity.</summary>
    public void Throw(Vector3 velocity)
    {
        Transform.Parent = DefaultParent;
        Rigidbody.IsDynamic = true;
        Rigidbody.Velocity = velocity;
    }

    // Destroys an item that was released off the screen. Such an item never raises BecameInvisible, and would otherwise fall or roll
    // forever.
    protected override void OnUpdate()
    {
        const float MaxSecondsOffScreen = 1, EdgeMargin = .3f;
        // Keeps slow items on the screen. Fast items may leave it.
        if (Rigidbody.IsDynamic) Rigidbody.KeepReachable(EdgeMargin);
        secondsOffScreen = Rigidbody.IsDynamic && !bodyRenderer.IsVisible ? secondsOffScreen + Time.Delta : 0;
        if (secondsOffScreen > MaxSecondsOffScreen) HandleLeftView();
    }

    void HandleLeftView()
    {
        if (Rigidbody.IsDynamic) Object.Destroy();
    }

    public abstract void HandleAttachedToPeg(BaseSnapPeg peg);

    public abstract void HandleRemovedFromPeg(BaseSnapPeg peg);
}
