namespace Mobbi;

/// <summary>
/// Base class for draggable food. Snaps to characters' empty hands and to free food places, such as plates. When released anywhere else,
/// the food moves to the nearest of these targets, or flies off-screen if it was flicked.
/// </summary>
/// <example section="Food" seen="FoodFun/Park">
/// Derive from it. Hands implement `ICanHoldItem`, and places `IFoodPlace`, such as `FoodSlot`
/// </example>
public abstract class DraggableFood : Component, IHoldable, IPointerDown, IPointerUp, IDragBegin, IDragEnd, IFollowsPointer
{
    /// <summary>Maximum distance at which dragged food snaps to hands or to a food place, as a fraction of the screen height.</summary>
    public const float SnapReach = .15f;

    /// <summary>
    /// Maximum distance at which a food place reacts to dragged food, as a fraction of the screen height. For example, an oven opens its
    /// door.
    /// </summary>
    const float HoverReach = .2f;

    /// <summary>
    /// Search radius that covers the whole screen, as a multiple of its height. Used to find the nearest target for released food.
    /// </summary>
    const float WholeScreenReach = 2;

    /// <summary>Minimum release speed for a flick, which makes the food fly off-screen, in world units per second.</summary>
    const float FlickSpeed = 5;

    static int draggedCount;

    /// <summary>Child of the food that is aligned with the hands of the character holding it. Created on first use if null.</summary>
    public Transform? holdInHandsRef;

    /// <summary>Child of the food that is aligned with the pointer during a drag. Null for the food's pivot.</summary>
    public Transform? dragGrip;

    /// <summary>Child of the food that is aligned with a plate or another <see cref="IFoodPlace"/>. Null for the food's pivot.</summary>
    public Transform? placementPoint;

    /// <summary>Colour of the food's skin, for the crumbs that fly when it is eaten.</summary>
    public RgbaColour skinColor = RgbaColour.White;

    /// <summary>Colour of the food's pulp, for the crumbs that fly when it is eaten.</summary>
    public RgbaColour pulpColor = RgbaColour.White;

    /// <summary>Number of bites left until the food is eaten up.</summary>
    public int servings = 2;

    /// <summary>
    /// Plane in which the food is dragged. Null for a vertical plane through the food's position at the start of the drag.
    /// </summary>
    public Plane? dragPlane;

    /// <summary>Minimum y coordinate of the food while it is dragged, in world space.</summary>
    public float floorHeight;

    /// <summary>Whether the food does not snap to the hands of walking characters.</summary>
    public bool ignoresWalkers;

    readonly FoodDragTargets targets;
    readonly FoodMotion motion;
    PointerEvent? activePointer;
    bool interactable = true;
    bool isFlying;

    protected DraggableFood()
    {
        targets = new(this);
        motion = new(this);
    }

    public static bool IsAnyDragged => draggedCount > 0;

    public bool IsDragged { get; private set; }

    /// <summary>Velocity at which the pointer drags the food, in world units per second. Not affected by snapping.</summary>
    public Vector3 DragVelocity => motion.DragVelocity;

    /// <summary>Whether the food reacts to touch. Setting this to false ends a drag in progress.</summary>
    public bool IsInteractable
    {
        get => interactable;
        set
        {
            interactable = value;
            foreach (var collider in Object.GetAllInChildren<Collider>(includeInactive: true)) collider.IsEnabled = value;
            if (!value) EndDrag();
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

    /// <summary>Characters that can take the food in their hands.</summary>
    protected internal abstract IReadOnlyList<ICanHoldItem> Holders { get; }

    /// <summary>Food places on which the food can be dropped, such as plates and ovens. Empty by default.</summary>
    protected internal virtual IReadOnlyList<IFoodPlace> Places => [];

    /// <summary>
    /// Whether food released with the given velocity flies off-screen. The flick must be fast enough, and not mainly downward.
    /// </summary>
    public static bool IsFlickAwayGesture(Vector3 velocity) =>
        -velocity.Y <= MathF.Abs(velocity.X) && new Vector2(velocity.X, velocity.Y).Length() > FlickSpeed;

    /// <summary>Returns the screen distance between a pointer and a point in world space, as a fraction of the screen height.</summary>
    public static float GetScreenDistance(PointerEvent pointer, Vector3 point)
    {
        if (Camera.Main?.ToScreen(point) is not { } pixel) return float.MaxValue;
        return Vector2.Distance(new(pixel.X, pixel.Y), pointer.Position) / Screen.Height;
    }

    /// <summary>
    /// Returns the child of the food that is aligned with a food place when the food is put there. Null for the food's pivot.
    /// </summary>
    public virtual Transform? GetGrip(IFoodPlace place) => placementPoint;

    /// <summary>Attaches the food to a parent, and aligns it with the parent's position and rotation.</summary>
    /// <param name="grip">Child of the food that is aligned with the parent. Null for the food's pivot.</param>
    public virtual void AttachTo(Transform parent, Transform? grip)
    {
        Transform.Parent = parent;
        motion.AlignTo(grip, parent.Position, parent.Rotation);
    }

    /// <summary>Makes the food fly off-screen, and then destroys it. The player cannot catch it in mid-air.</summary>
    public void FlickAway(Vector3 velocity)
    {
        IsInteractable = false;
        isFlying = true;
        RunCoroutine(FoodFlight.FlyOffScreen(Object, velocity));
    }

    bool IVisibleWhileDragged.IsAttached => targets.Holder is not null || targets.SnappedPlace is not null;

    Vector3 IFollowsPointer.ClampDragPosition(Vector3 position) => position with { Y = MathF.Max(position.Y, floorHeight) };

    public void OnPointerDown(PointerEvent pointer)
    {
        if (interactable && activePointer is not { IsDown: true }) activePointer = pointer;
        HandleTouch();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != activePointer) return;
        HandleTouch();
        if (IsDragged) return;
        activePointer = null;
        OnTap(pointer);
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (pointer != activePointer || IsDragged) return;
        IsDragged = true;
        draggedCount++;
        targets.Begin(Object.GetInParents<ICanHoldItem>());
        HandlePickedUp();
        Transform.Parent = null;
        motion.Begin(pointer);
    }

    protected override void OnUpdate()
    {
        if (!IsDragged || activePointer is not { } pointer) return;
        Follow(pointer);
        // Another target can take the food, which ends the drag.
        bool isStillDragged = pointer == activePointer;
        if (isStillDragged) motion.UpdateDragVelocity(pointer);
    }

    public void OnDragEnd(PointerEvent pointer)
    {
        if (pointer != activePointer || !IsDragged) return;
        Follow(pointer);
        var (holder, place) = targets.TakeDropTarget();
        EndDrag();
        if (holder is not null) GiveTo(holder);
        else if (place is not null) PlaceOn(place);
        else Drop(pointer);
    }

    protected override void OnDisabled()
    {
        EndDrag();
        if (isFlying) Object.Destroy();
    }

    protected internal virtual bool IsSuitable(ICanHoldItem holder) => !ignoresWalkers || holder.Animal?.IsWalking() != true;

    protected internal virtual bool IsSuitable(IFoodPlace place) => true;

    /// <summary>Called when the food is pressed, and when it is released. Has no effect by default.</summary>
    protected virtual void HandleTouch() { }

    protected virtual void OnTap(PointerEvent pointer) { }

    /// <summary>Called when the player starts to drag the food, before it is detached from its parent. Has no effect by default.</summary>
    protected virtual void HandlePickedUp() { }

    /// <summary>
    /// Called when a drag of the food ends for any reason, before the food is put in a character's hands or on a food place. Has no effect
    /// by default.
    /// </summary>
    protected virtual void HandleRelease() { }

    /// <summary>
    /// Moves the dragged food to a special target nearby, such as a dog. Returns false if there is none. Called in each frame of a drag.
    /// </summary>
    protected virtual bool TryMoveToOtherTarget(PointerEvent pointer) => false;

    void Follow(PointerEvent pointer)
    {
        if (TryMoveToOtherTarget(pointer)) targets.ReleaseAll();
        else
        {
            UpdateTargets(pointer);
            MoveToTarget(pointer);
        }
        motion.KeepAboveFloor();
    }

    // Finds the hands and the food place within reach of the dragged food. Hands have priority.
    void UpdateTargets(PointerEvent pointer)
    {
        var snapSearch = new FoodTargetSearch(this, pointer, SnapReach, targets);
        var hoverSearch = snapSearch with { Reach = HoverReach };
        targets.ChangeHolder(snapSearch.FindHolder());
        bool isFree = targets.Holder is null;
        // A place may only become free when it reacts to the food, like an oven that opens its door.
        targets.ChangeHoveredPlace(isFree ? hoverSearch.FindPlace(includeOccupied: true) : null);
        SnapTo(isFree ? snapSearch.FindPlace() : null);
    }

    void SnapTo(IFoodPlace? place)
    {
        if (place != targets.SnappedPlace) motion.BeginApproach();
        targets.ChangeSnappedPlace(place);
    }

    // Moves the food to the hands or the food place to which it has snapped, or else to the pointer.
    void MoveToTarget(PointerEvent pointer)
    {
        if (targets.Holder is { } holder) MoveToHands(holder);
        else if (targets.SnappedPlace is { FoodParent: { } foodParent } place) motion.Approach(foodParent, GetGrip(place));
        else motion.MoveToPointer(pointer);
    }

    void MoveToHands(ICanHoldItem holder)
    {
        if (holder.ItemHoldParent is { } hands) motion.AlignTo(HoldInHandsRef, hands.Position, hands.Rotation);
    }

    protected virtual void GiveTo(ICanHoldItem holder) => holder.AssignItem(this);

    protected virtual void PlaceOn(IFoodPlace place) => place.Take(this);

    /// <summary>
    /// Handles food that was released without snapping to a target: after a flick, it flies off-screen, otherwise it moves to the nearest
    /// hands or food place.
    /// </summary>
    protected virtual void Drop(PointerEvent pointer)
    {
        if (IsFlickAwayGesture(DragVelocity)) FlickAway(DragVelocity);
        else GoToNearestOrVanish(pointer);
    }

    /// <summary>Moves the food to the nearest empty hands or free food place on the screen, or destroys it if there are none.</summary>
    /// <param name="includesPlaces">Whether to include food places in the search, or only hands.</param>
    protected void GoToNearestOrVanish(PointerEvent pointer, bool includesPlaces = true)
    {
        var search = new FoodTargetSearch(this, pointer, WholeScreenReach);
        var nearestHolder = search.FindHolder();
        var nearestPlace = includesPlaces ? search.FindPlace() : null;
        if (nearestPlace is not null && (nearestHolder is null || IsPlaceNearer(pointer, nearestPlace, nearestHolder)))
            PlaceOn(nearestPlace);
        else if (nearestHolder is not null)
        {
            nearestHolder.HoldItem();
            GiveTo(nearestHolder);
        }
        else Object.Destroy();
    }

    static bool IsPlaceNearer(PointerEvent pointer, IFoodPlace place, ICanHoldItem holder) =>
        GetScreenDistance(pointer, place.FoodParent!.Position) <= GetScreenDistance(pointer, holder.ItemHoldParent!.Position);

    /// <summary>Ends the drag of the food, and releases the targets that have reacted to it.</summary>
    void EndDrag()
    {
        activePointer = null;
        if (!IsDragged) return;
        IsDragged = false;
        draggedCount--;
        targets.ReleaseAll();
        HandleRelease();
    }
}
