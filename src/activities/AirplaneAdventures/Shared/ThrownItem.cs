namespace Mobbi.AirplaneAdventures;

/// <summary>
/// A thing that is carried into hands and onto pegs, and flies on when it is let go elsewhere. Out of the picture it is gone.
/// </summary>
public abstract class ThrownItem : Component, IHoldable, ISnappable
{
    public DraggableItem draggableItem = null!;

    /// <summary>Where hands grip it.</summary>
    public Transform holdInHandsRef = null!;

    public BaseSnapHole SnapHole { get; set; } = null!;

    /// <summary>It cannot be dragged below this height.</summary>
    public float floorLevel;

    /// <summary>The colours that it may come in; with none it keeps its own.</summary>
    public Colour[] textures = [];

    public Renderer rend = null!;

    VelocityTracker dragVelocity;
    float unseenFor;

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

    /// <summary>What it hangs on while nobody holds it.</summary>
    protected virtual Transform? Ground => null;

    /// <summary>Gives its object a body and lets fingers carry it.</summary>
    /// <param name="grip">Where it is held, in its own units.</param>
    /// <param name="depth">The z at which it is dragged.</param>
    public void Equip(Vector3 grip, float depth)
    {
        rend = Object.RequireBelow<Renderer>(inactive: true);
        holdInHandsRef = Object.AddChild("Grip", grip).Transform;
        SnapHole = Object.AddChild("Hole").Add<BaseSnapHole>();
        Rigidbody = Object.Add<PhysicsBody>();
        Rigidbody.IsDynamic = false;
        Rigidbody.MaxAngularVelocity = 400;
        draggableItem = Object.Add<DraggableItem>();
        draggableItem.snappableItem = this;
        draggableItem.snapHole = SnapHole;
        draggableItem.draggingPlane = new(0, 0, depth);
        draggableItem.snappingDistance = .11f;
    }

    /// <summary>Leaves hands and pegs behind.</summary>
    public void Throw(Vector3 velocity)
    {
        Transform.Parent = Ground;
        Rigidbody.IsDynamic = true;
        Rigidbody.Velocity = velocity;
    }

    public virtual void HandleDragBegin(PointerEvent finger)
    {
        Object.Get<Obstacle>()?.IsEnabled = true;
        Transform.Parent?.Object.GetAbove<ICanHoldItem>()?.ReleaseItem();
        Transform.Parent = Ground;
        Rigidbody.IsDynamic = false;
        dragVelocity = new(Transform.Position);
    }

    public void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent finger)
    {
        Transform.SetPose(position with { Y = MathF.Max(position.Y, floorLevel) }, rotation);
        dragVelocity.Update(Transform.Position);
    }

    public virtual void HandleDragEnd(PointerEvent finger)
    {
        // Its jump to the depth of the drag is no throw.
        if (Object.GetAbove<ICanHoldItem>() is null && SnapHole.AttachedPeg is null) Throw(dragVelocity.Velocity with { Z = 0 });
    }

    public abstract void HandleAttachedToPeg(BaseSnapPeg peg);

    public abstract void HandleRemovedFromPeg(BaseSnapPeg peg);

    protected override void OnCreated()
    {
        draggableItem.OnDragBegin += HandleDragBegin;
        draggableItem.OnDragUpdate += HandleDragUpdate;
        draggableItem.OnDragEnd += HandleDragEnd;
        draggableItem.OnAttachedToPeg += HandleAttachedToPeg;
        draggableItem.OnRemovedFromPeg += HandleRemovedFromPeg;
        rend.BecameInvisible += HandleLeftView;
        if (textures.Length > 0 && rend is ModelRenderer model) model.Colour = Chance.Pick(textures);
    }

    // One that came loose out of sight never leaves the picture, and may fall or roll for ever.
    protected override void OnUpdate()
    {
        const float Lost = 1, Edge = .3f;
        // What is thrown harder is gone.
        if (Rigidbody.IsDynamic) Rigidbody.RollIn(Edge);
        unseenFor = Rigidbody.IsDynamic && !rend.IsVisible ? unseenFor + Time.Delta : 0;
        if (unseenFor > Lost) HandleLeftView();
    }

    void HandleLeftView()
    {
        if (Rigidbody.IsDynamic) Object.Destroy();
    }
}
