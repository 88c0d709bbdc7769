using System.Runtime.CompilerServices;
using Mobbi.PrivateEvents;

namespace Mobbi;

/// <summary>
/// Makes an item draggable, and snaps it to pegs (<see cref="BaseSnapPeg"/>) and characters' hands. Does not move the item itself: a
/// listener to <see cref="onDragUpdate"/> must apply the new position and rotation immediately in each frame of a drag.
/// </summary>
public class DraggableItem : Component, IPointerDown, IPointerUp, IPointerClick, IDragBegin, IDragEnd, ILooseItem, IFollowsPointer
{
    /// <summary>Any point in the vertical plane in which the item is dragged. Only its z coordinate is used.</summary>
    public Vector3 draggingPlane;

    /// <summary>Rotation of the item while it is dragged without snapping, as Euler angles in degrees.</summary>
    public Vector3 dragRotation;

    public List<BaseSnapPeg> snapPegs = [];

    /// <summary>Hole by which the item attaches to pegs, or null if the item does not snap to pegs.</summary>
    public BaseSnapHole? snapHole;

    /// <summary>
    /// The item's component that implements <see cref="ISnappable"/> (to snap to pegs) or <see cref="IHoldable"/> (to hands).
    /// </summary>
    public Component? snappableItem;

    /// <summary>Characters that can hold the item. Only read when the component is created.</summary>
    public List<ICanHoldItem> snapToCharacters = [];

    /// <summary>Maximum distance at which the item snaps to a peg or to hands, as a fraction of the screen height.</summary>
    public float snappingDistance = BaseSnapPeg.SnapDistance;

    /// <summary>Whether the item keeps its offset from the pointer during a drag. If false, its pivot follows the pointer.</summary>
    public bool applyDragOffset = true;

    /// <summary>
    /// Whether a drag moves this object to the pointer. Set this to false if it only rotates the item or also moves others, for example.
    /// </summary>
    public bool followsPointer = true;

    readonly List<ICanHoldItem> canHoldItemCharacters = [];
    readonly PegApproach pegApproach = new();
    readonly CurrentHolder currentHolder = new();
    FreeDrag freeDrag;
    Camera? mainCamera;
    float? customSquaredSnappingDistance;
    PointerEvent? touchEventData;
    ICanHoldItem? nearestSnapToCharacter;
    bool isDropping;

    // Peg or character's SnapRefTransform from which the item was dragged away, or null.
    Component? origin;

    public event PointerEventDataEvent? onDragBegin, onDragEnd, onTap;

    public event DragUpdateEvent? onDragUpdate;

    /// <summary>Raised when the item is attached to a peg, even if it is still being dragged.</summary>
    public event SnapPegEvent? onAttachedToPeg;

    /// <summary>Raised when the item is dragged off a peg. Not raised if it snaps directly to another peg.</summary>
    public event SnapPegEvent? onRemovedFromPeg;

    public event PointerEventDataEvent? OnDragBegin { add => onDragBegin += value; remove => onDragBegin -= value; }

    public event PointerEventDataEvent? OnDragEnd { add => onDragEnd += value; remove => onDragEnd -= value; }

    public event DragUpdateEvent? OnDragUpdate { add => onDragUpdate += value; remove => onDragUpdate -= value; }

    public event PointerEventDataEvent? OnTap { add => onTap += value; remove => onTap -= value; }

    public event SnapPegEvent? OnAttachedToPeg { add => onAttachedToPeg += value; remove => onAttachedToPeg -= value; }

    public event SnapPegEvent? OnRemovedFromPeg { add => onRemovedFromPeg += value; remove => onRemovedFromPeg -= value; }

    public Plane DraggingPlane { get; set; }

    public Quaternion DragRotation { get; set; } = Quaternion.Identity;

    public ISnappable? SnappableItem { get; set; }

    public IHoldable? HoldableItem { get; set; }

    /// <summary>Whether the item can be dragged. Taps on the item are always detected.</summary>
    public virtual bool CanDrag { get; set; } = true;

    public bool IsDragging { get; set; }

    /// <summary>Peg to which the dragged item is attached or moving, or null.</summary>
    public BaseSnapPeg? NearestSnapPeg => nearestSnapPeg;

    BaseSnapPeg? nearestSnapPeg => pegApproach.Peg;

    // Peg to which the item is attached, even while the item is moving towards another peg.
    BaseSnapPeg? AttachedPeg => snapHole.AliveOrNull()?.AttachedPeg;

    // Character that holds the item, or null. The item itself is ignored, because it may be a character that can hold other items.
    ICanHoldItem? Holder => Transform.Parent?.Object.GetInParents<ICanHoldItem>();

    bool IDragListener.CanBeDragged => CanDrag;

    bool IFollowsPointer.FollowsPointer => followsPointer;

    bool IVisibleWhileDragged.IsAttached => nearestSnapPeg is not null || nearestSnapToCharacter is not null;

    bool ILooseItem.IsDropped
    {
        get
        {
            bool isHeld = IsDragging || AttachedPeg is not null || Holder is not null;
            return !isHeld && MathF.Abs(Transform.Position.X - freeDrag.Position.X) < ILooseItem.MaxSlideDistance;
        }
    }

    public Camera MainCamera
    {
        get => mainCamera.AliveOrNull() ?? Camera.Main!;
        set => mainCamera = value;
    }

    /// <summary>
    /// Square of the maximum distance at which the item snaps to a peg or to hands, in square pixels. Defaults to the equivalent of
    /// <see cref="snappingDistance"/>.
    /// </summary>
    public float SnappingDistance
    {
        get => customSquaredSnappingDistance ?? DefaultSquaredSnappingDistance;
        set => customSquaredSnappingDistance = value;
    }

    float DefaultSquaredSnappingDistance => MathF.Pow(snappingDistance * Screen.Height, 2);

    protected virtual bool ShouldCheckForSnapPeg => snapPegs.Count > 0 && snapHole.IsAlive() && SnappableItem.IsAlive();

    protected virtual bool ShouldCheckForSnapToCharacter => canHoldItemCharacters.Count > 0 && HoldableItem.IsAlive();

    protected override void OnCreated()
    {
        // This component may be a copy of a dragged item, which is not being dragged itself.
        ResetDrag();
        DraggingPlane = DragPlane.CreateThrough(draggingPlane);
        DragRotation = Angle.Euler(dragRotation);
        SnappableItem = snappableItem as ISnappable;
        HoldableItem = snappableItem as IHoldable;
        AddSnapToCharacters(snapToCharacters);
    }

    protected override void OnEnabled() => TransitionSystem.Instance.AliveOrNull()?.OnTransitionStart += CancelDrag;

    protected override void OnDisabled() => TransitionSystem.Instance.AliveOrNull()?.OnTransitionStart -= CancelDrag;

    public void AddSnapPeg(BaseSnapPeg peg)
    {
        if (!snapPegs.Contains(peg)) snapPegs.Add(peg);
    }

    public void AddSnapPegs(IEnumerable<BaseSnapPeg> pegs)
    {
        foreach (var peg in pegs) AddSnapPeg(peg);
    }

    public void RemoveSnapPeg(BaseSnapPeg peg) => snapPegs.Remove(peg);

    public void RemoveSnapPegs(IEnumerable<BaseSnapPeg> pegs)
    {
        foreach (var peg in pegs) RemoveSnapPeg(peg);
    }

    public void ClearSnapPegs() => snapPegs.Clear();

    public void AddSnapToCharacter(ICanHoldItem holder)
    {
        if (!canHoldItemCharacters.Contains(holder)) canHoldItemCharacters.Add(holder);
    }

    public void AddSnapToCharacters(IEnumerable<ICanHoldItem> holders)
    {
        foreach (var holder in holders) AddSnapToCharacter(holder);
    }

    public void RemoveSnapToCharacter(ICanHoldItem holder) => canHoldItemCharacters.Remove(holder);

    public void ClearSnapToCharacters() => canHoldItemCharacters.Clear();

    Vector3 IFollowsPointer.ClampDragPosition(Vector3 position) =>
        SnappableItem is AbstractCharacter character ? character.KeepOnFloor(position) : position;

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        // The pointer-up event of the last touch was missed if the component was disabled.
        if (touchEventData is { IsDown: false }) CancelDrag();
        if (CanDrag) touchEventData ??= pointer;
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        if (pointer == touchEventData && !IsDragging) touchEventData = null;
    }

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (touchEventData is null || touchEventData == pointer) HandleTap(pointer);
    }

    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        // Determined first, because a listener can detach the item.
        origin = AttachedPeg ?? (Component?)Holder?.SnapRefTransform;
        HandleDragBegin(pointer);
        bool wasCancelledByListener = pointer != touchEventData;
        if (wasCancelledByListener) return;
        IsDragging = true;
        RunCoroutine(DragRoutine(pointer));
    }

    /// <summary>Coroutine that makes the item follow the pointer until the drag ends.</summary>
    protected virtual IEnumerator<Wait> DragRoutine(PointerEvent pointer)
    {
        isDropping = false;
        freeDrag = FreeDrag.Begin(Transform, pointer, MainCamera, keepsOffset: applyDragOffset, DragRotation);
        currentHolder.Begin(Holder);
        while (pointer == touchEventData)
        {
            if (!pointer.IsDown)
            {
                OnEndDrag(pointer);
                yield break;
            }
            Follow(pointer);
            yield return Wait.NextFrame;
        }
    }

    // Moves the item with the pointer. Snaps the item to hands or pegs within the snapping distance; hands have priority.
    void Follow(PointerEvent pointer)
    {
        freeDrag.Follow(pointer, DraggingPlane, MainCamera);
        nearestSnapToCharacter = ShouldCheckForSnapToCharacter ? FindNearestSnapToCharacter(pointer) : null;
        if (nearestSnapToCharacter is { } holder)
        {
            SetTargetPeg(peg: null);
            DetachFromPeg();
            MoveToHands(holder, pointer);
        }
        else
        {
            currentHolder.ChangeTo(newHolder: null, this);
            SetTargetPeg(ShouldCheckForSnapPeg ? FindNearestSnapPeg(freeDrag.Position, DragRotation) : null);
            if (nearestSnapPeg is { } peg) MoveToPeg(peg, pointer);
            else MoveFreely(pointer);
        }
    }

    void MoveToHands(ICanHoldItem holder, PointerEvent pointer)
    {
        currentHolder.ChangeTo(holder, this);
        var hands = holder.ItemHoldParent!;
        var (position, rotation) = Transform.GetPoseWithGripAt(Require(HoldableItem).HoldInHandsRef, hands.Position, hands.Rotation);
        HandleDragUpdate(position, rotation, pointer);
    }

    void SetTargetPeg(BaseSnapPeg? peg)
    {
        if (peg != nearestSnapPeg) pegApproach.ChangePeg(peg, Require(SnappableItem), AttachedPeg);
    }

    // Moves the item towards a peg, and attaches the item when it has arrived.
    void MoveToPeg(BaseSnapPeg peg, PointerEvent pointer)
    {
        var (position, rotation) =
            Transform.GetPoseWithGripAt(Require(snapHole).Transform, peg.Transform.Position, peg.Transform.Rotation);
        if (pegApproach.TryAttach(Require(SnappableItem), Transform, position)) HandleAttachedToPeg(peg);
        (position, rotation) = pegApproach.AdvancePose(Transform, position, rotation);
        HandleDragUpdate(position, rotation, pointer);
    }

    void MoveFreely(PointerEvent pointer)
    {
        HandleDragUpdate(freeDrag.Position, DragRotation, pointer);
        DetachFromPeg();
    }

    void DetachFromPeg()
    {
        if (AttachedPeg is not { } peg || SnappableItem is not { } item) return;
        if (peg.Detach(item)) HandleRemovedFromPeg(peg);
    }

    /// <summary>
    /// Returns the character with free hands nearest to the item on the screen, or null if none is within snapping distance.
    /// </summary>
    protected virtual ICanHoldItem? FindNearestSnapToCharacter(PointerEvent pointer)
    {
        // Measures the item where it would be without snapping. Otherwise, it could alternate between the hands and the pointer.
        var (position, rotation) = (Transform.Position, Transform.Rotation);
        Transform.SetPose(freeDrag.Position, DragRotation);
        var itemCentre = new DropArea(Object, MainCamera, pointer).Centre;
        Transform.SetPose(position, rotation);
        return ItemHolderSearch.FindNearest(canHoldItemCharacters, itemCentre, MainCamera, SnappingDistance);
    }

    /// <summary>
    /// Returns the free peg nearest to the item on the screen, or null if none is within snapping distance. The item is assumed to have the
    /// given position and rotation.
    /// </summary>
    protected virtual BaseSnapPeg? FindNearestSnapPeg(Vector3 position, Quaternion rotation)
    {
        var holePosition = position + Vector3.Transform(Transform.GetGripOffset(Require(snapHole).Transform), rotation);
        return DistanceUtils.GetNearestPegByScreenDistance(holePosition, snapPegs, Require(SnappableItem), MainCamera, SnappingDistance);
    }

    /// <summary>Cancels the drag, and leaves the item at its current position.</summary>
    public void CancelDrag()
    {
        if (touchEventData is { } pointer) OnEndDrag(pointer);
    }

    public virtual void OnEndDrag(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        // If the drag is cancelled while the pointer is still down, the item does not snap to a target.
        bool isDropped = IsDragging && !pointer.IsDown && !isDropping;
        if (isDropped) Drop(pointer);
        // A listener can end the drag when the item is attached.
        bool wasEndedByListener = pointer != touchEventData;
        if (!wasEndedByListener) FinishDrag(pointer);
    }

    // Finishes the last movement of a dropped item, and attaches the item to its target.
    void Drop(PointerEvent pointer)
    {
        isDropping = true;
        // The item must follow the last movement of a quick drag, and release hands that another pointer has filled in this frame.
        bool hasJustMoved = pointer.Delta != default;
        bool areHandsTaken = nearestSnapToCharacter is { } holder && !holder.HasEmptyHands();
        if (hasJustMoved || areHandsTaken) Follow(pointer);
        if (nearestSnapToCharacter is null && nearestSnapPeg is null) SnapToDropTarget(pointer);
        FinishMovingToPeg(pointer);
        isDropping = false;
    }

    // Snaps a dropped item to the peg or the hands where the player has dropped it, even if they are beyond the snapping distance.
    void SnapToDropTarget(PointerEvent pointer)
    {
        List<Component> targets = ShouldCheckForSnapPeg ? [.. snapPegs] : [];
        var holders = ShouldCheckForSnapToCharacter ? canHoldItemCharacters.FindAll(static holder => holder.IsAlive()) : [];
        targets.AddRange(holders.Select(static holder => holder.SnapRefTransform));
        bool isOnGround = SnappableItem is AbstractCharacter { IsInAir: false };
        var target = new DropArea(Object, MainCamera, pointer).FindDropTarget(targets, Accepts, origin, isOnGround);
        if (target is BaseSnapPeg peg) SetTargetPeg(peg);
        else if (target is not null)
        {
            nearestSnapToCharacter = FindHolder(target);
            var (position, rotation) = (Transform.Position, Transform.Rotation);
            MoveToHands(nearestSnapToCharacter!, pointer);
            Transform.GlideFrom(position, rotation);
        }

        bool Accepts(Component target) =>
            target is BaseSnapPeg peg ? peg.CanAttach(Require(SnappableItem)) : FindHolder(target).HasEmptyHands();

        ICanHoldItem? FindHolder(Component target) => holders.Find(holder => holder.SnapRefTransform == target);
    }

    // Attaches the item to the peg to which it is still moving.
    void FinishMovingToPeg(PointerEvent pointer)
    {
        // The first step moves the item to its peg, the second attaches it.
        const int StepsToAttach = 2;
        for (int step = 0; step < StepsToAttach; step++)
            if (pegApproach.IsMoving && pointer == touchEventData && nearestSnapPeg is { } peg) MoveToPeg(peg, pointer);
    }

    void FinishDrag(PointerEvent pointer)
    {
        // If the drag is cancelled while the item is moving to a peg, the peg is released.
        if (pegApproach.IsMoving) SetTargetPeg(peg: null);
        var holder = nearestSnapToCharacter.AliveOrNull();
        var peg = nearestSnapPeg.AliveOrNull();
        ResetDrag();
        holder?.AssignItem(Require(HoldableItem));
        peg?.AssignSnappableItem(Require(SnappableItem));
        HandleDragEnd(pointer);
    }

    // Resets the state of the drag, including its targets, because the next touch may end before it has found any.
    void ResetDrag()
    {
        touchEventData = null;
        IsDragging = false;
        nearestSnapToCharacter = null;
        pegApproach.End();
    }

    protected virtual void HandleTap(PointerEvent pointer) => onTap?.Invoke(pointer);

    protected virtual void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer) =>
        onDragUpdate?.Invoke(position, rotation, pointer);

    protected virtual void HandleDragBegin(PointerEvent pointer) => onDragBegin?.Invoke(pointer);

    protected virtual void HandleDragEnd(PointerEvent pointer) => onDragEnd?.Invoke(pointer);

    protected virtual void HandleRemovedFromPeg(BaseSnapPeg peg) => onRemovedFromPeg?.Invoke(peg);

    protected virtual void HandleAttachedToPeg(BaseSnapPeg peg) => onAttachedToPeg?.Invoke(peg);

    void IDragBegin.OnDragBegin(PointerEvent pointer) => OnBeginDrag(pointer);

    void IDragEnd.OnDragEnd(PointerEvent pointer) => OnEndDrag(pointer);

    // Returns a component that the current operation requires. Throws an exception if it was not assigned.
    T Require<T>(T? component, [CallerArgumentExpression(nameof(component))] string name = "") where T : class =>
        component ?? throw new InvalidOperationException($"{Name} has no {name}.");
}
