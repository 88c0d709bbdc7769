namespace Mobbi;

/// <summary>
/// Food that a finger carries. It jumps into empty hands and snaps to free places on its way. Let go, it stays with them, flies off the
/// screen if it was flicked, or goes to whatever is nearest.
/// </summary>
/// <example when="Cooks and feeds" seen="FoodFun/Park">
/// Derive from `DraggedFood`; hands are `ICanHoldItem`, places `IFoodPlace` or `FoodSlot`
/// </example>
public abstract class DraggableFood : Component, IHoldable, IPointerDown, IPointerUp, IDragBegin, IDrag, IDragEnd
{
    /// <summary>Reaches on the screen, in shares of its height.</summary>
    public const float SnapReach = .15f, HoverReach = .2f, WholeScreen = 2;

    /// <summary>Units a second.</summary>
    public const float FlickSpeed = 5;

    const float SnapSeconds = .05f, Gravity = 10;

    static int draggedCount;

    /// <summary>
    /// The points of it, hung on it, that go into hands, under the finger and onto places; without one, its own origin does.
    /// </summary>
    public Transform? holdInHandsRef, draggingRef, placeRef;

    /// <summary>The colours of its crumbs.</summary>
    public Tint skinColor = Tint.White, pulpColor = Tint.White;

    /// <summary>Bites left.</summary>
    public int Servings = 2;

    /// <summary>Where the finger carries it; without, upright through where it was picked up.</summary>
    public Plane? dragPlane;

    /// <summary>It cannot be dragged below this height.</summary>
    public float floor;

    /// <summary>Who walks does not take it.</summary>
    public bool passesWalkers;

    PointerEvent? owner;
    ICanHoldItem? hands;
    IFoodPlace? hovered, snapped;
    Plane plane;
    VelocityTracker hand;
    Vector3 snapSpeed;
    float turnSpeed;
    bool interactable = true, isFlying;

    public static bool IsAnyDragged => draggedCount > 0;

    public bool IsDragged { get; private set; }

    /// <summary>Of the finger in the drag plane, so that a jump into or out of hands is no flick.</summary>
    public Vector3 DragVelocity => hand.Velocity;

    /// <summary>Switched off, it cannot be touched, and a finger that has it lets go where it is.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            foreach (var shape in Object.GetAllBelow<Collider>(inactive: true)) shape.IsEnabled = value;
            if (!value) LetGo();
        }
    }

    bool IDragListener.CanBeDragged => interactable;

    public Transform HoldInHandsRef
    {
        get => holdInHandsRef ??= Object.AddChild("Grip").Transform;
        set => holdInHandsRef = value;
    }

    Transform IHoldable.Transform
    {
        get => Transform;
        set => throw new NotSupportedException("Food stays on its own object.");
    }

    /// <summary>Who may take it.</summary>
    protected abstract IReadOnlyList<ICanHoldItem> Holders { get; }

    /// <summary>Where it may be put.</summary>
    protected virtual IReadOnlyList<IFoodPlace> Places => [];

    /// <summary>Fast, and not mostly downwards.</summary>
    public static bool IsFlickAwayGesture(Vector3 velocity) =>
        -velocity.Y <= MathF.Abs(velocity.X) && new Vector2(velocity.X, velocity.Y).Length() > FlickSpeed;

    /// <summary>The point before somebody's chest that a finger has to come near.</summary>
    public static Vector3 ReachOf(Transform snapRef, Transform body) => snapRef.Position + new Vector3(0, .2f, 0) + body.Forward * .3f;

    /// <summary>From a finger to a point of the world, in shares of the screen's height.</summary>
    public static float DistanceOnScreen(PointerEvent finger, Vector3 point) => Camera.Main?.ToScreen(point) is { } pixel
        ? Vector2.Distance(new(pixel.X, pixel.Y), finger.Position) / Screen.Height : float.MaxValue;

    /// <summary>The point of it that goes onto a place.</summary>
    public virtual Transform? GripFor(IFoodPlace place) => placeRef;

    /// <summary>Hangs it on a spot, with a point of its own exactly there.</summary>
    public void LayOn(Transform spot, Transform? grip)
    {
        Transform.Parent = spot;
        Pose(grip, spot.Position, spot.Rotation);
    }

    /// <summary>It falls out of the picture, cannot be caught, and is gone.</summary>
    public void FlickAway(Vector3 velocity)
    {
        Interactable = false;
        isFlying = true;
        Run(Fly(velocity));
    }

    /// <summary>The nearest one with empty hands.</summary>
    public ICanHoldItem? FindHolder(PointerEvent finger, float reach) =>
        DistanceUtils.GetNearest(Holders, (Food: this, Finger: finger, Reach: reach), static (holder, near) =>
            holder.IsAlive() && holder.ItemHoldParent is { Children.Count: 0, Object.IsActiveInHierarchy: true } && near.Food.Suits(holder)
            && DistanceOnScreen(near.Finger, ReachOf(holder.SnapRefTransform, holder.Animal?.Transform ?? holder.SnapRefTransform))
                is var away && away < near.Reach ? away : float.PositiveInfinity);

    public IFoodPlace? FindPlace(PointerEvent finger, float reach, bool includeOccupied = false) =>
        DistanceUtils.GetNearest(Places, (Food: this, Finger: finger, Reach: reach, Occupied: includeOccupied), static (place, near) =>
            place.IsAlive() && place.FoodSpot is { } spot && (near.Occupied || place.IsFree) && near.Food.Suits(place)
            && DistanceOnScreen(near.Finger, spot.Position) is var away && away < near.Reach ? away : float.PositiveInfinity);

    public void OnPointerDown(PointerEvent finger)
    {
        if (interactable && owner is not { IsDown: true }) owner = finger;
        HandleTouch();
    }

    public void OnPointerUp(PointerEvent finger)
    {
        if (finger != owner) return;
        HandleTouch();
        if (finger.IsDragging) return;
        owner = null;
        OnTap(finger);
    }

    public void OnDragBegin(PointerEvent finger)
    {
        if (finger != owner || IsDragged) return;
        IsDragged = true;
        draggedCount++;
        hands = Object.GetAbove<ICanHoldItem>();
        HandlePickedUp();
        Transform.Parent = null;
        plane = dragPlane ?? DragPlane.Through(Transform.Position);
        snapSpeed = default;
        turnSpeed = 0;
        hand = new(PointUnder(finger));
    }

    public void OnDrag(PointerEvent finger) { }

    public void OnDragEnd(PointerEvent finger)
    {
        if (finger != owner || !IsDragged) return;
        Follow(finger);
        var (holder, place) = (hands, snapped);
        // Forgotten before LetGo, so that whoever gets the food keeps the hands held out, or the door open.
        hands = null;
        snapped = null;
        if (hovered == place) hovered = null;
        LetGo();
        if (holder is not null) GiveTo(holder);
        else if (place is not null) PutOn(place);
        else Drop(finger);
    }

    protected virtual bool Suits(ICanHoldItem holder) => !passesWalkers || holder.Animal?.IsWalking() != true;

    protected virtual bool Suits(IFoodPlace place) => true;

    /// <summary>A finger has come down on it, or has been lifted.</summary>
    protected virtual void HandleTouch() { }

    protected virtual void OnTap(PointerEvent finger) { }

    /// <summary>A drag begins; it still hangs where it lay.</summary>
    protected virtual void HandlePickedUp() { }

    /// <summary>The drag is over, however it ended. Whoever gets the food gets it after this.</summary>
    protected virtual void HandleLetGo() { }

    /// <summary>
    /// Asked in each frame of a drag, before hands and places: true if it has been put somewhere else, such as before a dog.
    /// </summary>
    protected virtual bool IsLuredAway(PointerEvent finger) => false;

    protected virtual void GiveTo(ICanHoldItem holder) => holder.AssignItem(this);

    protected virtual void PutOn(IFoodPlace place) => place.Take(this);

    /// <summary>It was let go, neither in hands nor on a place.</summary>
    protected virtual void Drop(PointerEvent finger)
    {
        if (IsFlickAwayGesture(DragVelocity)) FlickAway(DragVelocity);
        else GoToNearest(finger);
    }

    /// <summary>To the nearest empty hands or free place on the screen. Where there is neither, it is gone.</summary>
    protected void GoToNearest(PointerEvent finger, bool mayBePut = true)
    {
        var holder = FindHolder(finger, WholeScreen);
        float toHands = holder is null ? float.MaxValue : DistanceOnScreen(finger, holder.ItemHoldParent!.Position);
        if (mayBePut && FindPlace(finger, WholeScreen) is { } place && DistanceOnScreen(finger, place.FoodSpot!.Position) <= toHands)
            PutOn(place);
        else if (holder is null) Object.Destroy();
        else
        {
            holder.HoldItem();
            GiveTo(holder);
        }
    }

    protected override void OnUpdate()
    {
        if (!IsDragged || owner is not { } finger) return;
        Follow(finger);
        // Whoever lured it may have taken it.
        if (finger == owner) hand.Update(PointUnder(finger));
    }

    protected override void OnDisabled()
    {
        LetGo();
        if (isFlying) Object.Destroy();
    }

    Vector3 PointUnder(PointerEvent finger) => plane.PointUnder(finger, Camera.Main) ?? Transform.Position;

    void Follow(PointerEvent finger)
    {
        bool isLured = IsLuredAway(finger);
        ChangeHands(isLured ? null : FindHolder(finger, SnapReach));
        bool isFree = !isLured && hands is null;
        ChangeHover(isFree ? FindPlace(finger, HoverReach, includeOccupied: true) : null);
        ChangeSnap(isFree ? FindPlace(finger, SnapReach) : null);

        if (hands is { ItemHoldParent: { } palm }) Pose(HoldInHandsRef, palm.Position, palm.Rotation);
        else if (snapped is { FoodSpot: { } spot })
        {
            var (from, turned) = (Transform.Position, Transform.Rotation);
            Pose(GripFor(snapped), spot.Position, spot.Rotation);
            Transform.SetPose(Smooth.Damp(from, Transform.Position, ref snapSpeed, SnapSeconds),
                GeometryClasses.SmoothDampRotation(turned, Transform.Rotation, ref turnSpeed, SnapSeconds));
        }
        else if (isFree) Pose(draggingRef, PointUnder(finger), Quaternion.Identity);
        if (Transform.Position.Y < floor) Transform.SetPose(Transform.Position with { Y = floor }, Quaternion.Identity);
    }

    void Pose(Transform? grip, Vector3 at, Quaternion turned)
    {
        Transform.Rotation = turned * Quaternion.Inverse(grip?.LocalRotation ?? Quaternion.Identity);
        Transform.Position += at - (grip ?? Transform).Position;
    }

    void ChangeHands(ICanHoldItem? next)
    {
        if (next == hands) return;
        if (hands.IsAlive() && hands.ItemHoldParent is { Children.Count: 0 }) hands.ReleaseItem();
        hands = next;
        next?.HoldItem();
        if (next?.Animal is { SnapPeg: null } body) body.Transform.Rotation = Angle.LookRotation(-Vector3.UnitZ);
    }

    void ChangeHover(IFoodPlace? next)
    {
        if (next == hovered) return;
        hovered.OrNull()?.HandleHoveredAway();
        hovered = next;
        next?.HandleHoveredOver();
    }

    void ChangeSnap(IFoodPlace? next)
    {
        if (next == snapped) return;
        snapped.OrNull()?.HandleSnappedAway(this);
        snapped = next;
        snapSpeed = default;
    }

    /// <summary>Leaves no hands held out and no door open.</summary>
    void LetGo()
    {
        owner = null;
        if (!IsDragged) return;
        IsDragged = false;
        draggedCount--;
        ChangeHands(null);
        ChangeSnap(null);
        ChangeHover(null);
        HandleLetGo();
    }

    IEnumerator<Wait> Fly(Vector3 velocity)
    {
        var look = Object.GetAllBelow<Renderer>().Find(renderer => renderer is not ParticleSystem);
        do
        {
            velocity.Y -= Gravity * Time.Delta;
            Transform.Position += velocity * Time.Delta;
            Transform.RotateInWorld(z: -MathF.CopySign(360, velocity.X) * Time.Delta);
            yield return Wait.Frame;
        }
        while (look is { IsVisible: true });
        Object.Destroy();
    }
}
